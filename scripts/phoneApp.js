/**
 * Sets in the native projects what Capacitor's configuration can't: version, minimum system, portrait orientation, icon,
 * colours, permissions with their explanations, and backup rules. Runs after each `cap sync`, so every change must also
 * work on a project that has it already.
 */
import { copyFileSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'

const { version } = JSON.parse(readFileSync('package.json', 'utf8'))
/** App stores only accept a new version with a higher code. */
const versionCode = 100003

function edit(file, ...replacements) {
  let text = readFileSync(file, 'utf8')
  for (const [pattern, replacement] of replacements) {
    if (!pattern.test(text)) throw new Error(`${file} has no ${pattern}`)
    text = text.replace(pattern, replacement)
  }
  writeFileSync(file, text)
}

/** The dark blue of the start screen. */
const themeColour = /name="theme-color" content="(.*?)"/.exec(readFileSync('index.html', 'utf8'))[1]

const portraitProperty =
  '<property android:name="android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true" />'

function android() {
  edit('android/variables.gradle', [/minSdkVersion = .*/, 'minSdkVersion = 26'])
  edit(
    'android/app/build.gradle',
    [/versionCode .*/, `versionCode ${versionCode}`],
    [/versionName .*/, `versionName "${version}"`],
  )
  // Android 10 and older need these permissions to save a file.
  const storage = ['READ', 'WRITE'].map(
    (access) =>
      `    <uses-permission android:name="android.permission.${access}_EXTERNAL_STORAGE" android:maxSdkVersion="29" />\n`,
  )
  // From Android 11 on, an app only finds the camera if it declares this query.
  const camera =
    '    <queries><intent><action android:name="android.media.action.IMAGE_CAPTURE" /></intent></queries>\n'
  edit(
    'android/app/src/main/AndroidManifest.xml',
    [
      /(android:name="\.MainActivity")(\s+android:screenOrientation="\w+")?/,
      '$1 android:screenOrientation="sensorPortrait"',
    ],
    // From Android 16 on, tablets ignore the orientation without this property.
    [
      /(\s*<property .*RESTRICTED_RESIZABILITY.*)?(?=\s*<intent-filter>)/,
      `\n\n            ${portraitProperty}`,
    ],
    // Keeps the login and cached data out of backups and transfers to another phone. Android 10 needs the last attribute
    // to save a file in the user's documents.
    [
      /android:allowBackup="\w+"(\s+android:(fullBackupContent|dataExtractionRules|requestLegacyExternalStorage)="[^"]*")*/,
      'android:allowBackup="false" android:fullBackupContent="false" android:dataExtractionRules="@xml/exclude_all_data" android:requestLegacyExternalStorage="true"',
    ],
    [/( *<.*(_EXTERNAL_STORAGE|IMAGE_CAPTURE).*\n)*(?=<\/manifest>)/, storage.join('') + camera],
  )
  const resources = 'android/app/src/main/res'
  mkdirSync(`${resources}/xml`, { recursive: true })
  writeFileSync(
    `${resources}/xml/exclude_all_data.xml`,
    `<data-extraction-rules>${extractionRules}</data-extraction-rules>\n`,
  )

  // The logo on the theme colour is both the icon and the splash screen. The colour is also the background of the status
  // bar if the page doesn't extend below it.
  const logo = readFileSync('src/assets/logo-on-dark.svg', 'utf8').matchAll(/<path fill="(.*?)" d="(.*?)"/g)
  const paths = Array.from(
    logo,
    ([, fill, d]) => `<path android:fillColor="${fill}" android:pathData="${d}" />`,
  )
  writeFileSync(
    `${resources}/mipmap-anydpi-v26/ic_launcher_foreground.xml`,
    `<vector xmlns:android="http://schemas.android.com/apk/res/android" android:width="108dp" android:height="108dp" android:viewportWidth="44" android:viewportHeight="44"><group android:translateX="10" android:translateY="10">${paths.join('')}</group></vector>\n`,
  )
  edit(`${resources}/values/ic_launcher_background.xml`, [/#\w+/, themeColour])
  edit(
    `${resources}/values/styles.xml`,
    [
      /(<style name="AppTheme\.NoActionBar" .*>)(\s*<item name="android:windowBackground">.*)?/,
      '$1\n        <item name="android:windowBackground">@color/ic_launcher_background</item>',
    ],
    [
      /(<style name="AppTheme\.NoActionBarLaunch" .*>)[\s\S]*?(?=\s*<\/style>)/,
      '$1\n        <item name="windowSplashScreenBackground">@color/ic_launcher_background</item>\n        <item name="windowSplashScreenAnimatedIcon">@mipmap/ic_launcher_foreground</item>',
    ],
  )
  for (const folder of readdirSync(resources)) rmSync(`${resources}/${folder}/splash.png`, { force: true })
}

/** Excludes all data of the app from backups and from transfers to another phone. */
const domains = ['root', 'file', 'database', 'sharedpref', 'external']
const exclusions = domains.map((domain) => `<exclude domain="${domain}" path="." />`).join('')
const extractionRules = ['cloud-backup', 'device-transfer']
  .map((tag) => `<${tag}>${exclusions}</${tag}>`)
  .join('')

const orientations = ['Portrait', 'PortraitUpsideDown'].map(
  (orientation) => `<string>UIInterfaceOrientation${orientation}</string>`,
)
/** Additional entries of `Info.plist`. */
const infoEntries = {
  // Without it the App Store demands that the screen rotates on tablets.
  UIRequiresFullScreen: '<true/>',
  // These two show the saved files in the Files app.
  UIFileSharingEnabled: '<true/>',
  LSSupportsOpeningDocumentsInPlace: '<true/>',
  NSCameraUsageDescription: '<string>拍摄照片，作为附件上传。Takes pictures to attach.</string>',
  NSMicrophoneUsageDescription: '<string>拍摄视频时录音。Records the sound of videos to attach.</string>',
  NSPhotoLibraryUsageDescription: '<string>选择照片，作为附件上传。Chooses pictures to attach.</string>',
  NSPhotoLibraryAddUsageDescription: '<string>保存拍摄的照片。Saves the pictures taken.</string>',
}

/** The App Store requires a reason for reading file timestamps: the app only reads those of its own files. */
const privacyManifest = `<?xml version="1.0" encoding="UTF-8"?>
<plist version="1.0">
<dict>
	<key>NSPrivacyAccessedAPITypes</key>
	<array>
		<dict>
			<key>NSPrivacyAccessedAPIType</key>
			<string>NSPrivacyAccessedAPICategoryFileTimestamp</string>
			<key>NSPrivacyAccessedAPITypeReasons</key>
			<array><string>C617.1</string></array>
		</dict>
	</array>
</dict>
</plist>
`

/** Runs at each launch, because the system may create the folder again. */
const excludeFromBackup = `
        // Who is logged in, and what they have read, stays out of the phone's backup.
        var library = FileManager.default.urls(for: .libraryDirectory, in: .userDomainMask)[0]
        var values = URLResourceValues()
        values.isExcludedFromBackup = true
        try? library.setResourceValues(values)`

function ios() {
  const app = 'ios/App/App'
  edit(
    'ios/App/App.xcodeproj/project.pbxproj',
    [/CURRENT_PROJECT_VERSION = .*;/g, `CURRENT_PROJECT_VERSION = ${versionCode};`],
    [/MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${version};`],
    [/IPHONEOS_DEPLOYMENT_TARGET = .*;/g, 'IPHONEOS_DEPLOYMENT_TARGET = 16.4;'],
    // Adds the privacy manifest to the resources: copies the four lines of `config.xml` with new ids.
    [
      /(.*PrivacyInfo.*\n)?(.*config\.xml.*\n)/g,
      (_match, _previous, line) =>
        line.replaceAll('2FAD976', '2FAD977').replaceAll('config.xml', 'PrivacyInfo.xcprivacy') + line,
    ],
  )
  edit('ios/App/CapApp-SPM/Package.swift', [/\.iOS\(\.v\d+\)/, '.iOS(.v16)'])
  writeFileSync(`${app}/PrivacyInfo.xcprivacy`, privacyManifest)
  const entries = Object.entries(infoEntries).map(([key, value]) => `\t<key>${key}</key>\n\t${value}\n`)
  const existingEntries = `(\t<key>(${Object.keys(infoEntries).join('|')})</key>\n.*\n)*`
  edit(
    `${app}/Info.plist`,
    [
      /(<key>UISupportedInterfaceOrientations.*\s*<array>)[\s\S]*?(<\/array>)/g,
      `$1${orientations.join('')}$2`,
    ],
    [new RegExp(`${existingEntries}(?=</dict>\\s*</plist>)`), entries.join('')],
  )
  edit(`${app}/AppDelegate.swift`, [
    /(didFinishLaunchingWithOptions.*\{)(\s*\/\/ Who is logged in[\s\S]*?setResourceValues.*)?/,
    `$1${excludeFromBackup}`,
  ])
  // The error page is about an outdated WebView, which only Android has. On iOS it would appear after any error.
  const { server, ...config } = JSON.parse(readFileSync(`${app}/capacitor.config.json`, 'utf8'))
  writeFileSync(
    `${app}/capacitor.config.json`,
    JSON.stringify({ ...config, server: { ...server, errorPath: undefined } }),
  )

  const assets = `${app}/Assets.xcassets`
  copyFileSync('scripts/icon.png', `${assets}/AppIcon.appiconset/AppIcon-512@2x.png`)
  const splash = `${assets}/Splash.imageset`
  rmSync(splash, { recursive: true, force: true })
  mkdirSync(splash)
  copyFileSync('scripts/icon.png', `${splash}/icon.png`)
  const images = [{ idiom: 'universal', filename: 'icon.png', scale: '3x' }]
  writeFileSync(`${splash}/Contents.json`, JSON.stringify({ images, info: { version: 1, author: 'xcode' } }))
  const [red, green, blue] = themeColour.match(/\w\w/g).map((hex) => Number.parseInt(hex, 16) / 255)
  edit(
    `${app}/Base.lproj/LaunchScreen.storyboard`,
    [/contentMode="\w+"/, 'contentMode="center"'],
    [
      /<color key="backgroundColor".*\/>/,
      `<color key="backgroundColor" red="${red}" green="${green}" blue="${blue}" alpha="1" colorSpace="custom" customColorSpace="sRGB"/>`,
    ],
  )
}

const projects = { android, ios }
projects[process.env.CAPACITOR_PLATFORM_NAME]?.()
