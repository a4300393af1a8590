import { Capacitor } from '@capacitor/core'

/** Whether the client runs as a native app rather than in a browser. */
export const isNativeApp = Capacitor.isNativePlatform()
export const isAndroid = Capacitor.getPlatform() === 'android'
export const isIphone = Capacitor.getPlatform() === 'ios'

/**
 * Converts a form with files for the native app, whose HTTP plugin would garble Chinese file names: the whole multipart
 * body is sent as one file.
 */
export async function serializeForm(form: FormData) {
  const response = new Response(form)
  const type = response.headers.get('Content-Type') ?? ''
  return { data: new File([await response.blob()], '', { type }), headers: { 'Content-Type': type } }
}
