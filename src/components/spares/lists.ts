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
import { aboard, ownCompany } from '../../app/account'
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
import { open } from '../../app/visits'
import { byLanguage } from '../../i18n'
import { all, choices, filledBy, type OptionItem, option } from '../../utils/entries'
import { GLOBAL } from '../../utils/global'
import { listOf } from '../common/lists/listOf'
import type { ListEntry } from '../common/lists/TableList.vue'
import type { Query } from '../common/lists/usePagedList'
import { fact, halves } from '../common/rows/fields'
import { applicationRights, applicationScreen, readApplications } from './application'
import { stateOf } from './bills'
import { isOpen, mayReceive } from './receipt'

const allShips = (ask: () => Promise<Envelope<Vessel[]>>) =>
  filledBy(
    ask,
    (ship) => option(byLanguage(ship.vesselName, ship.vesselNameEn), ship.vesselId),
    all('sp.common.allShips'),
  )
/** Aboard the user's own ships, of which the last one is chosen; ashore all that the request names. */
export const storeShips = (of?: Query) =>
  aboard() ? getUserVesselOptionsNoAll() : allShips(() => vessel.getUserVesselListByStatus(of))
export const storeShip = () => (aboard() ? getUserVesselOptionsNoAll().at(-1)?.value : '')

/** The server finds out which states to offer from the request for the list. */
const statesOf = (ask: (query: Query) => Promise<Envelope<StatusWord[]>>, query: Query) =>
  filledBy(
    () => ask({ ...query, currentPage: 1, pageSize: GLOBAL.pageSize }),
    ({ value, valueEn }) => option(byLanguage(value, valueEn), value),
    all('sp.common.allstatus'),
  )

const status = (row: SpareApplicationInfo & StockCheckInfo) => fact('zs.common.status', stateOf(row))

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
  own: Pick<ListEntry<StockCheckInfo>, 'title' | 'ask' | 'opens'> & {
    query: () => Query
    ships: () => OptionItem[]
    states: (query: Query) => Promise<Envelope<StatusWord[]>>
  },
) =>
  listOf({
    ...own,
    filters: () => ({
      queryType: getRepairHandleOptions(),
      vesselId: own.ships(),
      queryStatus: statesOf(own.states, own.query()),
    }),
    heading: (row) => row.title,
    rows: (row) => [
      ...halves(
        fact('cg.pSparepart.sparepartList.vesselName', row.vesselName),
        fact('bj.inventory.checkNo', row.checkNo),
        fact('bj.inventory.checkDate', row.checkDate),
        fact('bj.inventory.checkUserName', row.checkUserName),
      ),
      fact('bj.inventory.checkContent', row.checkContent),
    ],
    state: status,
    args: ({ checkId }) => ({ id: checkId }),
  })

export const inventoryVerification = checks({
  title: 'sp.common.spInventoryVerificationL',
  ask: sparepartCheckStoreInfo.getPageBy,
  query: () => ({ ...checkQuery(), vesselId: storeShip() }),
  ships: () => storeShips(),
  states: sparepartCheckStoreInfo.getStatus,
  opens: 'inventoryVerificationDetail',
})
export const MaterialInventoryVerification = checks({
  title: 'ma.maInventoryVerification',
  ask: supplyMaterielCheckStoreInfo.getPageBy,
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
export const MaterialApply = listOf({
  title: 'ma.materialAppl',
  ask: materielApplInfo.selectPage,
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
    ...halves(
      fact('cg.pSparepart.sparepartList.vesselName', row.vesselName),
      fact('cg.cgsparedetail.sparepartno', row.applNo),
      fact('cg.pSparepart.sparepartList.applUserName', row.applUserName, { none: '' }),
      fact('cg.applydetails.applOperateDate', row.applOperateDate, { none: '' }),
    ),
    fact('cg.pSparepart.sparepartList.sparepartContent', row.deviceName, { none: '' }),
  ],
  state: status,
  opens: 'MaterialApplyDetail',
  args: ({ applId }) => ({ id: applId }),
})

export const MaterialInStore = listOf({
  title: 'ma.materialShip',
  ask: supplyMaterielInStoreInfo.selectPage,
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
    ...halves(
      fact('cg.pSparepart.sparepartList.vesselName', row.vesselName),
      fact('bj.ship.inStoreNo', row.inStoreNo),
      fact('bj.ship.applUserName', row.applUserName),
      fact('bj.ship.supplyDate', row.supplyDate),
    ),
    fact('bj.ship.acceptUser', row.acceptUser),
  ],
  state: status,
  opens: 'MaterialInStoreDetail',
  args: ({ inStoreId }) => ({ id: inStoreId }),
})

export const SparesApply = listOf({
  title: 'sp.common.spApply',
  ask: readApplications,
  query: () => ({
    ...ownCompany(),
    // A ship's account starts with its first ship, the office with all of them.
    vesselId: aboard() ? getUserVesselOptionsNoAll()[0]?.value : '',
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
    fact('cg.cgsparedetail.sparepartno', row.applNo),
    fact('cg.pSparepart.sparepartList.sparepartContent', row.deviceName, { none: '' }),
    fact('gg.tableTitle', row.title),
    ...halves(
      fact('cg.pSparepart.sparepartList.applUserName', row.applUserName, { none: '' }),
      fact('cg.applydetails.applOperateDate', row.applOperateDate, { none: '' }),
    ),
  ],
  state: status,
  tap: (row) => open(applicationScreen(row, applicationRights()), { id: row.applId }),
  keptFor: ['SparesApplyDetail'],
  action: () =>
    applicationRights().includes('spaSparepartAppl.add') && {
      text: 'button.add',
      run: () => open('SparesApplyAdd'),
    },
})

export const SparesInStore = listOf({
  title: 'sp.common.spShip',
  ask: supplySparepartInStoreInfo.selectPage,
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
    fact('bj.ship.inStoreNo', row.inStoreNo),
    fact('navigation.shipSupply.shipContent', row.deviceName),
    ...halves(fact('bj.ship.applUserName', row.applUserName), fact('bj.ship.supplyDate', row.supplyDate)),
    fact('bj.ship.acceptUser', row.acceptUser),
  ],
  state: status,
  // As long as something is outstanding, who may receive it finds the form.
  tap: (row) =>
    open(isOpen(row) && mayReceive() ? 'SparesInStoreEdit' : 'SparesInStoreDetail', { id: row.inStoreId }),
  keptFor: ['SparesInStoreEdit', 'SparesInStoreDetail'],
})
