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
import { documentOf, ungrouped } from '../common/documents/documentOf'
import { useRecord } from '../common/documents/useRecord'
import { withoutResults } from '../common/documents/withoutResults'
import { type FieldRow, fact, halves, yesOrNo } from '../common/rows/fields'
import { tonnes } from './tonnes'

const basic = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'dispatch.title.basicInformation',
  facts,
  files: { label: 'dispatch.shipScheduling.file', ids },
})

const numbers = (one: VoyageContact) => [
  fact('dispatch.voyageInstruction.email', one.mail),
  fact('dispatch.voyageInstruction.comment', one.remark),
]
const agent = (one: PortAgent): Line => ({
  title: fact('dispatch.voyageInstruction.companyName', one.compName),
  rows: [
    fact('dispatch.voyageInstruction.address', one.address),
    ...halves(
      fact('dispatch.voyageInstruction.contacts', one.contacts),
      fact('dispatch.voyageInstruction.position', one.position),
      fact('dispatch.voyageInstruction.phone', one.tel),
      fact('dispatch.voyageInstruction.mobile', one.mobile),
    ),
    ...numbers(one),
  ],
})
const contact = (one: VoyageContact): Line => ({
  title: fact('dispatch.voyageInstruction.contacts', one.contacts),
  rows: [
    ...halves(
      fact('dispatch.voyageInstruction.position', one.position),
      fact('dispatch.voyageInstruction.phone', one.tel),
    ),
    fact('dispatch.voyageInstruction.mobile', one.mobile),
    ...numbers(one),
  ],
})

