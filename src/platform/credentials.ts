import { isNativeApp } from './nativeApp'

/** Keeps the remembered password where the phone protects it. A browser has no such place: nothing is remembered. */
const name = 'password'
const phoneStore = () => import('@aparajita/capacitor-secure-storage')

export async function keepPassword(password: string) {
  if (!isNativeApp) return
  const { SecureStorage, KeychainAccess } = await phoneStore()
  // It stays on this phone: a backup doesn't bring it to another one.
  await SecureStorage.set(name, password, false, false, KeychainAccess.whenUnlockedThisDeviceOnly)
}
export async function recallPassword() {
  const remembered = isNativeApp && (await (await phoneStore()).SecureStorage.get(name, false))
  return typeof remembered === 'string' ? remembered : ''
}
export async function forgetPassword() {
  if (isNativeApp) await (await phoneStore()).SecureStorage.remove(name)
}
