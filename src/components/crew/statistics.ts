import { defineComponent, h } from 'vue'
import { defineScreen } from '../common/frames/defineScreen'
import QuarterDetail from './QuarterDetail.vue'
import QuarterStatistics from './QuarterStatistics.vue'
import { completions, returns, type StatisticKind } from './statisticKinds'

const yearOf = (kind: StatisticKind) => defineScreen(QuarterStatistics, { kind }, [kind.opens])

const quarterOf = (kind: StatisticKind) =>
  defineComponent({
    requiredArgs: ['quarters', kind.ship, 'compId', 'years'],
    props: { quarters: String, [kind.ship]: String, compId: String, years: String },
    render() {
      return h(QuarterDetail, { kind, asked: { ...this.$props } })
    },
  })

export const ReturnList = yearOf(returns)
export const ReturnDetail = quarterOf(returns)
export const CompletionList = yearOf(completions)
export const CompletionDetail = quarterOf(completions)
