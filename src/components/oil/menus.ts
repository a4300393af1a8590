import { IconChartBar, IconClipboardText, IconGasStation, IconStars } from '@tabler/icons-vue'
import { menuOf } from '../common/frames/menuOf'

export const OilHome = menuOf('oil.title.oilManage', ['oil'], {
  OilBunkeringApply: { title: 'oil.title.oilApply', icon: IconGasStation, opens: 'OilApplyList' },
  OilBunkeringReport: { title: 'oil.title.oilReport', icon: IconClipboardText, opens: 'ReportList' },
  OilFeedback: { title: 'oil.title.oilQuality', icon: IconStars, opens: 'QualityList' },
  OilConsumptionStatistic: { title: 'oil.title.oilStatistics', icon: IconChartBar, opens: 'StatisticsHome' },
})
