/*
 * Builds the menu of bills for one repair kind and a fixed menu of cost statistics. Each entry of
 * the first opens the same `dataList` screen and tells it through `args` which bill type and
 * repair kind to show.
 */
import { defineComponent, h } from 'vue'
import { defineScreen } from '../common/frames/defineScreen'
import MenuPage from '../common/frames/MenuPage.vue'
import type { RepairKind } from './bills'

const titles: Record<RepairKind, string> = {
  zx: 'route.SelfStudy',
  hx: 'route.voyageRepair',
  cx: 'route.plantRepair',
}
const commonLists = { sq: 'route.Repair.ApplicationForm', ys: 'route.Repair.AcceptanceList' }

/** The menu of one kind of repair. Only yard repairs have project bills. */
export const typeList = defineComponent({
  requiredArgs: ['type'],
  props: { type: { type: String, required: true } },
  render() {
    // The prop accepts any string and the cast checks nothing, hence the empty title for an
    // unknown kind.
    const kind = this.type as RepairKind
    // Spreading `false` adds no keys, so `zx` gets `sq` and `ys`, while `cx` gets `sq`, `ys` and
    // `gc`, in that order.
    const lists = { ...commonLists, ...(kind === 'cx' && { gc: 'route.Repair.EngineeringList' }) }
    return h(MenuPage, {
      title: titles[kind] ?? '',
      entries: Object.entries(lists).map(([type, title]) => ({
        title,
        opens: 'dataList' as const,
        args: { type, parentsType: kind },
      })),
    })
  },
})

export const costStatisticsMenu = defineScreen(MenuPage, {
  title: 'shipRepairManagement.totalExpenses',
  entries: [
    { title: 're.costStatistics.unitsStatistics', opens: 'unitsStatistics' },
    { title: 're.equiStatistics.equiStatistics', opens: 'equiStatistics' },
  ],
})
