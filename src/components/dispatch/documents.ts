import { defineComponent, h } from 'vue'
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
import { documentOf } from '../common/documents/documentOf'
import { useRecord } from '../common/documents/useRecord'
import { type FieldRow, halves, known, sent, yesOrNo } from '../common/rows/fields'
import { supplyOperations } from './operations'
import { tonnes } from './tonnes'

const basic = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'dispatch.title.basicInformation',
  facts,
  files: { label: 'dispatch.shipScheduling.file', ids },
})

const numbers = (one: VoyageContact) => [
  known('dispatch.voyageInstruction.email', one.mail),
  known('dispatch.voyageInstruction.comment', one.remark),
]
const agent = (one: PortAgent): Line => ({
  title: known('dispatch.voyageInstruction.companyName', one.compName),
  rows: [
    known('dispatch.voyageInstruction.address', one.address),
    ...halves(
      known('dispatch.voyageInstruction.contacts', one.contacts),
      known('dispatch.voyageInstruction.position', one.position),
      known('dispatch.voyageInstruction.phone', one.tel),
      known('dispatch.voyageInstruction.mobile', one.mobile),
    ),
    ...numbers(one),
  ],
})
const contact = (one: VoyageContact): Line => ({
  title: known('dispatch.voyageInstruction.contacts', one.contacts),
  rows: [
    ...halves(
      known('dispatch.voyageInstruction.position', one.position),
      known('dispatch.voyageInstruction.phone', one.tel),
    ),
    known('dispatch.voyageInstruction.mobile', one.mobile),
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
          known('dispatch.voyageInstruction.vesselName', info?.vesselName),
          known('dispatch.voyageInstruction.voyNo', info?.voyNo),
          known('dispatch.voyageInstruction.makeUser', info?.makeUser),
          known('dispatch.voyageInstruction.makeDate', info?.makeDate),
          known('dispatch.voyageInstruction.comment', info?.remark),
        ],
        info?.appendixId,
      ),
      {
        title: 'dispatch.title.contractInformation',
        groups: parts.contractVoyageCommandDetails?.length
          ? [
              {
                lines: parts.contractVoyageCommandDetails.map((item) => ({
                  title: known('dispatch.voyageInstruction.projectName', item.projectName),
                  rows: [known('dispatch.voyageInstruction.projectDesc', item.projectExplain)],
                })),
              },
            ]
          : [],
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
        known('dispatch.logbook.shipName', info?.vesselName),
        known('dispatch.logbook.voyageNo', info?.voyNo),
        known('dispatch.logbook.goods', info?.goods),
        tonnes('dispatch.logbook.ladingBill', info?.billOfLad),
        tonnes('dispatch.logbook.profitAndLoss', info?.profitAndLossTon),
        sent('dispatch.logbook.isShifting', info?.ifShifting),
        sent('dispatch.logbook.isPortReform', info?.ifChangePort),
        sent('dispatch.logbook.isUnloading', info?.ifLoadShed),
        sent('dispatch.logbook.isNavigationAround', info?.ifNavigationAround),
        sent('dispatch.logbook.isHangKong', info?.ifHkWaterway),
        known('dispatch.logbook.makePeople', info?.makeUser),
        known('dispatch.logbook.makeDate', info?.makeDate),
        known('dispatch.logbook.berth', info?.mawanBerth),
        known('是否为期租航次', yesOrNo(String(info?.ifPeriodVoy) !== '0')),
        known('business.tenancy.contractNo', info?.contractNo),
        known('business.distanceRentCost.voyageStartTime', info?.voyageStartDate),
        known('business.distanceRentCost.voyageEndTime', info?.voyageEndDate),
        known('dispatch.logbook.comment', info?.remark),
      ],
      info?.appendixId,
    ),
    {
      title: 'dispatch.title.summaryInformation',
      lines: details?.map((event) => ({
        title: known('dispatch.logbook.logName', event.navigationDynamics),
        rows: [
          known('dispatch.logbook.portType', event.portType),
          known('dispatch.logbook.portName', event.portName),
          known('dispatch.logbook.dynamicDescription', event.dynamicDescription),
          known('dispatch.logbook.time', event.time),
          known('dispatch.logbook.comment', event.situationDescription),
        ],
      })),
    },
  ],
})

