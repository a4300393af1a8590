import { isNativeApp } from './nativeApp'

/** The login password is remembered only in the native app: browsers have no secure storage. */
const key = 'password'
const loadSecureStorage = () => import('@aparajita/capacitor-secure-storage')

export async function savePassword(password: string) {
  if (!isNativeApp) return
  const { SecureStorage, KeychainAccess } = await loadSecureStorage()
  // `ThisDeviceOnly`: backups don't contain it.
  await SecureStorage.set(key, password, false, false, KeychainAccess.whenUnlockedThisDeviceOnly)
}
export async function loadPassword() {
  const password = isNativeApp && (await (await loadSecureStorage()).SecureStorage.get(key, false))
  return typeof password === 'string' ? password : ''
}
export async function forgetPassword() {
  if (isNativeApp) await (await loadSecureStorage()).SecureStorage.remove(key)
}
