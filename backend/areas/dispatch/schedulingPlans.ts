import { byId, from, matching, page, same, text, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import type { Standing } from '../../fleet/workflow.ts'
import { approvalStates } from '../../states.ts'
import { comma, say } from '../../words.ts'
import { month, ports, plants as powerPlants } from './lookups.ts'

const plants = powerPlants.map((one) => say(one.powerPlantName, one.powerPlantNameEn))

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
      supplier: say('北方煤炭运销', 'Northern Coal Trading'),
      loadTime: day(index + 3 - 30 * monthsAgo),
      loadCoalOrder: place + 1,
      loadedTime: day(index + 2 - 30 * monthsAgo),
      tolerance: place ? '' : say('1天', '1 day'),
      theMonthCoalQuantity: 2.3,
      unloadCoalOrder: place + 1,
      unloadTime: day(index + 8 - 30 * monthsAgo),
      appendixId: place ? '' : files.samples(say('配载图.png', 'Stowage plan.png')),
      remark: place
        ? ''
        : say(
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
      deptName: say('航运部', 'Shipping Department'),
      makeUser: say('沈雨晴', 'Shen Yuqing'),
      makeDate: day(-30 * index),
      remark: index
        ? ''
        : say(
            '台风季节，各船按预案留足富余水深。',
            'Typhoon season: all ships keep the under-keel clearance of the plan.',
          ),
      appendixId: index
        ? ''
        : files.samples(say('排船计划.xls', 'Scheduling plan.xls'), say('航线图.png', 'Route.png')),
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
    const moved = (standing: Standing) => {
      Object.assign(plan, approvalStates[standing])
      plan.approveStatus = standing === 'waiting' ? '待审核' : ''
      plan.approveStatusEn = standing === 'waiting' ? 'Awaiting approval' : ''
    }
    plan.workflowId = workflow.start({
      businessKey: plan.planId,
      businessCode: 'DISPATCH-SHIP-SCHEDUL-PLAN',
      title: say('排船计划', 'Vessel schedule'),
      content: () => `${plan.makeMonth} ${say('电煤运输排船计划', 'Coal transport plan')}`,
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
    page(
      plans.map(({ plan }) => plan),
      asked,
      {
        statusFlagArr: workflow.handling(account, 'planId'),
        statusFlag: same('statusFlag'),
        makeMonthStart: from('makeMonth'),
        makeMonthEnd: until('makeMonth'),
        startDate: from('makeDate'),
        endDate: until('makeDate'),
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
    powerPlantId: same('powerPlantId'),
    startDate: from('makeMonth'),
    endDate: until('makeMonth'),
    unloadTimeStart: from('unloadTime'),
    unloadTimeEnd: until('unloadTime'),
  }
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatisticsPageByCondition', (asked) =>
    page(voyages, asked, filters),
  )
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatisticsTotal', (asked) => {
    const found = matching(voyages, asked, filters)
    const tonnes = found.reduce((sum, { freightVolume }) => sum + (freightVolume ?? 0), 0)
    return { capacityTotal: found.length, freightVolumeTotal: Number(tonnes.toFixed(2)) }
  })
}