const long = (label: string, text?: string | null): FieldRow => ({ ...known(label, text), below: true })

export const MinutedDetail = documentOf({
  title: 'dispatch.title.minutedDetail',
  ask: (id) => dispatchMeetingRecordInfo.getMeetingRecordInfoById({ meetingId: id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets: ({ info, meetingContentDetail, meetingParticipatDetail }) => [
    basic(
      [
        sent('dispatch.minuted.theme', info?.meetingTheme),
        sent('dispatch.minuted.meetingPlace', info?.meetingPlace),
        sent('dispatch.minuted.host', info?.hostUser),
        sent('dispatch.minuted.recorder', info?.noteUser),
        sent('dispatch.minuted.recordDate', info?.recordDate),
        sent('dispatch.minuted.comment', info?.remark),
      ],
      info?.appendixId,
    ),
    {
      title: 'dispatch.title.meetingContent',
      lines: meetingContentDetail?.map((matter) => ({
        title: known('dispatch.minuted.reportDept', matter.reportDepartment),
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
        title: known('dispatch.minuted.meetingDept', one.participatDepartment),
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
const value = (entry: ReportColumnEntry, below: boolean): FieldRow => ({
  label: byLanguage(entry.columnName, entry.columnNameEn) ?? '',
  value: entry.columnValue,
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
              known('dispatch.dynamic.shipName', info?.vesselName),
              known('dispatch.dynamic.reportType', byLanguage(info?.billName, info?.billNameEn)),
              known('dispatch.dynamic.makePeople', info?.reportUser),
              known('dispatch.dynamic.makeDate', info?.reportDate),
              known('dispatch.dynamic.voyageNo', info?.voyageNo),
              known('dispatch.dynamic.shipStatus', byLanguage(info?.vesselStatus, info?.vesselStatusEn)),
              known('dispatch.dynamic.timeZone', info?.timeZong),
              known('dispatch.dynamic.comment', info?.remark),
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
  operations: supplyOperations,
  sheets: ({ applyInfo, applyDetailInfos }) => [
    basic(
      [
        known('oil.oilApply.ship', applyInfo?.vesselName),
        known('bj.apply.deptName', applyInfo?.deptName),
        known('oil.oilApply.applicant', applyInfo?.applUserName),
        known('bj.ship.supplyDate', applyInfo?.shipSupplyDate),
        known('bj.ship.supplyPlace', applyInfo?.shipSupplyPlace),
        known('bj.ship.acceptUser', applyInfo?.accepter),
        known('bj.ship.vendorName', applyInfo?.supplier),
        known('oil.common.remarks', applyInfo?.remark),
      ],
      applyInfo?.appendixArray,
    ),
    {
      title: 'bj.ship.shipDetail',
      groups: applyDetailInfos?.map((group) => ({
        head: [known('bj.deviceSort.contractContent', group.typeName)],
        lines: group.shipSupplyDetails?.map((line) => ({
          title: known('', line.chartName),
          rows: [
            ...halves(
              known('cg.cgchartdetail.mcNumber', line.chartNumber),
              known('common.unitPrice', line.measurementUnitValue),
              known('cg.cgchartdetail.publishVersion', line.publishVersion),
              known('navigation.shipSupply.newestVersion', line.newVersion),
              known('navigation.shipSupply.applVersion', line.applVersion),
              known('navigation.shipSupply.checkQuantity', line.verificationNum),
              known('navigation.shipSupply.purchaseQuantity', line.purchaseNum),
              known('navigation.shipSupply.notInStoreQuantity', line.shipNotSupplyNum),
              known('navigation.shipSupply.inStoreQuantity', line.shipSupplyNum),
              known('navigation.shipSupply.storagePlace', line.storageLocation),
            ),
            known('navigation.shipSupply.mapDescription', line.description),
            known('bj.addApplyDetailTable.remark', line.remark),
          ],
        })),
      })),
    },
  ],
})
