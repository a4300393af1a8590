import { same } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { say } from '../../words.ts'
import { stand, yardsOf } from './jobs.ts'

/** The final reports on repairs in a yard. */
export const finalReports: Area = (endpoints, fleet) => {
  const [{ shipyardName }] = yardsOf(fleet)
  const reports = newDocuments(fleet, {
    businessCode: 'REPAIR-FINAL-REPORT',
    title: say('修理总结', 'Repair report'),
    count: 7,
    write: ({ index, ship, by, date }) => ({
      repairType: index % 2 ? say('年度坞修', 'Yearly docking') : say('特别检验', 'Special survey'),
      maker: by.signature,
      makeDate: date,
      repairInstitutions: shipyardName,
      contractStartTime: index === 1 ? '' : day(-40 - 90 * index),
      contractEndTime: day(-18 - 90 * index),
      entryDate: day(-40 - 90 * index),
      finishDate: day(-15 - 90 * index),
      captain: fleet.officer(ship.vesselId, 'captain').staffName,
      chiefEngineer: by.staffName,
      chiefOfficer: '',
      shipCompanyGovernor: fleet.person('gaomingyuan').staffName,
      shipownerCompanyGovernor: '',
      remark: '',
      appendixId: fleet.files.samples(say('修理总结.doc', 'Final report.doc')),
      enterFactory: `${day(-40 - 90 * index)} 08:00`,
      leaveFactory: `${day(-15 - 90 * index)} 16:30`,
      atDock: say('11 天', '11 days'),
      moveShip: say('2 次', 'twice'),
      contractDate: day(-60 - 90 * index),
      contractTime: say('22 天', '22 days'),
      actualRepairTime: say('25 天', '25 days'),
      shipyardSettleAccounts: 1286400,
      dismissCost: 64320,
      actualSettleAccounts: 1222080,
      shipDynamicRemark: '',
      repairSpareParts: 218600.5,
      repairMaterial: 96400,
      outsourcingProject: 0,
      checkout: 58000,
      aggregate: 373000.5,
      otcCostRemark: '',
      mainProblem: say(
        '换新艉轴前后密封，消除渗油；舵叶裂纹补焊并做着色探伤；船底换板 8.6 吨。',
        'New seals fore and aft of the stern tube, which no longer leaks oil; the cracked rudder is welded and tested; 8.6 t of new bottom plates.',
      ),
      crewMainStudyWork: say(
        '主机吊缸 2 只，辅机滑油冷却器清洗',
        'Two cylinders overhauled, oil coolers cleaned',
      ),
      safetySituation: say('无事故', 'No accidents'),
      leftoverProblem: '',
      repairQuality: say('良好', 'Good'),
      shipyardSituation: '',
      offSiteProjectsSituation: '',
      costSituation: say('较预算节约 5%', '5 % below the budget'),
      summarize: say('工期延长 3 天，因台风停工。', 'Three days longer than planned, for a typhoon.'),
      details: index
        ? []
        : [
            {
              id: 'survey-1',
              project: say('船体特别检验', 'Special survey of the hull'),
              inspectType: say('特别检验', 'Special survey'),
              nextDueDate: day(1800),
              itemRemark: '',
            },
            {
              id: 'survey-2',
              project: say('艉轴检验', 'Survey of the propeller shaft'),
              inspectType: say('坞内检验', 'Bottom survey'),
              nextDueDate: day(900),
              itemRemark: say('密封换新后延长', 'Extended after the new seals'),
            },
          ],
    }),
    about: ({ repairType }) => repairType,
    stand,
  })
  endpoints.get(
    '/repairFinalReportInfo/query/getPageBy',
    reports.list('statusFlagArr', { statusFlag: same('statusFlag') }),
  )
  endpoints.get('/repairFinalReportInfo/query/getOneById', reports.parts())
}