export const VoyageInstructionDetail = documentOf({
  title: 'dispatch.title.voyageInstructionDetail',
  ask: (id) => dispatchVoyageCommandInfo.getVoyageCommandInfoById({ voyCommandId: id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets({ info, ...parts }) {
    const agents = parts.agentVoyageCommandDetails ?? []
    const isLoading = (one: PortAgent) => String(one.loadingUnloadingFlag) === '1'
    const matters = parts.matterVoyageCommandDetails ?? []
    return [
      basic(
        [
          fact('dispatch.voyageInstruction.vesselName', info?.vesselName),
          fact('dispatch.voyageInstruction.voyNo', info?.voyNo),
          fact('dispatch.voyageInstruction.makeUser', info?.makeUser),
          fact('dispatch.voyageInstruction.makeDate', info?.makeDate),
          fact('dispatch.voyageInstruction.comment', info?.remark),
        ],
        info?.appendixId,
      ),
      {
        title: 'dispatch.title.contractInformation',
        groups: ungrouped(
          parts.contractVoyageCommandDetails?.map((item) => ({
            title: fact('dispatch.voyageInstruction.projectName', item.projectName),
            rows: [fact('dispatch.voyageInstruction.projectDesc', item.projectExplain)],
          })),
        ),
      },
      { title: 'dispatch.title.loadingPortInfo', lines: agents.filter(isLoading).map(agent) },
      {
        title: 'dispatch.title.unloadingPortInfo',
        lines: agents.filter((one) => !isLoading(one)).map(agent),
      },
      { title: 'dispatch.title.contractInfo', lines: parts.contactsVoyageCommandDetails?.map(contact) },
      {
        title: 'dispatch.title.attention',
        ...(matters.length && { text: matters.map((matter) => matter.projectExplain ?? '').join('\n\n') }),
      },
    ]
  },
})

export const LogbookDetail = documentOf({
  title: 'dispatch.title.logbookDetail',
  ask: (id) => dispatchLogAbstractInfo.getLogAbstractInfoById({ logAbstractId: id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets: ({ info, details }) => [
    basic(
      [
        fact('dispatch.logbook.shipName', info?.vesselName),
        fact('dispatch.logbook.voyageNo', info?.voyNo),
        fact('dispatch.logbook.goods', info?.goods),
        tonnes('dispatch.logbook.ladingBill', info?.billOfLad),
        tonnes('dispatch.logbook.profitAndLoss', info?.profitAndLossTon),
        fact('dispatch.logbook.isShifting', info?.ifShifting, { none: '' }),
        fact('dispatch.logbook.isPortReform', info?.ifChangePort, { none: '' }),
        fact('dispatch.logbook.isUnloading', info?.ifLoadShed, { none: '' }),
        fact('dispatch.logbook.isNavigationAround', info?.ifNavigationAround, { none: '' }),
        fact('dispatch.logbook.isHangKong', info?.ifHkWaterway, { none: '' }),
        fact('dispatch.logbook.makePeople', info?.makeUser),
        fact('dispatch.logbook.makeDate', info?.makeDate),
        fact('dispatch.logbook.berth', info?.mawanBerth),
        fact('是否为期租航次', yesOrNo(String(info?.ifPeriodVoy) !== '0')),
        fact('business.tenancy.contractNo', info?.contractNo),
        fact('business.distanceRentCost.voyageStartTime', info?.voyageStartDate),
        fact('business.distanceRentCost.voyageEndTime', info?.voyageEndDate),
        fact('dispatch.logbook.comment', info?.remark),
      ],
      info?.appendixId,
    ),
    {
      title: 'dispatch.title.summaryInformation',
      lines: details?.map((event) => ({
        title: fact('dispatch.logbook.logName', event.navigationDynamics),
        rows: [
          fact('dispatch.logbook.portType', event.portType),
          fact('dispatch.logbook.portName', event.portName),
          fact('dispatch.logbook.dynamicDescription', event.dynamicDescription),
          fact('dispatch.logbook.time', event.time),
          fact('dispatch.logbook.comment', event.situationDescription),
        ],
      })),
    },
  ],
})

const long = (label: string, text?: string | null): FieldRow => fact(label, text, { below: true })

export const MinutedDetail = documentOf({
  title: 'dispatch.title.minutedDetail',
  ask: (id) => dispatchMeetingRecordInfo.getMeetingRecordInfoById({ meetingId: id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets: ({ info, meetingContentDetail, meetingParticipatDetail }) => [
    basic(
      [
        fact('dispatch.minuted.theme', info?.meetingTheme, { none: '' }),
        fact('dispatch.minuted.meetingPlace', info?.meetingPlace, { none: '' }),
        fact('dispatch.minuted.host', info?.hostUser, { none: '' }),
        fact('dispatch.minuted.recorder', info?.noteUser, { none: '' }),
        fact('dispatch.minuted.recordDate', info?.recordDate, { none: '' }),
        fact('dispatch.minuted.comment', info?.remark, { none: '' }),
      ],
      info?.appendixId,
    ),
    {
      title: 'dispatch.title.meetingContent',
      lines: meetingContentDetail?.map((matter) => ({
        title: fact('dispatch.minuted.reportDept', matter.reportDepartment),
        rows: [
          long('dispatch.minuted.reportEvents', matter.reportMatters),
          long('dispatch.minuted.reportRequirement', matter.leaderWorkArrange),
          long('dispatch.minuted.comment', matter.remark),
        ],
      })),
    },
    {
      title: 'dispatch.title.meetingPeople',
      lines: meetingParticipatDetail?.map((one) => ({
        title: fact('dispatch.minuted.meetingDept', one.participatDepartment),
        rows: [
          long('dispatch.minuted.meetingPeople', one.participatUser),
          long('dispatch.minuted.comment', one.remark),
        ],
      })),
    },
  ],
})

/** What the two groups of values in a report are about, by the Chinese name of its kind. Others have none. */
const voyageReport = ['dispatch.title.shipInfo', 'dispatch.title.oilAndWater']
const incident = ['dispatch.title.shipInfo', 'dispatch.title.exceptionalInfo']
const valuesIn: Record<string, string[]> = {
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
const value = (entry: ReportColumnEntry, below: boolean): FieldRow =>
  fact(byLanguage(entry.columnName, entry.columnNameEn) ?? '', entry.columnValue, {
    unit: entry.dwTitle,
    below,
  })

/** Its tabs are known before it has come: the list tells of what kind it is. */
export const DynamicDetail = defineComponent({
  needs: ['id'],
  props: { id: { type: String, required: true }, billName: { type: String, default: '' } },
  setup({ id, billName }) {
    const record = useRecord(
      () => dispatchDynamicReportInfo.getDynamicReportInfoById({ reportId: id }),
      ({ info }) => ({ id: info?.id }),
    )
    return () => {
      const { info, details } = record.data ?? {}
      return h(DocumentPage, {
        title: 'dispatch.title.dynamicDetail',
        record,
        sheets: [
          basic(
            [
              fact('dispatch.dynamic.shipName', info?.vesselName),
              fact('dispatch.dynamic.reportType', byLanguage(info?.billName, info?.billNameEn)),
              fact('dispatch.dynamic.makePeople', info?.reportUser),
              fact('dispatch.dynamic.makeDate', info?.reportDate),
              fact('dispatch.dynamic.voyageNo', info?.voyageNo),
              fact('dispatch.dynamic.shipStatus', byLanguage(info?.vesselStatus, info?.vesselStatusEn)),
              fact('dispatch.dynamic.timeZone', info?.timeZong),
              fact('dispatch.dynamic.comment', info?.remark),
            ],
            info?.appendixId,
          ),
          ...(valuesIn[billName] ?? []).map((title, place) => ({
            title,
            // What happened, and why, takes some words.
            facts: details?.[place]?.details?.map((entry) => value(entry, title === incident[1])) ?? [],
          })),
        ],
      })
    }
  },
})

export const NavigationInStoreDetail = documentOf({
  title: 'route.navigationSupplyDetail',
  ask: (id) => navigationShipSupplyInfo.getOneById({ id }),
  keys: ({ applyInfo }) => ({ id: applyInfo?.id }),
  operations: (id) => withoutResults(billOperateHis.commonBillOperateHis({ id })),
  sheets: ({ applyInfo, applyDetailInfos }) => [
    basic(
      [
        fact('oil.oilApply.ship', applyInfo?.vesselName),
        fact('bj.apply.deptName', applyInfo?.deptName),
        fact('oil.oilApply.applicant', applyInfo?.applUserName),
        fact('bj.ship.supplyDate', applyInfo?.shipSupplyDate),
        fact('bj.ship.supplyPlace', applyInfo?.shipSupplyPlace),
        fact('bj.ship.acceptUser', applyInfo?.accepter),
        fact('bj.ship.vendorName', applyInfo?.supplier),
        fact('oil.common.remarks', applyInfo?.remark),
      ],
      applyInfo?.appendixArray,
    ),
    {
      title: 'bj.ship.shipDetail',
      groups: applyDetailInfos?.map((group) => ({
        head: [fact('bj.deviceSort.contractContent', group.typeName)],
        lines: group.shipSupplyDetails?.map((line) => ({
          title: fact('', line.chartName),
          rows: [
            ...halves(
              fact('cg.cgchartdetail.mcNumber', line.chartNumber),
              fact('common.unitPrice', line.measurementUnitValue),
              fact('cg.cgchartdetail.publishVersion', line.publishVersion),
              fact('navigation.shipSupply.newestVersion', line.newVersion),
              fact('navigation.shipSupply.applVersion', line.applVersion),
              fact('navigation.shipSupply.checkQuantity', line.verificationNum, { zero: '--' }),
              fact('navigation.shipSupply.purchaseQuantity', line.purchaseNum, { zero: '--' }),
              fact('navigation.shipSupply.notInStoreQuantity', line.shipNotSupplyNum, { zero: '--' }),
              fact('navigation.shipSupply.inStoreQuantity', line.shipSupplyNum, { zero: '--' }),
              fact('navigation.shipSupply.storagePlace', line.storageLocation),
            ),
            fact('navigation.shipSupply.mapDescription', line.description),
            fact('bj.addApplyDetailTable.remark', line.remark),
          ],
        })),
      })),
    },
  ],
})
