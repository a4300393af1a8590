import { rowsOf } from '../../api/request'
import { staff, type Vessel, vessel } from '../../api/shared'
import { allOption, loadOptions, type OptionItem, option, storedOption } from '../../utils/options'
import { currentUser, isShipAccount, ownCompany, userInfo } from '../account'

// The ships in the filters of lists and in forms. Ship accounts get only their own ships.

const shipOption = (ship: Vessel) => storedOption(ship.vesselName, ship.vesselNameEn, ship.vesselId)

const userShips = () => rowsOf(currentUser().vessels).map(shipOption)

const companyShips = (...first: OptionItem[]) =>
  loadOptions(
    () => vessel.getUserVesselListByStatus({ compId: currentUser().compId ?? undefined }),
    shipOption,
    ...first,
  )

/** The ship of a ship account. The server stores its name in one language only. */
const accountShip = () => option(userInfo().vesselName, userInfo().vesselId)

/** For the filter of most lists: the user's ships, for shore accounts after "all ships". */
export const getUserVesselOptions = () =>
  isShipAccount() ? userShips() : [allOption('business.common.allShip'), ...userShips()]
/** The same for maintenance plans and inspections. */
export const getStoredVesselFilterOptions = getUserVesselOptions

export const getUserVesselOptionsNoAll = userShips

/** For shore accounts "all ships" and every ship of the company, even those not assigned to the user. */
export const getVesselFilterOptions = () =>
  isShipAccount() ? userShips() : companyShips(allOption('business.common.allShip'))

/** For forms: the same without "all ships". */
export const getVesselOptions = () => (isShipAccount() ? userShips() : companyShips())

/** For the filter of statements: "all ships" for ship accounts, too, followed by the account's own ship. */
export const getAllVesselFilterOptions = () => [
  allOption('wb.common.allShips'),
  ...(isShipAccount() ? [accountShip()] : userShips()),
]

/** For the filter of warnings about system documents: ship accounts get only the account's own ship. */
export const getSystemFileVesselOptions = () =>
  isShipAccount() ? [accountShip()] : [allOption('systemModular.systemFunction.ship'), ...userShips()]

const fleetShips = (compId: string, ...first: OptionItem[]) =>
  loadOptions(() => staff.vesselListByCompId({ compId }), shipOption, ...first)

/** All ships of the company, for ship accounts, too. */
export const getFleetOptions = (...first: OptionItem[]) => fleetShips(ownCompany().compId, ...first)

/** The ships that a system document may apply to. */
export const getApplicableVesselOptions = (compId: string) =>
  fleetShips(compId, allOption('systemModular.systenFile.applyShip'))

/** For the filter of the voyage summary. */
export const getSummaryVesselOptions = () =>
  isShipAccount()
    ? [accountShip()]
    : fleetShips(currentUser().compId ?? '', allOption('business.common.allShip'))
