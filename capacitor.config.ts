export default {
  appId: 'com.harbex.navora',
  appName: 'Navora',
  webDir: 'dist',
  // On Android the client runs in a part of the phone that is updated by itself, or isn't.
  android: { minWebViewVersion: 111 },
  server: { errorPath: 'outdated.html' },
  plugins: {
    // The server's answers come with its login cookie, from another origin than the app's own files.
    CapacitorHttp: { enabled: true },
    CapacitorCookies: { enabled: true },
    // Light signs: behind them lies the client's dark blue. The page reaches under them from the start.
    SystemBars: { style: 'DARK', initialViewportFitValueHint: 'cover' },
  },
}
