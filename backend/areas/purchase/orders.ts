import { equals, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { bilingual } from '../../words.ts'
import { addEnquiries } from './enquiries.ts'
import { contentOf, kindsOfGoods, totalOf, withPrices } from './goods.ts'
import { purchaseStateFields } from './lookups.ts'

/** Orders and settlements, by their names in the server's task codes. */
const documentKinds = {
  purchas: {
    key: 'purchaseId',
    path: 'PurchasInfo',
    word: bilingual('采购单', ' purchase order'),
    number: 'CG',
  },
  bill: { key: 'billId', path: 'BillInfo', word: bilingual('结算单', ' settlement'), number: 'JS' },
}

const currencies = [
  { currencyId: 'USD', exchangeRate: 0.1385 },
  { currencyId: 'CNY', exchangeRate: 1 },
  { currencyId: '', exchangeRate: null },
]

/** Orders for spare parts, materials and publications, and their settlements. */
export const orders: Area = (endpoints, fleet) => {
  for (const goods of kindsOfGoods) {
    const addDocuments = (kind: keyof typeof documentKinds) => {
      const { key, path, word, number } = documentKinds[kind]
      const documents = newDocuments(fleet, {
        businessCode: `PURCHASE-${goods.code}-${kind.toUpperCase()}`,
        title: `${goods.word}${word}`,
        count: goods.count,
        idField: key,
        workflowIdField: 'workFlowId',
        applicant: 'wanglei',
        createSample({ index, applicant, date }) {
          const currency = currencies[index % currencies.length]
          const groups = withPrices(goods.groupsIn(fleet), currency.exchangeRate ?? 1)
          const deviceList = index % 3 === 2 ? groups.slice(1) : groups
          const total = totalOf(deviceList)
          const billNo = documentNumber(number, date, 318 - 7 * index + kindsOfGoods.indexOf(goods))
          return {
            purchaseNo: billNo,
            billNo,
            makeUserName: applicant.staffName,
            makeDate: kind === 'bill' ? `${date} 09:30:00` : date,
            deviceName: contentOf(deviceList),
            vendorName: goods.bidders[0],
            linkMan: index % 2 ? '' : bilingual('余晓东', 'Yu Xiaodong'),
            telNumber: index % 2 ? '' : '0513-2087731',
            contractFlag: index % 2 ? 0 : 1,
            contractId: index % 2 ? '' : `contract-${goods.contractTypeId}`,
            supplyPlace: bilingual('舟山港老塘山港区 5 号泊位', 'Laotangshan berth 5, Port of Zhoushan'),
            quotesValid: dateInDays(30 - 2 * index),
            purchaseTypeName: bilingual('常规采购', 'Ordinary purchase'),
            transFee: index % 2 ? null : goods.transFee,
            ...currency,
            deliveryTerm: bilingual('合同签订后 20 天', '20 days after the contract is signed'),
            settlementFlag: '1',
            invoiceFlag: index % 2 ? '' : '3',
            deliveryType: bilingual('送船', 'Delivered aboard'),
            remark: index
              ? ''
              : bilingual(
                  '靠泊前送到；包装上注明船名和设备号，易碎件单独装箱并附装箱清单。',
                  'To arrive before berthing. Mark the packages with ship and device; pack fragile parts by themselves, with a packing list.',
                ),
            appendixId: index
              ? ''
              : fleet.files.addSamples(
                  bilingual('采购合同.pdf', 'Purchase contract.pdf'),
                  bilingual('报价单.xls', 'Quotation.xls'),
                  bilingual('装箱照片.png', 'Packing.png'),
                ),
            afterDiscountLower: total,
            totalAmountLower: total,
            deviceList,
          }
        },
        summary: ({ deviceName }) => deviceName,
        stateFields: (state) => purchaseStateFields(kind, state),
        afterApproval: (index) => (index > 7 ? purchaseStateFields(kind, 'done') : {}),
      })
      endpoints.get(
        `/pur${goods.path}${path}/query/selectPage`,
        documents.list('queryType', { status: equals('status') }),
      )
      endpoints.get(`/pur${goods.path}${path}/query/selectDetail`, documents.detail())
      return documents
    }
    const orders = addDocuments('purchas')
    addDocuments('bill')

    /** An approved comparison creates an order for each accepted quotation. */
    addEnquiries(endpoints, fleet, goods, (quotation) => {
      const order = { ...orders.all[0] }
      Object.assign(order, quotation, {
        // The numbers of different kinds of goods can be equal.
        purchaseId: `order-${goods.code}-${quotation.billNo}`.toLowerCase(),
        purchaseNo: quotation.billNo,
        makeDate: dateInDays(),
        contractFlag: 0,
        contractId: '',
      })
      orders.all.unshift(order)
      orders.submitToOffice(order, fleet.person('wanglei'))
    })
  }

  endpoints.get('/purContractTemplateInfo/query/selectPage', (query) => {
    const templates = kindsOfGoods.map(({ contractTypeId, word }) => ({
      contractId: `contract-${contractTypeId}`,
      contractTypeId,
      contractTitle: `${word}${bilingual('采购合同（2026 版）', ', purchase contract (2026)')}`,
    }))
    return pageOf(templates, query, {
      contractTypeId: ({ contractTypeId }, value) => contractTypeId === text(value),
    })
  })
}
