import { staff, type Vessel, vessel } from '../../api/shared'
import { aboard, currentUser, userInfo } from '../../app/account'
import { byLanguage } from '../../i18n'
import { all, filledBy, type OptionItem, option } from '.'

// The ships that a list is filtered by and a form offers. A ship's account gets its own ones, mostly without an entry
// for all of them.

const shipEntry = (ship: Vessel) => option(byLanguage(ship.vesselName, ship.vesselNameEn), ship.vesselId)

const usersShips = () => (currentUser().vessels ?? []).map(shipEntry)

const companysShips = (...first: OptionItem[]) =>
  filledBy(
    () => vessel.getUserVesselListByStatus({ compId: currentUser().compId ?? undefined }),
    shipEntry,
    ...first,
  )

/** The ship that the account belongs to; its name is kept in one language only. */
const accountsShip = () => option(userInfo().vesselName, userInfo().vesselId)

export const getUserVesselOptions = () =>
  aboard() ? usersShips() : [all('business.common.allShip'), ...usersShips()]

export const getUserVesselOptionsNoAll = usersShips

export const getStoredVesselFilterOptions = () =>
  aboard() ? usersShips() : [all('wb.common.allShips'), ...usersShips()]

export const getVesselFilterOptions = () =>
  aboard() ? usersShips() : companysShips(all('business.common.allShip'))

export const getVesselOptions = () => (aboard() ? usersShips() : companysShips())

export const getAllVesselFilterOptions = () => [
  all('wb.common.allShips'),
  ...(aboard() ? [accountsShip()] : usersShips()),
]

export const getSystemFileVesselOptions = () =>
  aboard() ? [accountsShip()] : [all('systemModular.systemFunction.ship'), ...usersShips()]

export const getApplicableVesselOptions = (compId: string) =>
  filledBy(staff.vesselListByCompId({ compId }), shipEntry, all('systemModular.systenFile.applyShip'))
