import type { CapacitorConfig } from '@capacitor/cli'

const config: CapacitorConfig = {
  appId: 'com.harbex.navora',
  appName: 'Navora',
  webDir: 'dist',
  // From Android 15 on the system's bars would lie over the page.
  android: { adjustMarginsForEdgeToEdge: 'auto' },
  // The server's answers come with its login cookie, from another origin than the app's own files.
  plugins: { CapacitorHttp: { enabled: true }, CapacitorCookies: { enabled: true } },
}

export default config
