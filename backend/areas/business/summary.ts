import { equals, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { timeHoursAgo } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { coalPorts, newBill } from './bills.ts'

/** The voyages of this year and last year. */
export const summary: Area = (endpoints, fleet) => {
  const thisYear = new Date().getFullYear()
  const voyages = Array.from({ length: 27 }, (_, index) => {
    const isOwnShip = index % 3 < 2
    const hoursAgo = 300 + 200 * index
    return {
      ...newBill(fleet, 'voyage', index, isOwnShip),
      year: String(index < 18 ? thisYear : thisYear - 1),
      loadSequence: index + 1,
      unloadSequence: index + 2,
      loadPort: coalPorts[index % 3],
      unloadPort: coalPorts[3 + (index % 2)],
      shipCompany: fleet.companies[index % fleet.companies.length].compName,
      goodsName: bilingual('动力煤', 'Steam coal'),
      cargoVolume: 46850.2,
      profitLoss: index % 2 ? 0 : -35.5,
      shipType: bilingual('灵便型', 'Handysize'),
      managementMode: isOwnShip ? '自有船' : '外租船',
      businessType: index % 4 ? '电煤' : '市场',
      tradeType: index % 5 ? '内贸' : '外贸',
      charterMode: index % 4 === 3 ? '期租' : '程租',
      rentalEfficiencyTime: 0.5,
      rentalRate: 22500,
      rentalDemurrageRate: 45000,
      revenueRate: 32.4,
      incomeFreight: 1517946.48,
      shipownerEfficiencyTime: 0.5,
      shipownerDispatchRate: 20000,
      shipownerDemurrageRate: 40000,
      expenseRate: isOwnShip ? null : 30.2,
      expenseFreight: isOwnShip ? null : 1414876.04,
      arrivalLoadAnchorageTime: timeHoursAgo(hoursAgo),
      loadFirstCableTime: timeHoursAgo(hoursAgo - 39),
      loadReliableTime: timeHoursAgo(hoursAgo - 40),
      goodsHandTime: index % 4 ? timeHoursAgo(hoursAgo - 20) : '',
      startLoadTime: timeHoursAgo(hoursAgo - 42),
      goodsLoadedTime: timeHoursAgo(hoursAgo - 70),
      loadUnberthTime: timeHoursAgo(hoursAgo - 73),
      loadTime: 3.04,
      waitGoodsTime: 0.83,
      loadWaitStopTime: '27.3%',
      loadWaitBerthTime: 0.83,
      loadWaitParkTime: '27.3%',
      loadGoodsTime: 1.38,
      loadTotalTime: '45.4%',
      waitLoadTime: 2.21,
      loadQuickTime: 0,
      loadDemurrageTime: 0.21,
      arrivalUnloadAnchorageTime: timeHoursAgo(hoursAgo - 150),
      unloadFirstCableTime: timeHoursAgo(hoursAgo - 180),
      unloadReliableTime: timeHoursAgo(hoursAgo - 181),
      startUnloadTime: timeHoursAgo(hoursAgo - 183),
      goodsUnloadedTime: timeHoursAgo(hoursAgo - 215),
      unloadUnberthTime: timeHoursAgo(hoursAgo - 218),
      unloadTime: 2.83,
      unloadWaitBerthTime: 1.29,
      unloadWaitParkTime: '45.6%',
      unloadGoodsTime: 1.33,
      unloadTotalTime: '47.1%',
      waitUnloadTime: 2.62,
      unloadQuickTime: 0.12,
      unloadDemurrageTime: 0,
      loadUnloadTime: 5.87,
      loadUnloadQuickTime: -0.09,
      voyageTime: 9.08,
      mawanBerth: index % 2 ? '' : bilingual('3 号泊位', 'Berth 3'),
    }
  })
  endpoints.get('/businessVoyageRentchengCostInfo/query/getVoyageSummaryInfo', (query) =>
    pageOf(
      voyages,
      query,
      Object.fromEntries(
        'vesselId year shipCompany managementMode businessType charterMode tradeType'
          .split(' ')
          .map((field) => [field, equals(field)]),
      ),
    ),
  )
}
