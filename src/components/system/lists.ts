import { defineComponent, h } from 'vue'
import { crewSeafarerInfo } from '../../api/account'
import {
  crewSelfInspectionInfo,
  dictionary,
  type FollowTheTapeRecord,
  ismFollowTheTape,
  type SelfInspectionRecord,
} from '../../api/system'
import { ownCompany } from '../../app/account'
import { getFleetOptions } from '../../app/options'
import { permissionIf } from '../../app/permission'
import { open } from '../../app/visits'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'
import { all, choices, filledBy, option } from '../../utils/entries'
import { countCommaSeparated } from '../../utils/files'
import type { ListEntry } from '../common/lists/listOf'
import TableList from '../common/lists/TableList.vue'
import { fact, halves, stateRow } from '../common/rows/fields'
import { inspectionKinds, screenOf } from './inspectionKinds'
import PanelQuarter from './PanelQuarter.vue'
import { periodText } from './periods'

/** A list to which those who have the right add records. It starts anew after each visit to one. */
const growing = <Row>(
  entry: ListEntry<Row>,
  add: { right: string; opens: RouteName },
  panel?: typeof PanelQuarter,
) =>
  defineComponent({
    render: () =>
      h(
        TableList<Row, undefined>,
        { entry: { end: 'crewManage.message.finishedText', ...entry } },
        {
          ...(permissionIf(add.right) && {
            right: () => h('span', { onClick: () => open(add.opens) }, t('button.add')),
          }),
          ...(panel && { panel: (own: InstanceType<typeof PanelQuarter>['$props']) => h(panel, own) }),
        },
      ),
  })

const inspectionQuery = () => ({
  ...ownCompany(),
  checkObjectId: '',
  inspectionKey: '',
  searchType: '2',
  searchStartDate: '',
  searchEndDate: '',
  searchKeyword: '',
})
const handling = () => choices({ 'wb.common.allstatus': '2', 'wb.report.pending': '1' })
const state = (row: SelfInspectionRecord) => stateRow('crewManage.common.status', row)
const inspected = (row: SelfInspectionRecord) =>
  fact('systemModular.systemSecurity.inspectionItems', row.inspectionItems)
const made = (row: SelfInspectionRecord) => fact('systemModular.systemSecurity.orderDate', row.makeDate)

export const beOnDutySecurityList = growing<SelfInspectionRecord>(
  {
    title: 'systemModular.systemSecurity.onDutySelfInspection',
    ask: crewSelfInspectionInfo.getListByCondition,
    query: inspectionQuery,
    filters: () => ({
      searchType: handling(),
      checkObjectId: filledBy(
        () => crewSelfInspectionInfo.getDeptInfo(),
        (row) => (row.checkObjectId ? option(row.checkObject, row.checkObjectId) : undefined),
        all('systemModular.systemSecurity.inspectionObjectAll'),
      ),
    }),
    panel: () => ({
      picks: [
        {
          title: 'systemModular.systemSecurity.inspectionFrequency',
          field: 'inspectionKey',
          options: filledBy(
            () => dictionary.items({ categoryCode: 'COMMON_TIME_TX' }),
            (row) => option(row.dictionaryItemName, row.dictionaryItemId),
          ),
        },
      ],
      ranges: [
        {
          title: 'systemModular.systemSecurity.inspectionDate',
          from: 'searchStartDate',
          to: 'searchEndDate',
        },
      ],
    }),
    search: '请输入检查对象、检查时间',
    heading: (row) => row.checkObject,
    rows: (row) => [
      inspected(row),
      ...halves(
        fact('systemModular.systemSecurity.inspectionFrequency', row.inspectionFrequency),
        fact('systemModular.systemSecurity.inspectionDate', periodText(row.inspectionDate)),
      ),
      made(row),
    ],
    state,
    tap: (row) => open(screenOf(inspectionKinds.onDuty, row), { id: row.id }),
  },
  { right: 'selfInspection.add', opens: 'beOnDutySecurityAdd' },
)

export const shipSelfSecurityList = growing<SelfInspectionRecord>(
  {
    title: 'systemModular.systemSecurity.shipSelfInspection',
    ask: crewSelfInspectionInfo.getListByCondition,
    query: () => ({ ...inspectionQuery(), vesselId: '', functionFlag: '2' }),
    filters: () => ({
      searchType: handling(),
      vesselId: getFleetOptions(all('common.allShips')),
    }),
    panel: () => ({
      ranges: [
        { title: 'systemModular.systemSecurity.orderDate', from: 'searchStartDate', to: 'searchEndDate' },
      ],
    }),
    search: '请输入制单人,检查项目,季度',
    heading: (row) => row.vesselName,
    rows: (row) => [
      inspected(row),
      ...halves(
        fact('systemModular.systemSecurity.quarter', periodText(row.inspectionDate)),
        fact('systemModular.systemSecurity.orderPeople', row.makeUser),
      ),
      made(row),
    ],
    state,
    tap: (row) => open(screenOf(inspectionKinds.ship, row), { id: row.id }),
  },
  { right: 'shipInspection.add', opens: 'shipSelfSecurityAdd' },
  PanelQuarter,
)

export const systemPhotoUploadList = growing<FollowTheTapeRecord>(
  {
    title: 'route.systemPhotoUpload',
    ask: ismFollowTheTape.getListByCondition,
    query: () => ({ ...inspectionQuery(), deptId: '' }),
    filters: () => ({
      deptId: filledBy(
        () => crewSeafarerInfo.getSeafarerDept(ownCompany()),
        (row) => (row.deptId ? option(row.deptName, row.deptId) : undefined),
        all('common.drigadeAll'),
      ),
    }),
    panel: () => ({
      ranges: [{ title: 'common.recordingTime', from: 'searchStartDate', to: 'searchEndDate' }],
    }),
    search: '请输入记录人',
    heading: (row) => row.deptName,
    rows: (row) => [
      fact('common.position', row.positionName),
      fact('common.explain', row.item),
      ...halves(fact('common.noteTaker', row.noteTake), fact('common.recordingTime', row.noteDate)),
    ],
    state: (row) => fact('common.photo', countCommaSeparated(row.appendixFileUrl)),
    tap: (row) => row.id && open('systemPhotoUploadAdd', { id: row.id, data: row }),
  },
  { right: 'followTheTape.add', opens: 'systemPhotoUploadAdd' },
)
