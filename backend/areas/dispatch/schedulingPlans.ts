import { byId, equals, filterRows, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { addDays, dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import type { DocumentState } from '../../fleet/workflow.ts'
import { approvalStates } from '../../states.ts'
import { bilingual, comma } from '../../words.ts'
import { month, ports, plants as powerPlants } from './lookups.ts'

const plants = powerPlants.map((plant) => bilingual(plant.powerPlantName, plant.powerPlantNameEn))

const sumOf = <Row>(rows: Row[], quantityOf: (row: Row) => number) =>
  rows.reduce((sum, row) => sum + quantityOf(row), 0)

/** The coal supply of a power plant in a month. All ships load in turn, each about every ten days. */
function newSupply({ ships, files }: Fleet, powerPlant: string, plantIndex: number, makeMonth: string) {
  const children = Array.from({ length: 4 }, (_, shipIndex) => {
    const voyageIndex = 4 * plantIndex + shipIndex
    const loadTime = addDays(`${makeMonth}-02`, Math.floor(1.7 * voyageIndex))
    return {
      id: `carrier-${voyageIndex}`,
      vesselName: ships[voyageIndex % ships.length].vesselName,
      shipSupply: voyageIndex % ships.length < 4 ? '自有' : '外租',
      voyageNo: `V${makeMonth.slice(2).replace('-', '')}${voyageIndex + 10}`,
      freightVolume: 4.75,
      portLoaded: ports[voyageIndex % 3],
      supplier: bilingual('北方煤炭运销', 'Northern Coal Trading'),
      loadTime,
      loadCoalOrder: shipIndex + 1,
      loadedTime: addDays(loadTime, -1),
      tolerance: shipIndex ? '' : bilingual('1天', '1 day'),
      theMonthCoalQuantity: 4.7,
      unloadCoalOrder: shipIndex + 1,
      unloadTime: addDays(loadTime, 5),
      appendixId: shipIndex ? '' : files.addSamples(bilingual('配载图.png', 'Stowage plan.png')),
      remark: shipIndex
        ? ''
        : bilingual(
            '靠泊前 24 小时通知电厂，注意潮汐窗口',
            'Notify the plant 24 hours before berthing, mind the tidal window',
          ),
    }
  })
  return {
    id: `supply-${plantIndex}`,
    powerPlant,
    theMonthcoalLoadCapacityQuantity: sumOf(children, (voyage) => voyage.freightVolume),
    theMonthcoalToFactoryQuantity: sumOf(children, (voyage) => voyage.theMonthCoalQuantity),
    children,
  }
}

/** The monthly plans for the coal supply of the power plants. */
export const schedulingPlans: Area = (endpoints, fleet) => {
  const { workflow, files } = fleet
  const plans = Array.from({ length: 26 }, (_, index) => {
    const suppliedPlants = plants.slice(0, 2 + (index % 3))
    const makeMonth = month(1 - index)
    const details = suppliedPlants.map((plant, plantIndex) => newSupply(fleet, plant, plantIndex, makeMonth))
    const plan = {
      planId: index ? `plan-${index}` : 'dispatch-ship-schedul-plan',
      makeMonth,
      content: suppliedPlants.join(comma),
      deptName: bilingual('航运部', 'Shipping Department'),
      makeUser: bilingual('沈雨晴', 'Shen Yuqing'),
      makeDate: dateInDays(-30 * index),
      remark: index
        ? ''
        : bilingual(
            '大风天气较多，各船按预案留足富余水深。',
            'Gales are likely: all ships keep the under-keel clearance of the plan.',
          ),
      appendixId: index
        ? ''
        : files.addSamples(
            bilingual('排船计划.xls', 'Scheduling plan.xls'),
            bilingual('航线图.png', 'Route.png'),
          ),
      workflowId: '',
      warnFlag: index === 1 ? '1' : '0',
      voyageCapacityTotal: sumOf(details, (plant) => plant.children.length),
      theMonthLoadCoalQuantityTotal: sumOf(details, (plant) => plant.theMonthcoalLoadCapacityQuantity),
      theMonthCoalQuantityTotal: sumOf(details, (plant) => plant.theMonthcoalToFactoryQuantity),
      approveStatus: '',
      approveStatusEn: '',
      ...approvalStates.draft,
    }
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
    return { capacityTotal: found.length, freightVolumeTotal: sumOf(found, (voyage) => voyage.freightVolume) }
  })
}
