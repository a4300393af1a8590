import { defineComponent, h } from 'vue'
import { crewSeafarerInfo } from '../../api/account'
import {
  crewSelfInspectionInfo,
  dictionary,
  ismFollowTheTape,
  type SelfInspectionRecord,
} from '../../api/system'
import { ownCompany } from '../../app/account'
import { openScreen } from '../../app/navigation'
import { getFleetOptions } from '../../app/options'
import { permissionIf } from '../../app/permission'
import { countCommaSeparated } from '../../utils/files'
import { allOption, choices, loadOptions, option } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import TableList, { listConfig } from '../common/lists/TableList.vue'
import { fieldRow, halfRows, stateRow } from '../common/rows/fields'
import { inspectionKinds, inspectionScreen } from './inspectionKinds'
import PanelQuarter from './PanelQuarter.vue'
import { periodText } from './periods'

const endText = 'crewManage.message.finishedText'
/** The button that adds a record. It needs the right. */
const addButton = (right: string, run: () => void) => () => permissionIf(right) && { text: 'button.add', run }

const inspectionQuery = () => ({
  ...ownCompany(),
  checkObjectId: '',
  inspectionKey: '',
  searchType: '2',
  searchStartDate: '',
  searchEndDate: '',
  searchKeyword: '',
})
const searchTypeOptions = () => choices({ 'wb.common.allstatus': '2', 'wb.report.pending': '1' })
const state = (row: SelfInspectionRecord) => stateRow('crewManage.common.status', row)
const itemsRow = (row: SelfInspectionRecord) =>
  fieldRow('systemModular.systemSecurity.inspectionItems', row.inspectionItems)
const makeDateRow = (row: SelfInspectionRecord) =>
  fieldRow('systemModular.systemSecurity.orderDate', row.makeDate)

export const beOnDutySecurityList = defineList({
  title: 'systemModular.systemSecurity.onDutySelfInspection',
  load: crewSelfInspectionInfo.getListByCondition,
  query: inspectionQuery,
  filters: () => ({
    searchType: searchTypeOptions(),
    checkObjectId: loadOptions(
      () => crewSelfInspectionInfo.getDeptInfo(),
      (row) => (row.checkObjectId ? option(row.checkObject, row.checkObjectId) : undefined),
      allOption('systemModular.systemSecurity.inspectionObjectAll'),
    ),
  }),
  panel: () => ({
    picks: [
      {
        title: 'systemModular.systemSecurity.inspectionFrequency',
        field: 'inspectionKey',
        options: loadOptions(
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
    itemsRow(row),
    ...halfRows(
      fieldRow('systemModular.systemSecurity.inspectionFrequency', row.inspectionFrequency),
      fieldRow('systemModular.systemSecurity.inspectionDate', periodText(row.inspectionDate)),
    ),
    makeDateRow(row),
  ],
  state,
  onTap: (row) => openScreen(inspectionScreen(inspectionKinds.onDuty, row), { id: row.id }),
  endText,
  action: addButton('selfInspection.add', () => openScreen('beOnDutySecurityAdd')),
})

const shipInspections = listConfig({
  title: 'systemModular.systemSecurity.shipSelfInspection',
  load: crewSelfInspectionInfo.getListByCondition,
  query: () => ({ ...inspectionQuery(), vesselId: '', functionFlag: '2' }),
  filters: () => ({
    searchType: searchTypeOptions(),
    vesselId: getFleetOptions(allOption('common.allShips')),
  }),
  panel: () => ({
    ranges: [
      { title: 'systemModular.systemSecurity.orderDate', from: 'searchStartDate', to: 'searchEndDate' },
    ],
  }),
  search: '请输入制单人,检查项目,季度',
  heading: (row) => row.vesselName,
  rows: (row) => [
    itemsRow(row),
    ...halfRows(
      fieldRow('systemModular.systemSecurity.quarter', periodText(row.inspectionDate)),
      fieldRow('systemModular.systemSecurity.orderPeople', row.makeUser),
    ),
    makeDateRow(row),
  ],
  state,
  onTap: (row) => openScreen(inspectionScreen(inspectionKinds.ship, row), { id: row.id }),
  endText,
  action: addButton('shipInspection.add', () => openScreen('shipSelfSecurityAdd')),
})
export const shipSelfSecurityList = defineComponent({
  render: () =>
    h(
      TableList<SelfInspectionRecord, undefined>,
      { config: shipInspections },
      { panel: (props: InstanceType<typeof PanelQuarter>['$props']) => h(PanelQuarter, props) },
    ),
})

export const systemPhotoUploadList = defineList({
  title: 'route.systemPhotoUpload',
  load: ismFollowTheTape.getListByCondition,
  query: () => ({ ...inspectionQuery(), deptId: '' }),
  filters: () => ({
    deptId: loadOptions(
      () => crewSeafarerInfo.getSeafarerDept(ownCompany()),
      (row) => (row.deptId ? option(row.deptName, row.deptId) : undefined),
      allOption('common.drigadeAll'),
    ),
  }),
  panel: () => ({
    ranges: [{ title: 'common.recordingTime', from: 'searchStartDate', to: 'searchEndDate' }],
  }),
  search: '请输入记录人',
  heading: (row) => row.deptName,
  rows: (row) => [
    fieldRow('common.position', row.positionName),
    fieldRow('common.explain', row.item),
    ...halfRows(fieldRow('common.noteTaker', row.noteTake), fieldRow('common.recordingTime', row.noteDate)),
  ],
  state: (row) => fieldRow('common.photo', countCommaSeparated(row.appendixFileUrl)),
  onTap: (row) => row.id && openScreen('systemPhotoUploadAdd', { data: row }),
  endText,
  action: addButton('followTheTape.add', () => openScreen('systemPhotoUploadAdd')),
})
