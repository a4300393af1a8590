import { inContainer } from './container'

/** Keeps the remembered password where the phone protects it. A browser has no such place: nothing is remembered. */
const name = 'password'
const phoneStore = () => import('@aparajita/capacitor-secure-storage')

export async function keepPassword(password: string) {
  if (inContainer) await (await phoneStore()).SecureStorage.set(name, password)
}
export async function recallPassword() {
  const remembered = inContainer && (await (await phoneStore()).SecureStorage.get(name))
  return typeof remembered === 'string' ? remembered : ''
}
export async function forgetPassword() {
  if (inContainer) await (await phoneStore()).SecureStorage.remove(name)
}
