import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber, voyageNumber } from '../../dates.ts'
import { approvalStates, toStatusName } from '../../states.ts'
import { bilingual } from '../../words.ts'

const count = 23
const tons = bilingual('吨', 't')
const anchorage = bilingual('舟山秀山东锚地', 'Xiushan East anchorage, Zhoushan')
const heavy = { oilNameCn: bilingual('低硫重质燃料油', 'Very low sulphur fuel oil'), oilMark: 'RMG 380' }
const light = { oilNameCn: bilingual('船用轻柴油', 'Marine gas oil'), oilMark: 'DMA' }
const nameAndMark = ({ oilNameCn, oilMark }: typeof heavy) => `${oilNameCn} ${oilMark}`

/** The ships' bunkering reports, and their feedback on the oil. */
export const oilReports: Area = (endpoints, fleet) => {
  const bunkerings = Array.from({ length: count }, (_, index) => {
    const ship = fleet.ships[index % fleet.ships.length]
    // The requisitions name these dates, too.
    const date = dateInDays(-38 - 20 * index)
    const state = [approvalStates.waiting, approvalStates.returned, approvalStates.approved][
      Math.min(index, 2)
    ]
    return {
      engineer: fleet.officer(ship.vesselId, 'chiefEngineer'),
      index,
      common: {
        vesselId: ship.vesselId,
        vesselName: ship.vesselName,
        voyageNumber: voyageNumber(date, 30 - index),
        billNo: documentNumber('JZ', date, 90 - index),
        oilNameAndMark: nameAndMark(heavy),
        oilSupplierName: bilingual('海汇船用燃料（舟山）有限公司', 'Haihui Marine Fuels (Zhoushan)'),
        oilSupplierNameEn: 'Haihui Marine Fuels (Zhoushan)',
        bargeName: index % 4 === 3 ? '' : bilingual('海汇油 16', 'Haihui Oil 16'),
        bunkeringDate: date,
        approveStatus: index ? '' : bilingual('待技术部经理审核', 'Awaiting Technical Manager'),
        approveStatusEn: index ? '' : 'Awaiting Technical Manager',
        ...toStatusName(state),
      },
    }
  })

  const reports = bunkerings.map(({ index, common }) => ({
    ...common,
    id: `bunkering-report-${index}`,
    roadstead: anchorage,
    pumpOpeningTime: `${common.bunkeringDate} 08:20`,
    pumpStoppingTime: index === 1 ? '' : `${common.bunkeringDate} 15:45`,
    recordMemo: index
      ? ''
      : bilingual(
          '加装过程中油驳流量计与本船测深相差 1.8 吨，已在收据上注明并由双方签字。',
          'The flow meter of the barge and our soundings differ by 1.8 t. Both sides have signed a note of it.',
        ),
    appendixArray: index ? '' : fleet.files.addSamples(bilingual('供油收据.pdf', 'Bunker delivery note.pdf')),
    appendixCount: index ? 0 : 1,
    oilDetails: [
      {
        ...heavy,
        oilUnitName: tons,
        oilTankDetails: [
          {
            id: 'port',
            oilTankName: bilingual('1 号燃油舱（左）', 'Fuel oil tank 1 (port)'),
            oilDensity: 0.9615,
            soundingBefore: 2.41,
            stockBefore: 208.3,
            soundingAfter: 6.87,
            stockAfter: 596.2,
            recordMemo: bilingual('左倾 0.5 度，已修正', 'Corrected for a list of 0.5° to port'),
          },
          {
            id: 'starboard',
            oilTankName: bilingual('1 号燃油舱（右）', 'Fuel oil tank 1 (starboard)'),
            oilDensity: 0.9615,
            soundingBefore: 0,
            stockBefore: 0,
            soundingAfter: 6.9,
            stockAfter: 598.8,
            recordMemo: '',
          },
        ],
        stockIncrement: 986.7,
        stockTotalWeight: 948.7,
      },
      {
        ...light,
        oilUnitName: tons,
        oilTankDetails: [
          {
            id: 'light',
            oilTankName: bilingual('轻柴油舱', 'Gas oil tank'),
            oilDensity: 0.845,
            stockAfter: 116,
          },
        ],
        stockIncrement: 80,
        stockTotalWeight: index ? 67.6 : null,
      },
    ].slice(0, index % 2 ? 1 : 2),
  }))
  endpoints.get('/oilBunkeringReport/query/getStatusList', () =>
    Object.values(approvalStates).map(toStatusName),
  )
  endpoints.get('/oilBunkeringReport/query/page', (query) =>
    pageOf(reports, query, {
      vesselId: equals('vesselId'),
      statusFlag: equals('statusFlag'),
      beginDate: notBefore('bunkeringDate'),
      endDate: notAfter('bunkeringDate'),
    }),
  )
  endpoints.get('/oilBunkeringReport/query/one', (query) => byId(reports, query.oilBunkeringReportId))

  const feedbacks = bunkerings.map(({ engineer, index, common }) => ({
    ...common,
    id: `oil-feedback-${index}`,
    bunkeringAddress: anchorage,
    feedbackResultKey: ['T', 'F', ''][index % 3],
    feedbackPerson: engineer.staffName,
    feedbackDate: dateInDays(-37 - 20 * index),
    recordMemo: '',
    appendixArray: index ? '' : fleet.files.addSamples(bilingual('化验报告.pdf', 'Analysis.pdf')),
    fillingDtails: [
      {
        feedbackItem: bilingual('供油方是否按时到达', 'The barge came in time'),
        feedbackItemResult: bilingual('是', 'Yes'),
      },
      {
        feedbackItem: bilingual(
          '油样是否由双方在场时连续滴取并封签',
          'Samples drawn and sealed in the presence of both',
        ),
        feedbackItemResult: bilingual(
          '供油方要求在油驳一侧取样，经交涉后改在本船加油总管处取样，封签号已登记。',
          'The supplier wanted them drawn on the barge. After a talk they were drawn at our manifold; the seals are noted.',
        ),
      },
      { feedbackItem: bilingual('泵油速度是否符合约定', 'Pumped as fast as agreed'), feedbackItemResult: '' },
    ],
    usageDetails: [
      {
        oilNameAndMark: nameAndMark(heavy),
        bunkeringNumber: 948.7,
        oilUnitName: tons,
        waterContentKey: '3',
        machineImpurityContentKey: '2',
        ignitionQualityKey: '1',
        flowabilityKey: '2',
        recordMemo: bilingual(
          '分油机排渣间隔由 60 分钟缩短到 45 分钟',
          'Purifiers discharge every 45 instead of 60 minutes',
        ),
      },
      { oilNameAndMark: nameAndMark(light), bunkeringNumber: 67.6, oilUnitName: tons, waterContentKey: '0' },
    ].slice(0, index % 2 ? 1 : 2),
  }))
  endpoints.get('/oilFeedback/query/getStatusList', () => Object.values(approvalStates).map(toStatusName))
  endpoints.get('/oilFeedback/query/page', (query) =>
    pageOf(feedbacks, query, {
      vesselId: equals('vesselId'),
      statusFlag: equals('statusFlag'),
      beginDate: notBefore('feedbackDate'),
      endDate: notAfter('feedbackDate'),
    }),
  )
  endpoints.get('/oilFeedback/query/one', (query) => byId(feedbacks, query.oilFeedbackId))
}
