import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { materials as catalogue } from '../../fleet/stores.ts'
import { approvalStates } from '../../states.ts'
import { bilingual, joinList } from '../../words.ts'
import { byType } from './groups.ts'
import { receiptStates } from './lookups.ts'
import { stateOf } from './shipWorkflow.ts'

/**
 * Applications for materials such as ropes and gloves, and their receipts. The first approver sets the cost subjects.
 */
export const materials: Area = (endpoints, fleet) => {
  const applications = newDocuments(fleet, {
    businessCode: 'MATERIEL-MAT-APPL',
    title: bilingual('物料申请', 'Material requisition'),
    count: 16,
    idField: 'applId',
    workflowIdField: 'workFlowId',
    applicantRole: 'captain',
    createSample({ index, ship, applicant, date }) {
      const { deptId, deptName } = byId(fleet.depts, index % 2 ? 'engine' : 'deck', 'deptId')
      const requestedMaterials = fleet.stock.materials.filter(
        (material) => material.vesselId === ship.vesselId && material.deptId === deptId,
      )
      const lines = requestedMaterials.map((material, materialIndex) => {
        const applQuantity = 2 * materialIndex + 3 + (index % 4)
        return {
          ...material,
          applQuantity,
          verifyQuantity: applQuantity,
          brandName: materialIndex % 2 ? '' : bilingual('海固', 'Haigu'),
          // In the older ones the approver has set the cost subject.
          subjectId: index > 2 ? 'maintenance,stores,stores-deck' : '',
          subjectName:
            index > 2
              ? bilingual('船舶维护费/物料费/甲板物料', 'Ship maintenance/Materials/Deck materials')
              : '',
          maDescription: materialIndex
            ? ''
            : bilingual('每根附出厂证书', 'Each with its maker’s certificate'),
          remark: '',
          appendixId: materialIndex ? '' : fleet.files.addSamples(bilingual('旧缆照片.png', 'Old rope.png')),
        }
      })
      return {
        applNo: documentNumber('WS', date, 154 - 3 * index),
        title:
          index % 2
            ? bilingual('机舱清洁用品', 'Engine-room cleaning materials')
            : bilingual('甲板部季度物料', 'Quarterly deck materials'),
        deptId,
        deptNo: deptName,
        applUserName: applicant.signature,
        applOperateDate: date,
        applTypeId: index % 3 === 1 ? 2 : 1,
        subjectId: '',
        subjectName: '',
        demandDate: dateInDays(20 - index),
        demandPlace: bilingual('上海港外高桥港区', 'Waigaoqiao, Shanghai'),
        remark: '',
        appendixId: fleet.files.addSamples(bilingual('清单.xls', 'List.xls')),
        deviceName: joinList(lines.map((line) => line.materialName)),
        details: byType(lines),
      }
    },
    summary: (application) => application.title,
    stateFields: (state, approverIndex) => ({
      ...stateOf(approvalStates[state]),
      firstAuditFlag: state === 'waiting' && approverIndex === 0 ? 1 : 0,
    }),
  })
  endpoints.get(
    '/materielApplInfo/query/selectPage',
    applications.list('queryType', {
      deptId: equals('deptId'),
      queryStatus: equals('statusName'),
    }),
  )
  endpoints.get('/materielApplInfo/query/getOneById', applications.infoAndDetails('id'))
  endpoints.post('/materielApplInfo/api/updatePur', applications.save)

  const receipts = Array.from({ length: 13 }, (_, index) => {
    const ship = fleet.ships[index % fleet.ships.length]
    const applicant = fleet.officer(ship.vesselId, 'chiefEngineer')
    const state = receiptStates[index % receiptStates.length]
    const isDone = state.statusFlag === '67'
    const lines = catalogue.slice(index % 3).map((material, materialIndex) => {
      const purchaseQuantity = 3 * materialIndex + 2
      const inStoreQuantity = isDone ? purchaseQuantity : state.statusFlag === '63' ? 1 : 0
      return {
        ...material,
        verifyQuantity: purchaseQuantity,
        purchaseQuantity,
        inStoreQuantity,
        notInStoreQuantity: purchaseQuantity - inStoreQuantity,
        brandName: materialIndex % 2 ? '' : bilingual('海固', 'Haigu'),
        locationName: inStoreQuantity ? bilingual('水手长物料间>A 区', "Bosun's store>Section A") : '',
        maDescription: '',
        remark: '',
        appendixId: '',
      }
    })
    const info = {
      inStoreId: `material-receipt-${index}`,
      inStoreNo: documentNumber('WG', dateInDays(-5 * index), 118 - 4 * index),
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      deptId: applicant.dept.deptId,
      deptName: applicant.dept.deptName,
      deviceName: joinList(lines.map((line) => line.materialName)),
      applUserName: applicant.signature,
      vendorName: fleet.providers[2].servicerName,
      supplyPlace: bilingual('上海港外高桥港区', 'Waigaoqiao, Shanghai'),
      supplyDate: state.statusFlag === '60' ? '' : dateInDays(-5 * index),
      submitFlag: index % 2 ? '0' : '1',
      acceptUser: isDone ? applicant.staffName : '',
      acceptRemark: '',
      remark: '',
      appendixId: isDone ? fleet.files.addSamples(bilingual('签收单.pdf', 'Signed receipt.pdf')) : '',
      workFlowId: '',
      ...stateOf(state),
    }
    if (isDone)
      fleet.histories.addOperation(info.inStoreId, applicant, '入库', 'Received', {
        result: '1',
        hoursAgo: 120 * index,
      })
    return { info, details: byType(lines) }
  })
  const infos = receipts.map(({ info }) => info)
  endpoints.get('/supplyMaterielInStoreInfo/query/selectPage', (query) =>
    pageOf(infos, query, {
      vesselId: equals('vesselId'),
      deptId: equals('deptId'),
      queryStatus: equals('statusName'),
      bDate: notBefore('supplyDate'),
      eDate: notAfter('supplyDate'),
    }),
  )
  endpoints.get(
    '/supplyMaterielInStoreInfo/query/selectDetail',
    ({ inStoreId }) => receipts[infos.indexOf(byId(infos, inStoreId, 'inStoreId'))],
  )
}
