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
import { initialStockShip, stockShipOptions } from './lists'

/** One kind of stock: spare parts or materials. */
export interface StockKind<Row> {
  title: string
  search?: string
  load: (query: Query) => Promise<Envelope<PageResult<Row>>>
  createQuery: () => { query: () => Promise<Query>; filters: Record<string, OptionItem[]> }
  /** The query fields that belong to a ship, and are cleared when another one is selected. */
  shipFields: ('deviceTypeId' | 'deviceId' | 'locationId')[]
  loadLocations: (query: { vesselId: string; locationFlag: '0' }) => Promise<Envelope<LocationNode[]>>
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
  shipFields: ['deviceTypeId', 'deviceId', 'locationId'],
  createQuery() {
    const initialQuery = { ...stockQuery(), deviceTypeId: '', deviceId: '', appType: 'app' }
    const [ships, depts] = [stockShipOptions(initialQuery), getShipDeptOptions()]
    return {
      async query() {
        await waitForOptions(ships)
        return { ...initialQuery, vesselId: initialStockShip(), deptId: (await firstOption(depts)).value }
      },
      filters: { vesselId: ships, deptId: depts },
    }
  },
  loadLocations: supplyLocationInfo.selectList,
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
  shipFields: ['locationId'],
  createQuery() {
    const initialQuery = { ...stockQuery(), maTypeId: '' }
    const ships = loadOptions(
      () => vessel.getUserVesselListByStatus(ownCompany()),
      (ship) => option(byLanguage(ship.vesselName, ship.vesselNameEn), ship.vesselId),
    )
    const depts = loadOptions(
      () => commonDeptRole.getVesselDeptByCompId(ownCompany()),
      (dept) => option(byLanguage(dept.deptName, dept.deptNameEn), dept.deptId),
    )
    const types = loadOptions(
      () => supplyMaterielTypeInfo.selectList({ ...initialQuery, currentPage: 1, pageSize: 10 }),
      (type) => option(byLanguage(type.maTypeName, type.maTypeNameEn), type.maTypeId),
      allOption('salaryInfo.allType'),
    )
    return {
      async query() {
        const [ship, dept] = await Promise.all([firstOption(ships), firstOption(depts)])
        return { ...initialQuery, vesselId: ship.value, deptId: dept.value }
      },
      filters: { vesselId: ships, maTypeId: types, deptId: depts },
    }
  },
  loadLocations: materialLocationInfo.selectList,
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
