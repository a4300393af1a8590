import type { Envelope } from '../../api/request'
import { type StatusWord, staff, type Vessel, vessel } from '../../api/shared'
import {
  materielApplInfo,
  type SpareApplicationInfo,
  type StockCheckInfo,
  sparepartCheckStoreInfo,
  supplyMaterielCheckStoreInfo,
  supplyMaterielInStoreInfo,
  supplySparepartInStoreInfo,
} from '../../api/spares'
import { isShipAccount, ownCompany } from '../../app/account'
import { openScreen } from '../../app/navigation'
import {
  getMaterialInStoreStatusOptions,
  getRepairHandleOptions,
  getShipDeptFilterOptions,
  getShipDeptOptions,
  getSpareApplStatusOptions,
  getSpareInStoreStatusOptions,
  getUserVesselOptions,
  getUserVesselOptionsNoAll,
  getVesselFilterOptions,
} from '../../app/options'
import { byLanguage } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { allOption, choices, loadOptions, type OptionItem, option } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import type { ListEntry } from '../common/lists/TableList.vue'
import type { Query } from '../common/lists/usePagedList'
import { fieldRow, halfRows } from '../common/rows/fields'
import { applicationRights, applicationScreen, loadApplications } from './application'
import { stateOf } from './bills'
import { isOutstanding, mayReceive } from './receipt'

const allShips = (ask: () => Promise<Envelope<Vessel[]>>) =>
  loadOptions(
    ask,
    (ship) => option(byLanguage(ship.vesselName, ship.vesselNameEn), ship.vesselId),
    allOption('sp.common.allShips'),
  )
/** Aboard the user's own ships, of which the last one is chosen; ashore all that the request names. */
export const storeShips = (of?: Query) =>
  isShipAccount() ? getUserVesselOptionsNoAll() : allShips(() => vessel.getUserVesselListByStatus(of))
export const storeShip = () => (isShipAccount() ? getUserVesselOptionsNoAll().at(-1)?.value : '')

/** The server finds out which states to offer from the request for the list. */
const statesOf = (ask: (query: Query) => Promise<Envelope<StatusWord[]>>, query: Query) =>
  loadOptions(
    () => ask({ ...query, currentPage: 1, pageSize: GLOBAL.pageSize }),
    ({ value, valueEn }) => option(byLanguage(value, valueEn), value),
    allOption('sp.common.allstatus'),
  )

const status = (row: SpareApplicationInfo & StockCheckInfo) => fieldRow('zs.common.status', stateOf(row))

const checkQuery = () => ({
  ...ownCompany(),
  vesselId: '',
  deptId: '',
  startDate: '',
  endDate: '',
  searchKeyword: '',
  queryStatus: '',
  queryType: '1',
  appType: 'app',
})
/** The counts of spare parts and of materials differ in where they come from and whose they are. */
const checks = (
  own: Pick<ListEntry<StockCheckInfo>, 'title' | 'load' | 'opens'> & {
    query: () => Query
    ships: () => OptionItem[]
    states: (query: Query) => Promise<Envelope<StatusWord[]>>
  },
) =>
  defineList({
    ...own,
    filters: () => ({
      queryType: getRepairHandleOptions(),
      vesselId: own.ships(),
      queryStatus: statesOf(own.states, own.query()),
    }),
    heading: (row) => row.title,
    rows: (row) => [
      ...halfRows(
        fieldRow('cg.pSparepart.sparepartList.vesselName', row.vesselName),
        fieldRow('bj.inventory.checkNo', row.checkNo),
        fieldRow('bj.inventory.checkDate', row.checkDate),
        fieldRow('bj.inventory.checkUserName', row.checkUserName),
      ),
      fieldRow('bj.inventory.checkContent', row.checkContent),
    ],
    state: status,
    args: ({ checkId }) => ({ id: checkId }),
  })

export const inventoryVerification = checks({
  title: 'sp.common.spInventoryVerificationL',
  load: sparepartCheckStoreInfo.getPageBy,
  query: () => ({ ...checkQuery(), vesselId: storeShip() }),
  ships: () => storeShips(),
  states: sparepartCheckStoreInfo.getStatus,
  opens: 'inventoryVerificationDetail',
})
export const MaterialInventoryVerification = checks({
  title: 'ma.maInventoryVerification',
  load: supplyMaterielCheckStoreInfo.getPageBy,
  query: checkQuery,
  ships: () => allShips(() => vessel.getUserVesselListByStatus(ownCompany())),
  states: supplyMaterielCheckStoreInfo.getStatus,
  opens: 'MaterialInventoryVerificationDetail',
})

const applicationQuery = () => ({
  ...ownCompany(),
  vesselId: '',
  deptId: '',
  searchKeyword: '',
  queryType: '1',
  bdate: '',
  edate: '',
  queryStatus: '',
  appType: 'app',
})
export const MaterialApply = defineList({
  title: 'ma.materialAppl',
  load: materielApplInfo.selectPage,
  query: applicationQuery,
  filters: () => ({
    queryType: getRepairHandleOptions(),
    vesselId: allShips(() => staff.vesselListByCompId(ownCompany())),
    queryStatus: statesOf(materielApplInfo.getStatus, applicationQuery()),
  }),
  panel: () => ({
    picks: [
      { title: 'cg.applydetails.deptName', field: 'deptId', options: getShipDeptOptions(), keeps: true },
    ],
  }),
  heading: (row) => row.title,
  rows: (row) => [
    ...halfRows(
      fieldRow('cg.pSparepart.sparepartList.vesselName', row.vesselName),
      fieldRow('cg.cgsparedetail.sparepartno', row.applNo),
      fieldRow('cg.pSparepart.sparepartList.applUserName', row.applUserName, { ifMissing: '' }),
      fieldRow('cg.applydetails.applOperateDate', row.applOperateDate, { ifMissing: '' }),
    ),
    fieldRow('cg.pSparepart.sparepartList.sparepartContent', row.deviceName, { ifMissing: '' }),
  ],
  state: status,
  opens: 'MaterialApplyDetail',
  args: ({ applId }) => ({ id: applId }),
})

