import { IconChartBar, IconClipboardText, IconGasStation, IconStars } from '@tabler/icons-vue'
import { defineMenu } from '../common/frames/defineMenu'

export const OilHome = defineMenu('oil.title.oilManage', ['oil'], {
  OilBunkeringApply: { title: 'oil.title.oilApply', icon: IconGasStation, opens: 'OilApplyList' },
  OilBunkeringReport: { title: 'oil.title.oilReport', icon: IconClipboardText, opens: 'ReportList' },
  OilFeedback: { title: 'oil.title.oilQuality', icon: IconStars, opens: 'QualityList' },
  OilConsumptionStatistic: { title: 'oil.title.oilStatistics', icon: IconChartBar, opens: 'StatisticsHome' },
})
