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
import type { ListConfig } from '../common/lists/TableList.vue'
import type { Query } from '../common/lists/usePagedList'
import { fieldRow, halfRows } from '../common/rows/fields'
import { applicationRights, applicationScreen, loadApplications } from './application'
import { stateOf } from './bills'
import { canReceive, isOutstanding } from './receipt'

const shipOptions = (load: () => Promise<Envelope<Vessel[]>>) =>
  loadOptions(
    load,
    (ship) => option(byLanguage(ship.vesselName, ship.vesselNameEn), ship.vesselId),
    allOption('sp.common.allShips'),
  )
/** A ship account gets its own ships and starts with the last one. A shore account starts with all ships. */
export const stockShipOptions = (query?: Query) =>
  isShipAccount() ? getUserVesselOptionsNoAll() : shipOptions(() => vessel.getUserVesselListByStatus(query))
export const initialStockShip = () => (isShipAccount() ? getUserVesselOptionsNoAll().at(-1)?.value : '')

/** The server chooses the states by the query of the list. */
const statusOptions = (load: (query: Query) => Promise<Envelope<StatusWord[]>>, query: Query) =>
  loadOptions(
    () => load({ ...query, currentPage: 1, pageSize: GLOBAL.pageSize }),
    ({ value, valueEn }) => option(byLanguage(value, valueEn), value),
    allOption('sp.common.allstatus'),
  )

const statusRow = (row: SpareApplicationInfo & StockCheckInfo) => fieldRow('zs.common.status', stateOf(row))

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
/** Defines a list of stock checks, of spare parts or of materials. */
const defineCheckList = (
  options: Pick<ListConfig<StockCheckInfo>, 'title' | 'load' | 'opens'> & {
    query: () => Query<'queryType' | 'vesselId' | 'queryStatus'>
    ships: () => OptionItem[]
    loadStates: (query: Query) => Promise<Envelope<StatusWord[]>>
  },
) =>
  defineList({
    ...options,
    filters: () => ({
      queryType: getRepairHandleOptions(),
      vesselId: options.ships(),
      queryStatus: statusOptions(options.loadStates, options.query()),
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
    state: statusRow,
    args: ({ checkId }) => ({ id: checkId }),
  })

export const inventoryVerification = defineCheckList({
  title: 'sp.common.spInventoryVerificationL',
  load: sparepartCheckStoreInfo.getPageBy,
  query: () => ({ ...checkQuery(), vesselId: initialStockShip() }),
  ships: () => stockShipOptions(),
  loadStates: sparepartCheckStoreInfo.getStatus,
  opens: 'inventoryVerificationDetail',
})
export const MaterialInventoryVerification = defineCheckList({
  title: 'ma.maInventoryVerification',
  load: supplyMaterielCheckStoreInfo.getPageBy,
  query: checkQuery,
  ships: () => shipOptions(() => vessel.getUserVesselListByStatus(ownCompany())),
  loadStates: supplyMaterielCheckStoreInfo.getStatus,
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
    vesselId: shipOptions(() => staff.vesselListByCompId(ownCompany())),
    queryStatus: statusOptions(materielApplInfo.getStatus, applicationQuery()),
  }),
  panel: () => ({
    picks: [
      {
        title: 'cg.applydetails.deptName',
        field: 'deptId',
        options: getShipDeptOptions(),
        keepsOnCancel: true,
      },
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
  state: statusRow,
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
    queryStatus: undefined,
    bDate: undefined,
    eDate: undefined,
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
  state: statusRow,
  opens: 'MaterialInStoreDetail',
  args: ({ inStoreId }) => ({ id: inStoreId }),
})

export const SparesApply = defineList({
  title: 'sp.common.spApply',
  load: loadApplications,
  query: () => ({
    ...ownCompany(),
    // A ship account starts with its first ship, a shore account with all ships.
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
      {
        title: 'common.status',
        field: 'queryStatus',
        options: getSpareApplStatusOptions(),
        keepsUnconfirmed: true,
      },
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
  state: statusRow,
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
    queryStatus: undefined,
    bDate: undefined,
    eDate: undefined,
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
  state: statusRow,
  onTap: (row) =>
    openScreen(isOutstanding(row) && canReceive() ? 'SparesInStoreEdit' : 'SparesInStoreDetail', {
      id: row.inStoreId,
    }),
  keepAliveFor: ['SparesInStoreEdit', 'SparesInStoreDetail'],
})
