import { byId, equals, filterRows, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import type { DocumentState } from '../../fleet/workflow.ts'
import { approvalStates } from '../../states.ts'
import { bilingual, comma } from '../../words.ts'
import { month, ports, plants as powerPlants } from './lookups.ts'

const plants = powerPlants.map((plant) => bilingual(plant.powerPlantName, plant.powerPlantNameEn))

/** The coal supply of a power plant in a month, with the ships that carry it. */
function newSupply({ ships, files }: Fleet, powerPlant: string, index: number, monthsAgo: number) {
  const carriers = ships.slice(index % 3, (index % 3) + 4)
  return {
    id: `supply-${index}`,
    powerPlant,
    theMonthcoalLoadCapacityQuantity: 9.5 + index,
    theMonthcoalToFactoryQuantity: 9.2 + index,
    children: carriers.map((ship, shipIndex) => ({
      id: `carrier-${index}-${shipIndex}`,
      vesselName: ship.vesselName,
      shipSupply: shipIndex ? '外租' : '自有',
      voyageNo: `V26${index}${shipIndex}`,
      freightVolume: shipIndex ? null : 4.75,
      portLoaded: ports[(index + shipIndex) % 3],
      supplier: bilingual('北方煤炭运销', 'Northern Coal Trading'),
      loadTime: dateInDays(index + 3 - 30 * monthsAgo),
      loadCoalOrder: shipIndex + 1,
      loadedTime: dateInDays(index + 2 - 30 * monthsAgo),
      tolerance: shipIndex ? '' : bilingual('1天', '1 day'),
      theMonthCoalQuantity: 2.3,
      unloadCoalOrder: shipIndex + 1,
      unloadTime: dateInDays(index + 8 - 30 * monthsAgo),
      appendixId: shipIndex ? '' : files.addSamples(bilingual('配载图.png', 'Stowage plan.png')),
      remark: shipIndex
        ? ''
        : bilingual(
            '靠泊前 24 小时通知电厂，注意潮汐窗口',
            'Notify the plant 24 hours before berthing, mind the tidal window',
          ),
    })),
  }
}

/** The monthly plans for the coal supply of the power plants. */
export const schedulingPlans: Area = (endpoints, fleet) => {
  const { workflow, files } = fleet
  const plans = Array.from({ length: 26 }, (_, index) => {
    const suppliedPlants = plants.slice(0, 2 + (index % 3))
    const plan = {
      planId: index ? `plan-${index}` : 'dispatch-ship-schedul-plan',
      makeMonth: month(1 - index),
      content: suppliedPlants.join(comma),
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
        : files.addSamples(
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
    const details = suppliedPlants.map((plant, plantIndex) =>
      newSupply(fleet, plant, index + plantIndex, index - 1),
    )
    const updateState = (state: DocumentState) => {
      Object.assign(plan, approvalStates[state])
      plan.approveStatus = state === 'waiting' ? '待审核' : ''
      plan.approveStatusEn = state === 'waiting' ? 'Awaiting approval' : ''
    }
    plan.workflowId = workflow.start({
      businessKey: plan.planId,
      businessCode: 'DISPATCH-SHIP-SCHEDUL-PLAN',
      title: bilingual('排船计划', 'Vessel schedule'),
      content: () => `${plan.makeMonth} ${bilingual('电煤运输排船计划', 'Coal transport plan')}`,
      applicant: 'shenyuqing',
      approvers: ['chenlixin', 'gaomingyuan'],
      hoursAgo: 30 + 24 * 30 * index,
      approvals: index < 2 ? 0 : 2,
      onStateChange: updateState,
    })
    return { plan, details }
  })

  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatusList', () => Object.values(approvalStates))
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getPageByCondition', (query, account) =>
    pageOf(
      plans.map(({ plan }) => plan),
      query,
      {
        statusFlagArr: workflow.assigneeFilter(account, 'planId'),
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

  /** The voyages of all plans, for the statistics. */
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
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatisticsPageByCondition', (query) =>
    pageOf(voyages, query, filters),
  )
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatisticsTotal', (query) => {
    const found = filterRows(voyages, query, filters)
    const tonnes = found.reduce((sum, { freightVolume }) => sum + (freightVolume ?? 0), 0)
    return { capacityTotal: found.length, freightVolumeTotal: Number(tonnes.toFixed(2)) }
  })
}
