import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments, type SampleContext } from '../../documents.ts'
import type { Fleet } from '../../fleet/index.ts'
import { type State, state } from '../../states.ts'
import { bilingual, joinList } from '../../words.ts'
import { supplyStates } from './lookups.ts'

const catalogue = [
  {
    typeCode: 'chart',
    typeName: bilingual('海图', 'Charts'),
    publications: [
      {
        mcName: bilingual('长江口及附近', 'Approaches to Changjiang Kou'),
        mcNumber: '13112',
        mapDescription: '1:150000',
        measurementUnit: bilingual('张', 'sheet'),
        publishVersion: '2022',
        newVersion: '2026',
        storeQuantity: 1,
        reason: bilingual('新版已出，旧版停止改正', 'Replaced by a new edition, no longer corrected'),
      },
      {
        mcName: bilingual(
          '舟山群岛及附近（含佛渡水道、条帚门和虾峙门航道）',
          'Zhoushan Qundao with the channels south of it',
        ),
        mcNumber: '13300',
        mapDescription: '',
        measurementUnit: bilingual('张', 'sheet'),
        publishVersion: '',
        newVersion: '2025',
        storeQuantity: 0,
        reason: '',
      },
    ],
  },
  {
    typeCode: 'book',
    typeName: bilingual('航海图书', 'Nautical books'),
    publications: [
      {
        mcName: bilingual('航海天文历', 'Nautical almanac'),
        mcNumber: 'A701',
        mapDescription: '',
        measurementUnit: bilingual('册', 'copy'),
        publishVersion: '2026',
        newVersion: '2027',
        storeQuantity: 1,
        reason: bilingual('年度更新', 'Yearly edition'),
      },
    ],
  },
]
const subject = {
  subjectId: '6402,640202',
  subjectName: bilingual('营运费用/航海资料费', 'Operation/Charts and publications'),
}

/** The states of deliveries to the ships. */
const receivingStates = [
  state('60', '待入库', 'To be received'),
  state('63', '部分入库', 'Partly received'),
  state('67', '全部入库', 'Fully received'),
  state('61', '强制关闭', 'Closed by force'),
]

/** A ship's application. The first approver sets the cost subject and the quantities. */
function newApplication({ files }: Fleet, { index, applicant, date }: SampleContext) {
  const isSettled = index === 1 || index > 4
  const costSubject = isSettled ? subject : { subjectId: '', subjectName: '' }
  const groups = index % 3 === 2 ? catalogue.slice(1) : catalogue
  return {
    applNo: documentNumber('HT', date, 96 - 4 * index),
    title:
      index % 3 === 2
        ? bilingual('年度图书更新', 'Yearly editions of books')
        : bilingual('新版海图及航路指南', 'New charts and sailing directions'),
    deptId: applicant.dept.deptId,
    deptNo: applicant.dept.deptName,
    applUserName: applicant.signature,
    applOperateDate: date,
    applContent: joinList(groups.map((group) => group.typeName)),
    applTypeId: index % 3 === 1 ? 2 : 1,
    demandDate: index % 4 === 3 ? '' : dateInDays(14 - index),
    demandPlace: bilingual('舟山老塘山港区', 'Laotangshan, Zhoushan'),
    remark: index
      ? ''
      : bilingual(
          '下航次挂靠新港口，请在开航前送船。',
          'The next voyage calls at a new port: needed before sailing.',
        ),
    appendixId: index ? '' : files.addSamples(bilingual('海图清单.xls', 'List of charts.xls')),
    ...costSubject,
    details: groups.map(({ publications: publicationsOfType, ...group }) => ({
      ...group,
      details: publicationsOfType.map((publication, publicationIndex) => ({
        ...publication,
        ...costSubject,
        id: `${index}-${group.typeCode}-${publicationIndex}`,
        applVersion: publication.newVersion,
        applQuantity: publicationIndex + 1,
        verifyQuantity: isSettled ? publicationIndex + 1 : '',
        remark: '',
      })),
    })),
  }
}
type Application = ReturnType<typeof newApplication> & { vesselId: string; vesselName: string }

