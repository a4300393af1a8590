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
import { defineMenu } from '../common/frames/defineMenu'
import MenuPage, { type Way } from '../common/frames/MenuPage.vue'

/** A menu whose ways stay for those whose tree holds their code anywhere, and for all without a tree. */
const crewMenu = (title: string, ways: Record<string, Way>) =>
  defineComponent({
    setup() {
      const granted = Object.entries(ways).flatMap(([code, way]) => (permissionIf(code) === false ? [] : way))
      return () => h(MenuPage, { title, ways: granted })
    },
  })

export const CrewHome = crewMenu('crewManage.title.crewManage', {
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

export const EvaluationHome = crewMenu('crewManage.title.evaluationManage', {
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

export const CrewStatisticsHome = defineMenu(
  'crewManage.title.crewStatistics',
  ['crewManagement', 'statisticalAnalysis'],
  {
    backCrewStatistics: { title: 'crewManage.title.returnRate', icon: IconPercentage, opens: 'ReturnList' },
    crewContractStatistics: {
      title: 'crewManage.title.completionRate',
      icon: IconUserCheck,
      opens: 'CompletionList',
    },
    crewManningRateStatistics: {
      title: 'crewManage.title.allocationRatio',
      icon: IconScale,
      opens: 'AllocationStatistics',
    },
    crewPoolStatistics: { title: 'crewManage.title.crewPool', icon: IconUsersGroup, opens: 'CrewPool' },
    statisticsDisembarkationCrew: {
      title: 'crewManage.title.disembarkeStatistics',
      icon: IconLogout,
      opens: 'DisembarkeList',
    },
    crewHistoryStatistics: {
      title: 'crewManage.title.historyDetails',
      icon: IconHistory,
      opens: 'HistoryList',
    },
  },
)
