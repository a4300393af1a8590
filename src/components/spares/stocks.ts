import type { Envelope, PageResult } from '../../api/request'
import { commonDeptRole, vessel } from '../../api/shared'
import {
  type LocationNode,
  type MaterialLine,
  materialLocationInfo,
  type SpareLine,
  supplyLocationInfo,
  supplyMaterielStoreInfo,
  supplyMaterielTypeInfo,
  supplySparepartStoreInfo,
} from '../../api/spares'
import { ownCompany } from '../../app/account'
import { getShipDeptOptions } from '../../app/options'
import { byLanguage } from '../../i18n'
import {
  allOption,
  firstOption,
  loadOptions,
  type OptionItem,
  option,
  waitForOptions,
} from '../../utils/options'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fieldRow, halfRows } from '../common/rows/fields'
import { storeShip, storeShips } from './lists'

/** What lies in the stores of a ship, of one kind of goods. */
export interface StockKind<Row> {
  title: string
  search?: string
  load: (query: Query) => Promise<Envelope<PageResult<Row>>>
  start: () => { query: () => Promise<Query>; filters: Record<string, OptionItem[]> }
  /** What another ship empties: its devices, if the stock can be narrowed down to one, and its places are others. */
  ofShip: ('deviceTypeId' | 'deviceId' | 'locationId')[]
  locations: (of: { vesselId: string; locationFlag: '0' }) => Promise<Envelope<LocationNode[]>>
  heading: (row: Row) => string | null | undefined
  rows: (row: Row) => FieldRow[]
}

const stockQuery = () => ({
  ...ownCompany(),
  vesselId: '',
  deptId: '',
  locationId: '',
  searchKeyword: '',
  queryType: '1',
  bdate: '',
  edate: '',
  queryStatus: '',
})

export const spareStock: StockKind<SpareLine> = {
  title: 'sp.common.spInventory',
  search: 'bj.statistics.placeholder',
  load: supplySparepartStoreInfo.selectPage,
  ofShip: ['deviceTypeId', 'deviceId', 'locationId'],
  start() {
    const own = { ...stockQuery(), deviceTypeId: '', deviceId: '', appType: 'app' }
    const [ships, depts] = [storeShips(own), getShipDeptOptions()]
    return {
      async query() {
        await waitForOptions(ships)
        return { ...own, vesselId: storeShip(), deptId: (await firstOption(depts)).value }
      },
      filters: { vesselId: ships, deptId: depts },
    }
  },
  locations: supplyLocationInfo.selectList,
  heading: (row) => row.spName,
  rows: (row) => [
    fieldRow('备件号', row.spCode),
    ...halfRows(
      fieldRow('图纸编号', row.drawNumber),
      fieldRow('bj.deviceManual.specification', row.specification, { ifMissing: '' }),
      fieldRow('bj.deviceManual.measurementUnit', row.measurementUnit, { ifMissing: '' }),
      fieldRow('库存', row.storeQuantity, { ifMissing: '' }),
    ),
    fieldRow('库位', row.locationName, { ifMissing: '' }),
  ],
}

export const materialStock: StockKind<MaterialLine> = {
  title: 'ma.maInventory',
  search: 'wb.plan.message11',
  load: supplyMaterielStoreInfo.selectPage,
  ofShip: ['locationId'],
  start() {
    const own = { ...stockQuery(), maTypeId: '' }
    const ships = loadOptions(
      () => vessel.getUserVesselListByStatus(ownCompany()),
      (ship) => option(byLanguage(ship.vesselName, ship.vesselNameEn), ship.vesselId),
    )
    const depts = loadOptions(
      () => commonDeptRole.getVesselDeptByCompId(ownCompany()),
      (dept) => option(byLanguage(dept.deptName, dept.deptNameEn), dept.deptId),
    )
    const types = loadOptions(
      () => supplyMaterielTypeInfo.selectList({ ...own, currentPage: 1, pageSize: 10 }),
      (type) => option(byLanguage(type.maTypeName, type.maTypeNameEn), type.maTypeId),
      allOption('salaryInfo.allType'),
    )
    return {
      async query() {
        const [ship, dept] = await Promise.all([firstOption(ships), firstOption(depts)])
        return { ...own, vesselId: ship.value, deptId: dept.value }
      },
      filters: { vesselId: ships, maTypeId: types, deptId: depts },
    }
  },
  locations: materialLocationInfo.selectList,
  heading: (row) => row.materialName,
  rows: (row) => [
    fieldRow('cg.cgsmadetail.materialCode', row.materialCode),
    fieldRow('cg.cgsparedetail.specification1', row.specification),
    ...halfRows(
      fieldRow('cg.cgsparedetail.measurementUnit', row.measurementUnit),
      fieldRow('bj.deviceManual.brandName', row.brandName),
      fieldRow('bj.deviceManual.storeQuantity', row.storeQuantity),
    ),
    fieldRow('bj.deviceManual.locationId', row.locationName),
  ],
}
