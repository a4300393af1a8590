/**
 * Gives a native project what its configuration can't: the version, the oldest phones that it serves, the upright
 * screen, the client's mark and colour, what it may do on the phone and what it says when it asks for that, and what
 * stays out of backups. Runs by itself whenever a build is brought into the project.
 */
import { copyFileSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'

const { version } = JSON.parse(readFileSync('package.json', 'utf8'))
/** The stores take a version only with a higher code than the last one had. */
const code = 100003

function change(file, ...changes) {
  let text = readFileSync(file, 'utf8')
  for (const [place, becomes] of changes) {
    if (!place.test(text)) throw new Error(`${file} has no ${place}`)
    text = text.replace(place, becomes)
  }
  writeFileSync(file, text)
}

/** The dark blue on which the client begins. */
const sea = /name="theme-color" content="(.*?)"/.exec(readFileSync('index.html', 'utf8'))[1]

const staysUpright =
  '<property android:name="android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true" />'

function android() {
  change('android/variables.gradle', [/minSdkVersion = .*/, 'minSdkVersion = 26'])
  change(
    'android/app/build.gradle',
    [/versionCode .*/, `versionCode ${code}`],
    [/versionName .*/, `versionName "${version}"`],
  )
  // Android 10 and older ask for it before they save a file.
  const storage = ['READ', 'WRITE'].map(
    (right) =>
      `    <uses-permission android:name="android.permission.${right}_EXTERNAL_STORAGE" android:maxSdkVersion="29" />\n`,
  )
  // From Android 11 on nobody sees the camera who doesn't say that they look for it.
  const camera =
    '    <queries><intent><action android:name="android.media.action.IMAGE_CAPTURE" /></intent></queries>\n'
  change(
    'android/app/src/main/AndroidManifest.xml',
    [
      /(android:name="\.MainActivity")(\s+android:screenOrientation="\w+")?/,
      '$1 android:screenOrientation="sensorPortrait"',
    ],
    // Tablets from Android 16 on turn the screen all the same without this.
    [/(\s*<property .*RESTRICTED_RESIZABILITY.*)?(?=\s*<intent-filter>)/, `\n\n            ${staysUpright}`],
    // The phone's backup, and its transfer to another phone, leave out who is logged in and what they have read.
    // Without the last one Android 10 saves no file among the user's documents.
    [
      /android:allowBackup="\w+"(\s+android:(fullBackupContent|dataExtractionRules|requestLegacyExternalStorage)="[^"]*")*/,
      'android:allowBackup="false" android:fullBackupContent="false" android:dataExtractionRules="@xml/nothing_leaves" android:requestLegacyExternalStorage="true"',
    ],
    [/( *<.*(_EXTERNAL_STORAGE|IMAGE_CAPTURE).*\n)*(?=<\/manifest>)/, storage.join('') + camera],
  )
  const resources = 'android/app/src/main/res'
  mkdirSync(`${resources}/xml`, { recursive: true })
  writeFileSync(
    `${resources}/xml/nothing_leaves.xml`,
    `<data-extraction-rules>${rules}</data-extraction-rules>\n`,
  )

  // The mark on the sea is the icon and the picture of the start. The sea also lies behind the phone's signs where the
  // page doesn't reach under them.
  const mark = readFileSync('src/assets/logo-on-dark.svg', 'utf8').matchAll(/<path fill="(.*?)" d="(.*?)"/g)
  const paths = Array.from(
    mark,
    ([, fill, d]) => `<path android:fillColor="${fill}" android:pathData="${d}" />`,
  )
  writeFileSync(
    `${resources}/mipmap-anydpi-v26/ic_launcher_foreground.xml`,
    `<vector xmlns:android="http://schemas.android.com/apk/res/android" android:width="108dp" android:height="108dp" android:viewportWidth="44" android:viewportHeight="44"><group android:translateX="10" android:translateY="10">${paths.join('')}</group></vector>\n`,
  )
  change(`${resources}/values/ic_launcher_background.xml`, [/#\w+/, sea])
  change(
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
  for (const place of readdirSync(resources)) rmSync(`${resources}/${place}/splash.png`, { force: true })
}

/** Nothing of the app's own goes into a backup or to another phone. */
const places = ['root', 'file', 'database', 'sharedpref', 'external']
const nothing = places.map((domain) => `<exclude domain="${domain}" path="." />`).join('')
const rules = ['cloud-backup', 'device-transfer'].map((way) => `<${way}>${nothing}</${way}>`).join('')

const upright = ['Portrait', 'PortraitUpsideDown'].map(
  (way) => `<string>UIInterfaceOrientation${way}</string>`,
)
/** What the project lacks. Without the first the store wants tablets to turn the screen. */
const added = {
  UIRequiresFullScreen: '<true/>',
  // These two show the saved files among the user's own.
  UIFileSharingEnabled: '<true/>',
  LSSupportsOpeningDocumentsInPlace: '<true/>',
  NSCameraUsageDescription: '<string>拍摄照片，作为附件上传。Takes pictures to attach.</string>',
  NSMicrophoneUsageDescription: '<string>拍摄视频时录音。Records the sound of videos to attach.</string>',
  NSPhotoLibraryUsageDescription: '<string>选择照片，作为附件上传。Chooses pictures to attach.</string>',
  NSPhotoLibraryAddUsageDescription: '<string>保存拍摄的照片。Saves the pictures taken.</string>',
}

/** The store wants to know why the app looks at the age of files: they are those that it has saved itself. */
const privacy = `<?xml version="1.0" encoding="UTF-8"?>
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

/** Marked anew at each launch: the phone may make the folder's parts again. */
const staysHere = `
        // Who is logged in, and what they have read, stays out of the phone's backup.
        var library = FileManager.default.urls(for: .libraryDirectory, in: .userDomainMask)[0]
        var apart = URLResourceValues()
        apart.isExcludedFromBackup = true
        try? library.setResourceValues(apart)`

function ios() {
  const app = 'ios/App/App'
  change(
    'ios/App/App.xcodeproj/project.pbxproj',
    [/CURRENT_PROJECT_VERSION = .*;/g, `CURRENT_PROJECT_VERSION = ${code};`],
    [/MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${version};`],
    [/IPHONEOS_DEPLOYMENT_TARGET = .*;/g, 'IPHONEOS_DEPLOYMENT_TARGET = 16.4;'],
    // It belongs to the app's resources as another file does, whose four lines it repeats.
    [
      /(.*PrivacyInfo.*\n)?(.*config\.xml.*\n)/g,
      (_lines, _former, line) =>
        line.replaceAll('2FAD976', '2FAD977').replaceAll('config.xml', 'PrivacyInfo.xcprivacy') + line,
    ],
  )
  change('ios/App/CapApp-SPM/Package.swift', [/\.iOS\(\.v\d+\)/, '.iOS(.v16)'])
  writeFileSync(`${app}/PrivacyInfo.xcprivacy`, privacy)
  const lines = Object.entries(added).map(([key, value]) => `\t<key>${key}</key>\n\t${value}\n`)
  const before = `(\t<key>(${Object.keys(added).join('|')})</key>\n.*\n)*`
  change(
    `${app}/Info.plist`,
    [/(<key>UISupportedInterfaceOrientations.*\s*<array>)[\s\S]*?(<\/array>)/g, `$1${upright.join('')}$2`],
    [new RegExp(`${before}(?=</dict>\\s*</plist>)`), lines.join('')],
  )
  change(`${app}/AppDelegate.swift`, [
    /(didFinishLaunchingWithOptions.*\{)(\s*\/\/ Who is logged in[\s\S]*?setResourceValues.*)?/,
    `$1${staysHere}`,
  ])
  // Only Android's WebView can be too old; here the page about it would follow any other mishap.
  const { server, ...config } = JSON.parse(readFileSync(`${app}/capacitor.config.json`, 'utf8'))
  writeFileSync(
    `${app}/capacitor.config.json`,
    JSON.stringify({ ...config, server: { ...server, errorPath: undefined } }),
  )

  const pictures = `${app}/Assets.xcassets`
  copyFileSync('scripts/icon.png', `${pictures}/AppIcon.appiconset/AppIcon-512@2x.png`)
  const start = `${pictures}/Splash.imageset`
  rmSync(start, { recursive: true, force: true })
  mkdirSync(start)
  copyFileSync('scripts/icon.png', `${start}/icon.png`)
  const images = [{ idiom: 'universal', filename: 'icon.png', scale: '3x' }]
  writeFileSync(`${start}/Contents.json`, JSON.stringify({ images, info: { version: 1, author: 'xcode' } }))
  const [red, green, blue] = sea.match(/\w\w/g).map((part) => Number.parseInt(part, 16) / 255)
  change(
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
