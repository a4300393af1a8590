import { byId, equals, filterRows, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import type { DocumentState } from '../../fleet/workflow.ts'
import { approvalStates } from '../../states.ts'
import { bilingual, comma } from '../../words.ts'
import { month, ports, plants as powerPlants } from './lookups.ts'

const plants = powerPlants.map((one) => bilingual(one.powerPlantName, one.powerPlantNameEn))

/** What one plant gets in a month, and the ships that carry it. */
function newSupply({ ships, files }: Fleet, powerPlant: string, index: number, monthsAgo: number) {
  const carriers = ships.slice(index % 3, (index % 3) + 4)
  return {
    id: `supply-${index}`,
    powerPlant,
    theMonthcoalLoadCapacityQuantity: 9.5 + index,
    theMonthcoalToFactoryQuantity: 9.2 + index,
    children: carriers.map((ship, place) => ({
      id: `carrier-${index}-${place}`,
      vesselName: ship.vesselName,
      shipSupply: place ? '外租' : '自有',
      voyageNo: `V26${index}${place}`,
      freightVolume: place ? null : 4.75,
      portLoaded: ports[(index + place) % 3],
      supplier: bilingual('北方煤炭运销', 'Northern Coal Trading'),
      loadTime: dateInDays(index + 3 - 30 * monthsAgo),
      loadCoalOrder: place + 1,
      loadedTime: dateInDays(index + 2 - 30 * monthsAgo),
      tolerance: place ? '' : bilingual('1天', '1 day'),
      theMonthCoalQuantity: 2.3,
      unloadCoalOrder: place + 1,
      unloadTime: dateInDays(index + 8 - 30 * monthsAgo),
      appendixId: place ? '' : files.samples(bilingual('配载图.png', 'Stowage plan.png')),
      remark: place
        ? ''
        : bilingual(
            '靠泊前 24 小时通知电厂，注意潮汐窗口',
            'Notify the plant 24 hours before berthing, mind the tidal window',
          ),
    })),
  }
}

/** The monthly plans of which ship carries coal to which plant. */
export const schedulingPlans: Area = (endpoints, fleet) => {
  const { workflow, files } = fleet
  const plans = Array.from({ length: 26 }, (_, index) => {
    const served = plants.slice(0, 2 + (index % 3))
    const plan = {
      planId: index ? `plan-${index}` : 'dispatch-ship-schedul-plan',
      makeMonth: month(1 - index),
      content: served.join(comma),
      deptName: bilingual('航运部', 'Shipping Department'),
      makeUser: bilingual('沈雨晴', 'Shen Yuqing'),
      makeDate: dateInDays(-30 * index),
      remark: index
        ? ''
        : bilingual(
            '台风季节，各船按预案留足富余水深。',
            'Typhoon season: all ships keep the under-keel clearance of the plan.',
          ),
      appendixId: index
        ? ''
        : files.samples(
            bilingual('排船计划.xls', 'Scheduling plan.xls'),
            bilingual('航线图.png', 'Route.png'),
          ),
      workflowId: '',
      warnFlag: index === 1 ? '1' : '0',
      voyageCapacityTotal: 12 - (index % 5),
      theMonthLoadCoalQuantityTotal: 38.5,
      theMonthCoalQuantityTotal: 36.2,
      approveStatus: '',
      approveStatusEn: '',
      ...approvalStates.draft,
    }
    const details = served.map((plant, place) => newSupply(fleet, plant, index + place, index - 1))
    const moved = (standing: DocumentState) => {
      Object.assign(plan, approvalStates[standing])
      plan.approveStatus = standing === 'waiting' ? '待审核' : ''
      plan.approveStatusEn = standing === 'waiting' ? 'Awaiting approval' : ''
    }
    plan.workflowId = workflow.start({
      businessKey: plan.planId,
      businessCode: 'DISPATCH-SHIP-SCHEDUL-PLAN',
      title: bilingual('排船计划', 'Vessel schedule'),
      content: () => `${plan.makeMonth} ${bilingual('电煤运输排船计划', 'Coal transport plan')}`,
      by: 'shenyuqing',
      steps: ['chenlixin', 'gaomingyuan'],
      hoursAgo: 30 + 24 * 30 * index,
      approvals: index < 2 ? 0 : 2,
      moved,
    })
    return { plan, details }
  })

  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatusList', () => Object.values(approvalStates))
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getPageByCondition', (asked, account) =>
    pageOf(
      plans.map(({ plan }) => plan),
      asked,
      {
        statusFlagArr: workflow.handling(account, 'planId'),
        statusFlag: equals('statusFlag'),
        makeMonthStart: notBefore('makeMonth'),
        makeMonthEnd: notAfter('makeMonth'),
        startDate: notBefore('makeDate'),
        endDate: notAfter('makeDate'),
      },
    ),
  )
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getShipSchedulPlanInfoById', ({ planId }, account) => {
    const info = byId(
      plans.map(({ plan }) => plan),
      planId,
      'planId',
    )
    const details = plans.find(({ plan }) => plan === info)?.details
    return { info, details, taskId: workflow.taskFor(text(planId), account) }
  })

  /** The voyages of all plans, as the statistics count them. */
  const voyages = plans.flatMap(({ plan, details }) =>
    details.flatMap(({ powerPlant, children }) =>
      children.map((voyage) => ({
        ...voyage,
        id: `${plan.planId}-${voyage.id}`,
        makeMonth: plan.makeMonth,
        powerPlant,
        powerPlantId: powerPlants[plants.indexOf(powerPlant)].id,
      })),
    ),
  )
  const filters = {
    powerPlantId: equals('powerPlantId'),
    startDate: notBefore('makeMonth'),
    endDate: notAfter('makeMonth'),
    unloadTimeStart: notBefore('unloadTime'),
    unloadTimeEnd: notAfter('unloadTime'),
  }
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatisticsPageByCondition', (asked) =>
    pageOf(voyages, asked, filters),
  )
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatisticsTotal', (asked) => {
    const found = filterRows(voyages, asked, filters)
    const tonnes = found.reduce((sum, { freightVolume }) => sum + (freightVolume ?? 0), 0)
    return { capacityTotal: found.length, freightVolumeTotal: Number(tonnes.toFixed(2)) }
  })
}