export const MaterialInStore = defineList({
  title: 'ma.materialShip',
  load: supplyMaterielInStoreInfo.selectPage,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    deptId: '',
    queryStatusFlag: '',
    searchKeyword: '',
    startDate: '',
    endDate: '',
    appType: 'app',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    deptId: getShipDeptFilterOptions(),
    queryStatus: getMaterialInStoreStatusOptions(),
  }),
  panel: () => ({ ranges: [{ title: '供船时间', from: 'bDate', to: 'eDate' }] }),
  heading: (row) => row.deviceName,
  rows: (row) => [
    ...halfRows(
      fieldRow('cg.pSparepart.sparepartList.vesselName', row.vesselName),
      fieldRow('bj.ship.inStoreNo', row.inStoreNo),
      fieldRow('bj.ship.applUserName', row.applUserName),
      fieldRow('bj.ship.supplyDate', row.supplyDate),
    ),
    fieldRow('bj.ship.acceptUser', row.acceptUser),
  ],
  state: status,
  opens: 'MaterialInStoreDetail',
  args: ({ inStoreId }) => ({ id: inStoreId }),
})

export const SparesApply = defineList({
  title: 'sp.common.spApply',
  load: loadApplications,
  query: () => ({
    ...ownCompany(),
    // A ship's account starts with its first ship, the office with all of them.
    vesselId: isShipAccount() ? getUserVesselOptionsNoAll()[0]?.value : '',
    deptId: '',
    searchKeyword: '',
    queryType: '1',
    bdate: '',
    edate: '',
    queryStatus: '',
  }),
  filters: () => ({ vesselId: getVesselFilterOptions(), queryType: getRepairHandleOptions() }),
  panel: () => ({
    picks: [
      { title: 'wb.common.dept', field: 'deptId', options: getShipDeptOptions() },
      { title: 'common.status', field: 'queryStatus', options: getSpareApplStatusOptions(), stays: true },
    ],
    ranges: [{ title: 'common.time', from: 'bdate', to: 'edate' }],
  }),
  search: 'cg.querytitleMateriel1',
  heading: (row) => row.vesselName,
  rows: (row) => [
    fieldRow('cg.cgsparedetail.sparepartno', row.applNo),
    fieldRow('cg.pSparepart.sparepartList.sparepartContent', row.deviceName, { ifMissing: '' }),
    fieldRow('gg.tableTitle', row.title),
    ...halfRows(
      fieldRow('cg.pSparepart.sparepartList.applUserName', row.applUserName, { ifMissing: '' }),
      fieldRow('cg.applydetails.applOperateDate', row.applOperateDate, { ifMissing: '' }),
    ),
  ],
  state: status,
  onTap: (row) => openScreen(applicationScreen(row, applicationRights()), { id: row.applId }),
  keepAliveFor: ['SparesApplyDetail'],
  action: () =>
    applicationRights().includes('spaSparepartAppl.add') && {
      text: 'button.add',
      run: () => openScreen('SparesApplyAdd'),
    },
})

export const SparesInStore = defineList({
  title: 'sp.common.spShip',
  load: supplySparepartInStoreInfo.selectPage,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    queryType: '1',
    deptId: '',
    searchKeyword: '',
    queryStatusFlag: '',
    startDate: '',
    endDate: '',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    queryType: choices({ 'sp.common.spSelMes': '1', 'sp.common.spSelMes2': '' }),
  }),
  panel: () => ({
    picks: [
      { title: 'wb.common.dept', field: 'deptId', options: getShipDeptOptions() },
      { title: 'common.status', field: 'queryStatus', options: getSpareInStoreStatusOptions() },
    ],
    ranges: [{ title: 'common.time', from: 'bDate', to: 'eDate' }],
  }),
  search: 'bj.ship.placeHolder',
  heading: (row) => row.vesselName,
  rows: (row) => [
    fieldRow('bj.ship.inStoreNo', row.inStoreNo),
    fieldRow('navigation.shipSupply.shipContent', row.deviceName),
    ...halfRows(
      fieldRow('bj.ship.applUserName', row.applUserName),
      fieldRow('bj.ship.supplyDate', row.supplyDate),
    ),
    fieldRow('bj.ship.acceptUser', row.acceptUser),
  ],
  state: status,
  // As long as something is outstanding, who may receive it finds the form.
  onTap: (row) =>
    openScreen(isOutstanding(row) && mayReceive() ? 'SparesInStoreEdit' : 'SparesInStoreDetail', {
      id: row.inStoreId,
    }),
  keepAliveFor: ['SparesInStoreEdit', 'SparesInStoreDetail'],
})
