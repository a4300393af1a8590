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
import MenuPage, { type MenuEntry } from '../common/frames/MenuPage.vue'

/** A menu with the entries that the user has a right to, by its code. Shows all of them if no rights are stored. */
const crewMenu = (title: string, entries: Record<string, MenuEntry>) =>
  defineComponent({
    setup() {
      const granted = Object.entries(entries).flatMap(([code, entry]) =>
        permissionIf(code) === false ? [] : entry,
      )
      return () => h(MenuPage, { title, entries: granted })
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
