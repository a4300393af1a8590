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
import { all, choices, filledBy, option } from '../../utils/entries'
import { countCommaSeparated } from '../../utils/files'
import { listOf } from '../common/lists/listOf'
import TableList, { type ListEntry } from '../common/lists/TableList.vue'
import { fact, halves, stateRow } from '../common/rows/fields'
import { inspectionKinds, inspectionScreen } from './inspectionKinds'
import PanelQuarter from './PanelQuarter.vue'
import { periodText } from './periods'

const end = 'crewManage.message.finishedText'
/** The button that adds a record, for those who have the right to. */
const adding = (right: string, run: () => void) => () => permissionIf(right) && { text: 'button.add', run }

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

export const beOnDutySecurityList = listOf<SelfInspectionRecord>({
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
  tap: (row) => open(inspectionScreen(inspectionKinds.onDuty, row), { id: row.id }),
  end,
  action: adding('selfInspection.add', () => open('beOnDutySecurityAdd')),
})

const shipInspections: ListEntry<SelfInspectionRecord> = {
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
  tap: (row) => open(inspectionScreen(inspectionKinds.ship, row), { id: row.id }),
  end,
  action: adding('shipInspection.add', () => open('shipSelfSecurityAdd')),
}
export const shipSelfSecurityList = defineComponent({
  render: () =>
    h(
      TableList<SelfInspectionRecord, undefined>,
      { entry: shipInspections },
      { panel: (own: InstanceType<typeof PanelQuarter>['$props']) => h(PanelQuarter, own) },
    ),
})

export const systemPhotoUploadList = listOf<FollowTheTapeRecord>({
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
  tap: (row) => row.id && open('systemPhotoUploadAdd', { data: row }),
  end,
  action: adding('followTheTape.add', () => open('systemPhotoUploadAdd')),
})
