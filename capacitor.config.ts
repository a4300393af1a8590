import type { CapacitorConfig } from '@capacitor/cli'

const config: CapacitorConfig = {
  appId: 'com.harbex.navora',
  appName: 'Navora',
  webDir: 'dist',
  // The server's answers come with its login cookie, from another origin than the app's own files.
  plugins: { CapacitorHttp: { enabled: true }, CapacitorCookies: { enabled: true } },
}

export default config
