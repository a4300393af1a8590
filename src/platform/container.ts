import { Capacitor } from '@capacitor/core'

/** Whether the client runs in a phone container, rather than in a browser. */
export const inContainer = Capacitor.isNativePlatform()
