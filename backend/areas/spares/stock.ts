import { equals, filterRows, includesKeyword, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'

interface Stored {
  locationId: string
}
const filters = {
  vesselId: equals('vesselId'),
  deptId: equals('deptId'),
  locationId: (row: Stored, id: string) => row.locationId.split(',').includes(id),
}

const figures = ['beginQuantity', 'instoreQuantity', 'outstoreQuantity', 'endQuantity'] as const

/** The ships' stock, its statistics, and the spare parts that users can choose for an application. */
export const stock: Area = (endpoints, fleet) => {
  const { spares, materials } = fleet.stock
  const spareFilters = {
    ...filters,
    deviceTypeId: equals('deviceTypeId'),
    deviceId: (row: { deviceId: string; parentDeviceId: string }, id: string) =>
      row.deviceId === id || row.parentDeviceId === id,
    searchKeyword: includesKeyword('spName', 'spCode', 'deviceName'),
  }
  endpoints.get('/supplySparepartStoreInfo/query/selectPage', (query) => pageOf(spares, query, spareFilters))
  endpoints.get('/supplySparePartInfo/query/selectApplPageList', (query) => {
    // No `id`: a chosen part becomes a new line.
    const rows = spares.map(({ id, ...row }) => ({
      ...row,
      parentDeviceId: row.deviceId,
      vesselQuantity: row.storeQuantity,
    }))
    return pageOf(rows, query, {
      ...spareFilters,
      noStoreIds: ({ spId }, excludedIds) => !excludedIds.split(',').includes(spId),
    })
  })
  endpoints.get('/supplyMaterielStoreInfo/query/selectPage', (query) =>
    pageOf(materials, query, {
      ...filters,
      maTypeId: equals('maTypeId'),
      searchKeyword: includesKeyword('materialName', 'materialCode'),
    }),
  )

  const movements = () =>
    spares.map((row) => ({
      ...row,
      currencyUnit: row.measurementUnit,
      systemCode: row.spCode,
      beginQuantity: row.storeQuantity - row.instoreQuantity + row.outstoreQuantity,
      endQuantity: row.storeQuantity,
    }))
  endpoints.get('/sparepartStoreStatistics/query/getSparepartStoreStatistics', (query) =>
    pageOf(movements(), query, spareFilters),
  )
  endpoints.get('/sparepartStoreStatistics/query/getSpareStatisticstTotal', (query) => {
    const rows = filterRows(movements(), query, spareFilters)
    return [
      Object.fromEntries(
        figures.map((figure) => [figure, rows.reduce((total, row) => total + row[figure], 0)]),
      ),
    ]
  })
}
