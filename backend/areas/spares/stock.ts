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

/** What lies in the ships' stores, what came and went of it, and what an application may ask for. */
export const stock: Area = (endpoints, fleet) => {
  const { spares, materials } = fleet.stock
  const spareFilters = {
    ...filters,
    deviceTypeId: equals('deviceTypeId'),
    deviceId: (row: { deviceId: string; parentDeviceId: string }, id: string) =>
      row.deviceId === id || row.parentDeviceId === id,
    searchKeyword: includesKeyword('spName', 'spCode', 'deviceName'),
  }
  endpoints.get('/supplySparepartStoreInfo/query/selectPage', (asked) => pageOf(spares, asked, spareFilters))
  endpoints.get('/supplySparePartInfo/query/selectApplPageList', (asked) => {
    // What is picked becomes a line with an id of its own.
    const rows = spares.map(({ id, ...row }) => ({
      ...row,
      parentDeviceId: row.deviceId,
      vesselQuantity: row.storeQuantity,
    }))
    return pageOf(rows, asked, {
      ...spareFilters,
      noStoreIds: ({ spId }, taken) => !taken.split(',').includes(spId),
    })
  })
  endpoints.get('/supplyMaterielStoreInfo/query/selectPage', (asked) =>
    pageOf(materials, asked, {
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
  endpoints.get('/sparepartStoreStatistics/query/getSparepartStoreStatistics', (asked) =>
    pageOf(movements(), asked, spareFilters),
  )
  endpoints.get('/sparepartStoreStatistics/query/getSpareStatisticstTotal', (asked) => {
    const rows = filterRows(movements(), asked, spareFilters)
    return [
      Object.fromEntries(
        figures.map((figure) => [figure, rows.reduce((total, row) => total + row[figure], 0)]),
      ),
    ]
  })
}
