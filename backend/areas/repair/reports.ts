import { equals } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { bilingual } from '../../words.ts'
import { repairStateOf, yardsOf } from './jobs.ts'

/** Final reports on repairs in a shipyard. */
export const finalReports: Area = (endpoints, fleet) => {
  const [{ shipyardName }] = yardsOf(fleet)
  const reports = newDocuments(fleet, {
    businessCode: 'REPAIR-FINAL-REPORT',
    title: bilingual('修理总结', 'Repair report'),
    count: 7,
    createSample: ({ index, ship, applicant, date }) => ({
      repairType:
        index % 2 ? bilingual('年度坞修', 'Yearly docking') : bilingual('特别检验', 'Special survey'),
      maker: applicant.signature,
      makeDate: date,
      repairInstitutions: shipyardName,
      contractStartTime: index === 1 ? '' : dateInDays(-40 - 2 * index),
      contractEndTime: dateInDays(-18 - 2 * index),
      entryDate: dateInDays(-40 - 2 * index),
      finishDate: dateInDays(-15 - 2 * index),
      captain: fleet.officer(ship.vesselId, 'captain').staffName,
      chiefEngineer: applicant.staffName,
      chiefOfficer: '',
      shipCompanyGovernor: fleet.person('gaomingyuan').staffName,
      shipownerCompanyGovernor: '',
      remark: '',
      appendixId: fleet.files.addSamples(bilingual('修理总结.doc', 'Final report.doc')),
      enterFactory: `${dateInDays(-40 - 2 * index)} 08:00`,
      leaveFactory: `${dateInDays(-15 - 2 * index)} 16:30`,
      atDock: bilingual('11 天', '11 days'),
      moveShip: bilingual('2 次', 'twice'),
      contractDate: dateInDays(-60 - 2 * index),
      contractTime: bilingual('22 天', '22 days'),
      actualRepairTime: bilingual('25 天', '25 days'),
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
      mainProblem: bilingual(
        '换新艉轴前后密封，消除渗油；舵叶裂纹补焊并做着色探伤；船底换板 8.6 吨。',
        'New seals fore and aft of the stern tube, which no longer leaks oil; the cracked rudder is welded and tested; 8.6 t of new bottom plates.',
      ),
      crewMainStudyWork: bilingual(
        '主机吊缸 2 只，辅机滑油冷却器清洗',
        'Two cylinders overhauled, oil coolers cleaned',
      ),
      safetySituation: bilingual('无事故', 'No accidents'),
      leftoverProblem: '',
      repairQuality: bilingual('良好', 'Good'),
      shipyardSituation: '',
      offSiteProjectsSituation: '',
      costSituation: bilingual('较预算节约 5%', '5 % below the budget'),
      summarize: bilingual('工期延长 3 天，因大风停工。', 'Three days longer than planned, for a gale.'),
      details: index
        ? []
        : [
            {
              id: 'survey-1',
              project: bilingual('船体特别检验', 'Special survey of the hull'),
              inspectType: bilingual('特别检验', 'Special survey'),
              nextDueDate: dateInDays(1800),
              itemRemark: '',
            },
            {
              id: 'survey-2',
              project: bilingual('艉轴检验', 'Survey of the propeller shaft'),
              inspectType: bilingual('坞内检验', 'Bottom survey'),
              nextDueDate: dateInDays(900),
              itemRemark: bilingual('密封换新后延长', 'Extended after the new seals'),
            },
          ],
    }),
    summary: ({ repairType }) => repairType,
    stateFields: repairStateOf,
  })
  endpoints.get(
    '/repairFinalReportInfo/query/getPageBy',
    reports.list('statusFlagArr', { statusFlag: equals('statusFlag') }),
  )
  endpoints.get('/repairFinalReportInfo/query/getOneById', reports.infoAndDetails())
}
