import { Capacitor } from '@capacitor/core'

/** Whether the client runs in a phone container, rather than in a browser. */
export const isNativeApp = Capacitor.isNativePlatform()
export const isAndroid = Capacitor.getPlatform() === 'android'
export const isIphone = Capacitor.getPlatform() === 'ios'

/**
 * A form as a phone's container sends it unharmed. Of a form with files it would keep one byte for each letter of their
 * names, so it gets the whole form written out as one file.
 */
export async function serializeForm(form: FormData) {
  const written = new Response(form)
  const type = written.headers.get('Content-Type') ?? ''
  return { data: new File([await written.blob()], '', { type }), headers: { 'Content-Type': type } }
}
