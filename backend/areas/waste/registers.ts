import { equals, notAfter, notBefore } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { approvalStates } from '../../states.ts'
import { bilingual, joinList } from '../../words.ts'
import { newItems } from './items.ts'

const filters = {
  statusFlag: equals('statusFlag'),
  startDate: notBefore('date'),
  endDate: notAfter('date'),
}

/** The ships' waste registers, and their applications to sell waste. */
export const wasteRegisters: Area = (endpoints, fleet) => {
  const namesOf = ({ details }: { details: { materialsName: string }[] }) =>
    joinList(details.map((item) => item.materialsName))
  const remarks = bilingual(
    '请在本航次靠泊舟山期间安排回收。',
    'To be collected while the ship berths at Zhoushan on this voyage.',
  )

  const registers = newDocuments(fleet, {
    businessCode: 'WASTE-MATERIALS-REGISTER',
    title: bilingual('废旧物资登记', 'Waste materials register'),
    count: 23,
    createSample({ index, applicant, date }) {
      const details = newItems(fleet, index)
      return {
        date,
        registerNo: documentNumber('FJ-DJ', date, 90 - index),
        registerTitle:
          index % 2
            ? bilingual('机舱废旧物资', 'Waste of the engine room')
            : bilingual('甲板废旧物资', 'Waste on deck'),
        registerUser: applicant.staffName,
        registerDate: date,
        content: namesOf({ details }),
        remark: index ? '' : remarks,
        appendixFlag: index % 3 ? '' : fleet.files.addSamples(bilingual('登记表.xls', 'Register.xls')),
        details,
      }
    },
    summary: namesOf,
    stateFields: (state) => approvalStates[state],
  })
  endpoints.get('/wasteMaterialsRegisterInfo/query/getStatusList', () => Object.values(approvalStates))
  endpoints.get(
    '/wasteMaterialsRegisterInfo/query/getPageByCondition',
    registers.list('statusFlagArr', filters),
  )
  endpoints.get('/wasteMaterialsRegisterInfo/query/getOneById', registers.infoAndDetails())

  const applications = newDocuments(fleet, {
    businessCode: 'WASTE-MATERIALS-APPLY',
    title: bilingual('废旧物资申请', 'Waste materials application'),
    count: 14,
    createSample({ index, applicant, date }) {
      // The first approver sets the prices.
      const isPriced = index === 1 || index > 4
      return {
        date,
        applicationNo: documentNumber('FJ-SQ', date, 60 - index),
        applyTitle: bilingual('废旧物资处理申请', 'Application to sell waste materials'),
        applyUser: applicant.staffName,
        applyDate: date,
        remark: index ? '' : remarks,
        appendixFlag:
          index % 3 ? '' : fleet.files.addSamples(bilingual('报废鉴定.pdf', 'Survey of the waste.pdf')),
        details: newItems(fleet, index).map((item, itemIndex) => ({
          ...item,
          // The server sends `null` or 0 for a missing price.
          estimatePrice: isPriced ? item.quantity * item.price : [null, 0][itemIndex % 2],
          verifyRemark: isPriced ? bilingual('按废金属市价处理', 'Sell at the market price of scrap') : '',
        })),
      }
    },
    summary: namesOf,
    stateFields: (state, approverIndex) => ({
      ...approvalStates[state],
      verifyFlag: state === 'waiting' ? String(approverIndex) : '',
    }),
  })
  endpoints.get('/wasteApply/query/getWasteApplyStatusList', () => Object.values(approvalStates))
  endpoints.get('/wasteApply/query/getWasteApplyPage', applications.list('statusFlagArr', filters))
  endpoints.get('/wasteApply/query/getWasteApplyDetail', applications.infoAndDetails())
  endpoints.post('/wasteApply/api/saveWasteApply', applications.save)
}
