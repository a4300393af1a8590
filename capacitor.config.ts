export default {
  appId: 'com.harbex.navora',
  appName: 'Navora',
  webDir: 'dist',
  // Android's WebView is updated separately and may be too old. Then the app shows outdated.html.
  android: { minWebViewVersion: 111 },
  server: { errorPath: 'outdated.html' },
  plugins: {
    // Native requests: the WebView would block the login cookie, since the server has another origin than the app.
    CapacitorHttp: { enabled: true },
    CapacitorCookies: { enabled: true },
    // "DARK" means light icons: the client is dark blue behind the status bar. "cover" draws the page below it.
    SystemBars: { style: 'DARK', initialViewportFitValueHint: 'cover' },
  },
}
