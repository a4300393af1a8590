import { equals, filterRows, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { reasons } from './lookups.ts'

const thisYear = new Date().getFullYear()
const hasFigures = (years: unknown) => [thisYear, thisYear - 1].includes(Number(years))

/** The fields of all four quarters. Their names end in the number of the quarter. */
const byQuarter = (figures: (quarter: number) => object) =>
  Object.fromEntries(
    [1, 2, 3, 4].flatMap((quarter) =>
      Object.entries(figures(quarter)).map(([name, value]) => [`${name}${quarter}`, value]),
    ),
  )

/** Statistics about returning crew, contracts, manning and people who left. */
export const crewStatistics: Area = (endpoints, { ships, roles }) => {
  const shipsOf = (vesselId: unknown) => filterRows(ships, { vesselId }, { vesselId: equals('vesselId') })

  endpoints.get('/crewStatistics/query/getBackCrewStatistics', ({ vesselIds, years }) => {
    if (!hasFigures(years)) return []
    const figures = (back: number) =>
      byQuarter((quarter) => ({
        backNum: back + quarter,
        topBackNum: quarter,
        topBackRate: Number(years) === thisYear ? 12.5 * quarter : 40 + quarter,
        backRate: quarter === 4 ? null : 61.25 + quarter,
      }))
    const rows = shipsOf(vesselIds).map(({ vesselName }, index) => ({
      vesselName,
      manningNum: 22,
      ...figures(index),
    }))
    return [...rows, { vesselName: '', manningNum: 22 * rows.length, ...figures(5 * rows.length) }]
  })

  endpoints.get('/crewStatistics/query/getCrewContractStatistics', ({ vesselId, years }) => {
    if (!hasFigures(years)) return []
    const figures = (done: number) => ({
      contractRate: 91.3,
      contractNum: 4 * done + 10,
      unNum: 4,
      num: 12 + done,
      ...byQuarter((quarter) => ({ contractNum: done + quarter, unNum: 1, num: 2 * quarter })),
    })
    const rows = shipsOf(vesselId).map(({ vesselName }, index) => ({ vesselName, ...figures(index) }))
    return [...rows, { vesselName: '', ...figures(6 * rows.length) }]
  })

  endpoints.get('/crewStatistics/query/getCrewMainPoolInfoStatistics', ({ years }) =>
    (hasFigures(years) ? ['一', '二', '三', '四'] : []).map((number, index) => ({
      quartersName: bilingual(`第${number}季度`, `Quarter ${index + 1}`),
      topCrewNum: 58 + index,
      crewNum: 96 - index,
      crewNumTotal: 154,
      manningRate: 1.42,
      reserveRate: index === 3 ? null : 0.31,
    })),
  )

  const duties = roles.filter((role) => role.vesselBankFlag === 'V')
  const signedOff = Array.from({ length: 42 }, (_, index) => {
    const [downBoardReasonKey, reason, reasonEn] = reasons[[0, 0, 1, 0, 2, 1, 3][index % 7]]
    const [ship, duty] = [ships[index % ships.length], duties[index % duties.length]]
    return {
      seafarerName: index % 3 ? bilingual('钱伟东', 'Qian Weidong') : bilingual('沈国梁', 'Shen Guoliang'),
      vesselIds: ship.vesselId,
      vesselName: ship.vesselName,
      dutyId: duty.roleId,
      dutyName: duty.roleName,
      mobilePhone: index % 5 ? `1390000${7000 + index}` : '',
      onBoardDate: dateInDays(-190 - 5 * index),
      downBoardDate: dateInDays(-5 - 5 * index),
      onBoardTime: 185,
      downBoardReasonKey,
      downBoardReasonValue: bilingual(reason, reasonEn),
    }
  })
  const filters = {
    vesselId: equals('vesselIds'),
    vesselIds: equals('vesselIds'),
    dutyId: equals('dutyId'),
    downBoardReasonKey: equals('downBoardReasonKey'),
    starDate: notBefore('downBoardDate'),
    endDate: notAfter('downBoardDate'),
  }
  endpoints.get('/crewStatistics/query/getPageByCondition', (query) => pageOf(signedOff, query, filters))
  endpoints.get('/crewStatistics/query/getDisembarkStatistics', (query) => {
    const reasonNames = filterRows(signedOff, query, filters).map((row) => text(row.downBoardReasonValue))
    return [...new Set(reasonNames)].map((typeValue) => ({
      typeValue,
      typeNumber: reasonNames.filter((reason) => reason === typeValue).length,
    }))
  })
}