/** The delivery for an approved application. */
function newSupply(fleet: Fleet, application: Application, index: number, receiving: State) {
  const [isOpen, isDone] = ['60', '67'].map((flag) => receiving.statusFlag === flag)
  return {
    id: `navigation-supply-${index}`,
    shipSupplyNo: application.applNo.replace('HT', 'HG'),
    shipSupplyContent: application.applContent,
    vesselId: application.vesselId,
    vesselName: application.vesselName,
    deptId: application.deptId,
    deptName: application.deptNo,
    applUserName: application.applUserName,
    shipSupplyDate: isOpen ? '' : dateInDays(-6 * index),
    shipSupplyPlace: application.demandPlace,
    accepter: isDone ? fleet.officer(application.vesselId, 'captain').staffName : '',
    supplier: isOpen ? '' : fleet.providers[5].servicerName,
    remark: '',
    appendixArray: isDone ? fleet.files.addSamples(bilingual('签收单.pdf', 'Signed receipt.pdf')) : '',
    ...receiving,
    applyDetailInfos: application.details.map(({ typeName, details }) => ({
      typeName,
      shipSupplyDetails: details.map((line, lineIndex) => {
        const ordered = Number(line.verifyQuantity)
        const supplied = isDone || (!isOpen && !lineIndex) ? ordered : 0
        return {
          id: line.id,
          chartName: line.mcName,
          chartNumber: line.mcNumber,
          measurementUnitValue: line.measurementUnit,
          publishVersion: line.publishVersion,
          newVersion: line.newVersion,
          applVersion: line.applVersion,
          verificationNum: ordered,
          purchaseNum: ordered,
          shipNotSupplyNum: ordered - supplied,
          shipSupplyNum: supplied,
          storageLocation: supplied ? bilingual('驾驶台海图桌', 'Chart table on the bridge') : '',
          description: line.mapDescription,
          remark: line.remark,
        }
      }),
    })),
  }
}

/** Charts and books: the ships' applications, and the deliveries. */
export const publications: Area = (endpoints, fleet) => {
  const applications = newDocuments(fleet, {
    businessCode: 'NAVIGATION-APPLY',
    title: bilingual('航海资料申请', 'Publications requisition'),
    count: 18,
    applicantRole: 'captain',
    idField: 'applId',
    workflowIdField: 'workFlowId',
    createSample: (sample) => newApplication(fleet, sample),
    summary: ({ title }) => title,
    stateFields(documentState, approverIndex) {
      const { status, statusEn } =
        supplyStates[documentState === 'waiting' && approverIndex ? 'underWay' : documentState]
      return {
        statusValue: status,
        statusValueEn: statusEn,
        firstAuditFlag: documentState === 'draft' ? '' : approverIndex ? 2 : 1,
      }
    },
    onApproved: (application) =>
      supplies.unshift(newSupply(fleet, application, supplies.length, receivingStates[0])),
  })
  const supplies = applications.all
    .slice(5)
    .map((application, index) => newSupply(fleet, application, index, receivingStates[index % 4]))

  endpoints.get(
    '/navigationApplyPur/query/getPageBy',
    applications.list('navigationQueryType', {
      statusValue: equals('statusValue'),
      deptId: equals('deptId'),
      applStartDate: notBefore('applOperateDate'),
      applEndDate: notAfter('applOperateDate'),
    }),
  )
  endpoints.get('/navigationApplyPur/query/getOneById', ({ id }, account) => {
    const { details, ...applyInfo } = applications.find(id)
    const applyDetailInfos = details.map((group) => ({
      ...group,
      details: group.details.map((line) => ({ ...line, subjectNameNew: line.subjectName })),
    }))
    return { applyInfo, applyDetailInfos, taskId: fleet.workflow.taskFor(id, account) }
  })
  endpoints.get('/navigationApplyPur/query/getExamineHis', ({ applyId }) =>
    fleet.histories.approvalsOf(applyId),
  )
  endpoints.post('/navigationApplyPur/api/saveEdit', applications.save)

  endpoints.get('/navigationShipSupplyInfo/query/getPageBy', (query) =>
    pageOf(supplies, query, {
      vesselId: equals('vesselId'),
      queryStatusFlag: equals('statusFlag'),
      deptId: equals('deptId'),
      applStartDate: notBefore('shipSupplyDate'),
      applEndDate: notAfter('shipSupplyDate'),
    }),
  )
  endpoints.get('/navigationShipSupplyInfo/query/getOneById', ({ id }) => {
    const { applyDetailInfos, ...applyInfo } = byId(supplies, id)
    return { applyInfo, applyDetailInfos }
  })
}
