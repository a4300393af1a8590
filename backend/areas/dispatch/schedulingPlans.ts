import { byId, from, page, same, text, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import type { Standing } from '../../fleet/workflow.ts'

const states: Record<string, { statusFlag: string; status: string; statusEn: string }> = {
  draft: { statusFlag: '1', status: '待提交', statusEn: 'To submit' },
  waiting: { statusFlag: '2', status: '审核中', statusEn: 'Under review' },
  returned: { statusFlag: '3', status: '已退回', statusEn: 'Returned' },
  approved: { statusFlag: '4', status: '已完成', statusEn: 'Completed' },
}

const plants = ['舟山电厂', '嘉兴电厂', '台州第二电厂', '温州电厂']
const ports = ['秦皇岛', '黄骅港', '曹妃甸']

/** The month so many months from now, as "2026-03". */
function month(fromNow: number) {
  const now = new Date()
  return new Date(now.getFullYear(), now.getMonth() + fromNow, 15).toLocaleDateString('sv-SE').slice(0, 7)
}

/** What one plant gets in a month, and the ships that carry it. */
function newSupply({ ships, files }: Fleet, powerPlant: string, index: number) {
  const carriers = ships.slice(index % 3, (index % 3) + 2)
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
      portLoaded: ports[(index + place) % ports.length],
      supplier: '北方煤炭运销',
      loadTime: day(index + 3),
      loadCoalOrder: place + 1,
      loadedTime: day(index + 2),
      tolerance: place ? '' : '1天',
      theMonthCoalQuantity: 4.6,
      unloadCoalOrder: place + 1,
      unloadTime: day(index + 8),
      appendixId: place ? '' : files.samples('配载图.png'),
      remark: place ? '' : '靠泊前 24 小时通知电厂，注意潮汐窗口',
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
      content: served.join('、'),
      deptName: '航运部',
      makeUser: '沈雨晴',
      makeDate: day(-30 * index),
      remark: index ? '' : '台风季节，各船按预案留足富余水深。',
      appendixId: index ? '' : files.samples('排船计划.xls', '航线图.png'),
      workflowId: '',
      warnFlag: index === 1 ? '1' : '0',
      voyageCapacityTotal: 12 - (index % 5),
      theMonthLoadCoalQuantityTotal: 38.5,
      theMonthCoalQuantityTotal: 36.2,
      approveStatus: '',
      approveStatusEn: '',
      ...states.draft,
    }
    const details = served.map((plant, place) => newSupply(fleet, plant, index + place))
    const moved = (standing: Standing) => {
      Object.assign(plan, states[standing])
      plan.approveStatus = standing === 'waiting' ? '待审核' : ''
      plan.approveStatusEn = standing === 'waiting' ? 'Awaiting approval' : ''
    }
    plan.workflowId = workflow.start({
      businessKey: plan.planId,
      businessCode: 'DISPATCH-SHIP-SCHEDUL-PLAN',
      title: '排船计划',
      content: `${plan.makeMonth} 电煤运输排船计划`,
      by: 'shenyuqing',
      steps: ['chenlixin', 'gaomingyuan'],
      hoursAgo: 30 + 24 * 30 * index,
      approvals: index < 2 ? 0 : 2,
      moved,
    })
    return { plan, details }
  })

  endpoints.get('/dispatchShipSchedulPlanInfo/query/getStatusList', () => Object.values(states))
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
}
