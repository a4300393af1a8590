import { defineComponent, h } from 'vue'
import { billOperateHis } from '../../api/approval'
import {
  dispatchDynamicReportInfo,
  dispatchLogAbstractInfo,
  dispatchMeetingRecordInfo,
  dispatchVoyageCommandInfo,
  navigationShipSupplyInfo,
  type PortAgent,
  type ReportColumnEntry,
  type VoyageContact,
} from '../../api/dispatch'
import { byLanguage } from '../../i18n'
import DocumentPage, { type Line, type Sheet } from '../common/documents/DocumentPage.vue'
import { defineDocument, singleGroup } from '../common/documents/defineDocument'
import { useRecord } from '../common/documents/useRecord'
import { withoutStepResults } from '../common/documents/withoutStepResults'
import { type FieldRow, fieldRow, halfRows, yesOrNo } from '../common/rows/fields'
import { tonnesRow } from './tonnes'

const basicSheet = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'dispatch.title.basicInformation',
  facts,
  files: { label: 'dispatch.shipScheduling.file', ids },
})

const mailAndRemark = (contact: VoyageContact) => [
  fieldRow('dispatch.voyageInstruction.email', contact.mail),
  fieldRow('dispatch.voyageInstruction.comment', contact.remark),
]
const agentLine = (contact: PortAgent): Line => ({
  title: fieldRow('dispatch.voyageInstruction.companyName', contact.compName),
  rows: [
    fieldRow('dispatch.voyageInstruction.address', contact.address),
    ...halfRows(
      fieldRow('dispatch.voyageInstruction.contacts', contact.contacts),
      fieldRow('dispatch.voyageInstruction.position', contact.position),
      fieldRow('dispatch.voyageInstruction.phone', contact.tel),
      fieldRow('dispatch.voyageInstruction.mobile', contact.mobile),
    ),
    ...mailAndRemark(contact),
  ],
})
const contactLine = (contact: VoyageContact): Line => ({
  title: fieldRow('dispatch.voyageInstruction.contacts', contact.contacts),
  rows: [
    ...halfRows(
      fieldRow('dispatch.voyageInstruction.position', contact.position),
      fieldRow('dispatch.voyageInstruction.phone', contact.tel),
    ),
    fieldRow('dispatch.voyageInstruction.mobile', contact.mobile),
    ...mailAndRemark(contact),
  ],
})

