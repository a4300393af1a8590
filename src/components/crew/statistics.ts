import { defineComponent, h } from 'vue'
import { defineScreen } from '../common/frames/defineScreen'
import QuarterDetail from './QuarterDetail.vue'
import QuarterStatistics from './QuarterStatistics.vue'
import { completions, returns, type StatisticKind } from './statisticKinds'

const defineYearScreen = (kind: StatisticKind) => defineScreen(QuarterStatistics, { kind }, [kind.opens])

const defineQuarterScreen = (kind: StatisticKind) =>
  defineComponent({
    requiredArgs: ['quarters', kind.shipField, 'compId', 'years'],
    props: { quarters: String, [kind.shipField]: String, compId: String, years: String },
    render() {
      return h(QuarterDetail, { kind, query: { ...this.$props } })
    },
  })

export const ReturnList = defineYearScreen(returns)
export const ReturnDetail = defineQuarterScreen(returns)
export const CompletionList = defineYearScreen(completions)
export const CompletionDetail = defineQuarterScreen(completions)
