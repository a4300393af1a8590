import { rowsOf } from '../../api/request'
import { staff, type Vessel, vessel } from '../../api/shared'
import { allOption, loadOptions, type OptionItem, option, storedOption } from '../../utils/options'
import { currentUser, isShipAccount, ownCompany, userInfo } from '../account'

// The ships that a list is filtered by and a form offers. Aboard it is the user's own ones that count.

const shipEntry = (ship: Vessel) => storedOption(ship.vesselName, ship.vesselNameEn, ship.vesselId)

const usersShips = () => rowsOf(currentUser().vessels).map(shipEntry)

const companysShips = (...first: OptionItem[]) =>
  loadOptions(
    () => vessel.getUserVesselListByStatus({ compId: currentUser().compId ?? undefined }),
    shipEntry,
    ...first,
  )

/** The ship that the account belongs to; its name is kept in one language only. */
const accountsShip = () => option(userInfo().vesselName, userInfo().vesselId)

/** What nearly every list is filtered by: the user's ships, ashore after an entry for all of them. */
export const getUserVesselOptions = () =>
  isShipAccount() ? usersShips() : [allOption('business.common.allShip'), ...usersShips()]
/** The same for maintenance plans and inspections. */
export const getStoredVesselFilterOptions = getUserVesselOptions

/** Without an entry for all of them. */
export const getUserVesselOptionsNoAll = usersShips

/** Ashore the company's ships, also those that the user has nothing to do with, after an entry for all of them. */
export const getVesselFilterOptions = () =>
  isShipAccount() ? usersShips() : companysShips(allOption('business.common.allShip'))

/** What forms offer: the same without an entry for all of them. */
export const getVesselOptions = () => (isShipAccount() ? usersShips() : companysShips())

/** What statements are filtered by: an entry for all ships also aboard, where only the account's own one follows. */
export const getAllVesselFilterOptions = () => [
  allOption('wb.common.allShips'),
  ...(isShipAccount() ? [accountsShip()] : usersShips()),
]

/** What warnings about system documents are filtered by: aboard only the account's own ship. */
export const getSystemFileVesselOptions = () =>
  isShipAccount() ? [accountsShip()] : [allOption('systemModular.systemFunction.ship'), ...usersShips()]

const fleetOf = (compId: string, ...first: OptionItem[]) =>
  loadOptions(() => staff.vesselListByCompId({ compId }), shipEntry, ...first)

/** All ships of the company, aboard as well. */
export const getFleetOptions = (...first: OptionItem[]) => fleetOf(ownCompany().compId, ...first)

/** The ships that a system document may apply to. */
export const getApplicableVesselOptions = (compId: string) =>
  fleetOf(compId, allOption('systemModular.systenFile.applyShip'))

/** What the summary of voyages is filtered by: ashore the company's ships after an entry for all, aboard the own one. */
export const getSummaryVesselOptions = () =>
  isShipAccount()
    ? [accountsShip()]
    : fleetOf(currentUser().compId ?? '', allOption('business.common.allShip'))
