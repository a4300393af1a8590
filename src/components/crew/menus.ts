import {
  IconAnchor,
  IconCalendarStats,
  IconCertificate,
  IconClipboardCheck,
  IconHistory,
  IconLogout,
  IconMessages,
  IconPercentage,
  IconScale,
  IconSchool,
  IconShip,
  IconUserCheck,
  IconUsers,
  IconUsersGroup,
} from '@tabler/icons-vue'
import { defineComponent, h } from 'vue'
import { permissionIf } from '../../app/permission'
import MenuPage, { type Way } from '../common/MenuPage.vue'
import RoleMenu, { type MenuCell } from '../common/RoleMenu.vue'

/** A menu whose ways stay for those whose tree holds their code anywhere, and for all without a tree. */
const menuOf = (title: string, ways: Record<string, Way>) =>
  defineComponent({
    setup() {
      const granted = Object.entries(ways).flatMap(([code, way]) => (permissionIf(code) === false ? [] : way))
      return () => h(MenuPage, { title, ways: granted })
    },
  })

export const CrewHome = menuOf('crewManage.title.crewManage', {
  'crewLibrary.basicInfo_review': {
    title: 'crewManage.title.crewBase',
    icon: IconUsers,
    opens: 'CrewList',
  },
  crewOnShip: { title: 'crewManage.title.shipCrew', icon: IconShip, opens: 'ShipcrewList' },
  voyageManagement: { title: 'crewManage.title.sailingManage', icon: IconAnchor, opens: 'SailingList' },
  interviewManagement: {
    title: 'crewManage.title.recruitAssess',
    icon: IconMessages,
    opens: 'AssessList',
  },
  trainingManagement: { title: 'route.trainingManagement', icon: IconSchool, opens: 'TrainingList' },
  evaluateInfo: {
    title: 'crewManage.title.evaluationManage',
    icon: IconClipboardCheck,
    opens: 'EvaluationHome',
  },
  certificateManagement: {
    title: 'route.sailorsCertificate',
    icon: IconCertificate,
    opens: 'CrewCertList',
  },
})

export const EvaluationHome = menuOf('crewManage.title.evaluationManage', {
  boatEvaluation: {
    title: 'crewManage.title.regularAssessment',
    icon: IconClipboardCheck,
    opens: 'RegularAssessmentList',
  },
  annual: {
    title: 'crewManage.title.annualAssessment',
    icon: IconCalendarStats,
    opens: 'AnnualAssessmentList',
  },
})

const at = ['crewManagement', 'statisticalAnalysis']
const statistics: MenuCell[] = [
  {
    at,
    code: 'backCrewStatistics',
    title: 'crewManage.title.returnRate',
    icon: IconPercentage,
    opens: 'ReturnList',
  },
  {
    at,
    code: 'crewContractStatistics',
    title: 'crewManage.title.completionRate',
    icon: IconUserCheck,
    opens: 'CompletionList',
  },
  {
    at,
    code: 'crewManningRateStatistics',
    title: 'crewManage.title.allocationRatio',
    icon: IconScale,
    opens: 'AllocationStatistics',
  },
  {
    at,
    code: 'crewPoolStatistics',
    title: 'crewManage.title.crewPool',
    icon: IconUsersGroup,
    opens: 'CrewPool',
  },
  {
    at,
    code: 'statisticsDisembarkationCrew',
    title: 'crewManage.title.disembarkeStatistics',
    icon: IconLogout,
    opens: 'DisembarkeList',
  },
  {
    at,
    code: 'crewHistoryStatistics',
    title: 'crewManage.title.historyDetails',
    icon: IconHistory,
    opens: 'HistoryList',
  },
]

export const CrewStatisticsHome = defineComponent({
  render: () => h(RoleMenu, { title: 'crewManage.title.crewStatistics', cells: statistics }),
})