export const VoyageInstructionDetail = defineDocument({
  title: 'dispatch.title.voyageInstructionDetail',
  load: (id) => dispatchVoyageCommandInfo.getVoyageCommandInfoById({ voyCommandId: id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets({ info, ...parts }) {
    const agents = parts.agentVoyageCommandDetails ?? []
    const isLoadingPort = (agent: PortAgent) => String(agent.loadingUnloadingFlag) === '1'
    const matters = parts.matterVoyageCommandDetails ?? []
    return [
      basicSheet(
        [
          fieldRow('dispatch.voyageInstruction.vesselName', info?.vesselName),
          fieldRow('dispatch.voyageInstruction.voyNo', info?.voyNo),
          fieldRow('dispatch.voyageInstruction.makeUser', info?.makeUser),
          fieldRow('dispatch.voyageInstruction.makeDate', info?.makeDate),
          fieldRow('dispatch.voyageInstruction.comment', info?.remark),
        ],
        info?.appendixId,
      ),
      {
        title: 'dispatch.title.contractInformation',
        groups: singleGroup(
          parts.contractVoyageCommandDetails?.map((item) => ({
            title: fieldRow('dispatch.voyageInstruction.projectName', item.projectName),
            rows: [fieldRow('dispatch.voyageInstruction.projectDesc', item.projectExplain)],
          })),
        ),
      },
      { title: 'dispatch.title.loadingPortInfo', lines: agents.filter(isLoadingPort).map(agentLine) },
      {
        title: 'dispatch.title.unloadingPortInfo',
        lines: agents.filter((agent) => !isLoadingPort(agent)).map(agentLine),
      },
      { title: 'dispatch.title.contractInfo', lines: parts.contactsVoyageCommandDetails?.map(contactLine) },
      {
        title: 'dispatch.title.attention',
        ...(matters.length && { text: matters.map((matter) => matter.projectExplain ?? '').join('\n\n') }),
      },
    ]
  },
})

export const LogbookDetail = defineDocument({
  title: 'dispatch.title.logbookDetail',
  load: (id) => dispatchLogAbstractInfo.getLogAbstractInfoById({ logAbstractId: id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets: ({ info, details }) => [
    basicSheet(
      [
        fieldRow('dispatch.logbook.shipName', info?.vesselName),
        fieldRow('dispatch.logbook.voyageNo', info?.voyNo),
        fieldRow('dispatch.logbook.goods', info?.goods),
        tonnesRow('dispatch.logbook.ladingBill', info?.billOfLad),
        tonnesRow('dispatch.logbook.profitAndLoss', info?.profitAndLossTon),
        fieldRow('dispatch.logbook.isShifting', info?.ifShifting, { ifMissing: '' }),
        fieldRow('dispatch.logbook.isPortReform', info?.ifChangePort, { ifMissing: '' }),
        fieldRow('dispatch.logbook.isUnloading', info?.ifLoadShed, { ifMissing: '' }),
        fieldRow('dispatch.logbook.isNavigationAround', info?.ifNavigationAround, { ifMissing: '' }),
        fieldRow('dispatch.logbook.isHangKong', info?.ifHkWaterway, { ifMissing: '' }),
        fieldRow('dispatch.logbook.makePeople', info?.makeUser),
        fieldRow('dispatch.logbook.makeDate', info?.makeDate),
        fieldRow('dispatch.logbook.berth', info?.mawanBerth),
        fieldRow('是否为期租航次', yesOrNo(String(info?.ifPeriodVoy) !== '0')),
        fieldRow('business.tenancy.contractNo', info?.contractNo),
        fieldRow('business.distanceRentCost.voyageStartTime', info?.voyageStartDate),
        fieldRow('business.distanceRentCost.voyageEndTime', info?.voyageEndDate),
        fieldRow('dispatch.logbook.comment', info?.remark),
      ],
      info?.appendixId,
    ),
    {
      title: 'dispatch.title.summaryInformation',
      lines: details?.map((event) => ({
        title: fieldRow('dispatch.logbook.logName', event.navigationDynamics),
        rows: [
          fieldRow('dispatch.logbook.portType', event.portType),
          fieldRow('dispatch.logbook.portName', event.portName),
          fieldRow('dispatch.logbook.dynamicDescription', event.dynamicDescription),
          fieldRow('dispatch.logbook.time', event.time),
          fieldRow('dispatch.logbook.comment', event.situationDescription),
        ],
      })),
    },
  ],
})

const fullWidthRow = (label: string, text?: string | null): FieldRow =>
  fieldRow(label, text, { fullWidth: true })

export const MinutedDetail = defineDocument({
  title: 'dispatch.title.minutedDetail',
  load: (id) => dispatchMeetingRecordInfo.getMeetingRecordInfoById({ meetingId: id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets: ({ info, meetingContentDetail, meetingParticipatDetail }) => [
    basicSheet(
      [
        fieldRow('dispatch.minuted.theme', info?.meetingTheme, { ifMissing: '' }),
        fieldRow('dispatch.minuted.meetingPlace', info?.meetingPlace, { ifMissing: '' }),
        fieldRow('dispatch.minuted.host', info?.hostUser, { ifMissing: '' }),
        fieldRow('dispatch.minuted.recorder', info?.noteUser, { ifMissing: '' }),
        fieldRow('dispatch.minuted.recordDate', info?.recordDate, { ifMissing: '' }),
        fieldRow('dispatch.minuted.comment', info?.remark, { ifMissing: '' }),
      ],
      info?.appendixId,
    ),
    {
      title: 'dispatch.title.meetingContent',
      lines: meetingContentDetail?.map((matter) => ({
        title: fieldRow('dispatch.minuted.reportDept', matter.reportDepartment),
        rows: [
          fullWidthRow('dispatch.minuted.reportEvents', matter.reportMatters),
          fullWidthRow('dispatch.minuted.reportRequirement', matter.leaderWorkArrange),
          fullWidthRow('dispatch.minuted.comment', matter.remark),
        ],
      })),
    },
    {
      title: 'dispatch.title.meetingPeople',
      lines: meetingParticipatDetail?.map((participant) => ({
        title: fieldRow('dispatch.minuted.meetingDept', participant.participatDepartment),
        rows: [
          fullWidthRow('dispatch.minuted.meetingPeople', participant.participatUser),
          fullWidthRow('dispatch.minuted.comment', participant.remark),
        ],
      })),
    },
  ],
})

const voyageReport = ['dispatch.title.shipInfo', 'dispatch.title.oilAndWater']
const incident = ['dispatch.title.shipInfo', 'dispatch.title.exceptionalInfo']
/** The titles of the value tabs of a report, by the Chinese name of its type. Other types have none. */
const valueTabs: Record<string, string[]> = {
  离港报: voyageReport,
  中午报: voyageReport,
  抵锚地报: voyageReport,
  锚泊安全日报: voyageReport,
  靠泊报: voyageReport,
  在港作业日报: voyageReport,
  重点航区航行报: ['dispatch.title.shipInfo'],
  加油报: ['dispatch.title.oilInfo', 'dispatch.title.addInformation'],
  特殊情况报: incident,
  交船报: incident,
  还船报: incident,
}
const valueRow = (entry: ReportColumnEntry, fullWidth: boolean): FieldRow =>
  fieldRow(byLanguage(entry.columnName, entry.columnNameEn) ?? '', entry.columnValue, {
    unit: entry.dwTitle,
    fullWidth,
  })

/** `billName` is the type of the report. It comes from the list, so that the tabs are known before the report loads. */
export const DynamicDetail = defineComponent({
  requiredArgs: ['id'],
  props: { id: { type: String, required: true }, billName: { type: String, default: '' } },
  setup({ id, billName }) {
    const record = useRecord(() => dispatchDynamicReportInfo.getDynamicReportInfoById({ reportId: id }), {
      keysOf: ({ info }) => ({ id: info?.id }),
    })
    return () => {
      const { info, details } = record.data ?? {}
      return h(DocumentPage, {
        title: 'dispatch.title.dynamicDetail',
        record,
        sheets: [
          basicSheet(
            [
              fieldRow('dispatch.dynamic.shipName', info?.vesselName),
              fieldRow('dispatch.dynamic.reportType', byLanguage(info?.billName, info?.billNameEn)),
              fieldRow('dispatch.dynamic.makePeople', info?.reportUser),
              fieldRow('dispatch.dynamic.makeDate', info?.reportDate),
              fieldRow('dispatch.dynamic.voyageNo', info?.voyageNo),
              fieldRow('dispatch.dynamic.shipStatus', byLanguage(info?.vesselStatus, info?.vesselStatusEn)),
              fieldRow('dispatch.dynamic.timeZone', info?.timeZong),
              fieldRow('dispatch.dynamic.comment', info?.remark),
            ],
            info?.appendixId,
          ),
          ...(valueTabs[billName] ?? []).map((title, index) => ({
            title,
            // The descriptions of an incident are long.
            facts: details?.[index]?.details?.map((entry) => valueRow(entry, title === incident[1])) ?? [],
          })),
        ],
      })
    }
  },
})

export const NavigationInStoreDetail = defineDocument({
  title: 'route.navigationSupplyDetail',
  load: (id) => navigationShipSupplyInfo.getOneById({ id }),
  keys: ({ applyInfo }) => ({ id: applyInfo?.id }),
  loadOperations: (id) => withoutStepResults(billOperateHis.commonBillOperateHis({ id })),
  sheets: ({ applyInfo, applyDetailInfos }) => [
    basicSheet(
      [
        fieldRow('oil.oilApply.ship', applyInfo?.vesselName),
        fieldRow('bj.apply.deptName', applyInfo?.deptName),
        fieldRow('oil.oilApply.applicant', applyInfo?.applUserName),
        fieldRow('bj.ship.supplyDate', applyInfo?.shipSupplyDate),
        fieldRow('bj.ship.supplyPlace', applyInfo?.shipSupplyPlace),
        fieldRow('bj.ship.acceptUser', applyInfo?.accepter),
        fieldRow('bj.ship.vendorName', applyInfo?.supplier),
        fieldRow('oil.common.remarks', applyInfo?.remark),
      ],
      applyInfo?.appendixArray,
    ),
    {
      title: 'bj.ship.shipDetail',
      groups: applyDetailInfos?.map((group) => ({
        head: [fieldRow('bj.deviceSort.contractContent', group.typeName)],
        lines: group.shipSupplyDetails?.map((line) => ({
          title: fieldRow('', line.chartName),
          rows: [
            ...halfRows(
              fieldRow('cg.cgchartdetail.mcNumber', line.chartNumber),
              fieldRow('common.unitPrice', line.measurementUnitValue),
              fieldRow('cg.cgchartdetail.publishVersion', line.publishVersion),
              fieldRow('navigation.shipSupply.newestVersion', line.newVersion),
              fieldRow('navigation.shipSupply.applVersion', line.applVersion),
              fieldRow('navigation.shipSupply.checkQuantity', line.verificationNum, { ifZero: '--' }),
              fieldRow('navigation.shipSupply.purchaseQuantity', line.purchaseNum, { ifZero: '--' }),
              fieldRow('navigation.shipSupply.notInStoreQuantity', line.shipNotSupplyNum, { ifZero: '--' }),
              fieldRow('navigation.shipSupply.inStoreQuantity', line.shipSupplyNum, { ifZero: '--' }),
              fieldRow('navigation.shipSupply.storagePlace', line.storageLocation),
            ),
            fieldRow('navigation.shipSupply.mapDescription', line.description),
            fieldRow('bj.addApplyDetailTable.remark', line.remark),
          ],
        })),
      })),
    },
  ],
})
