/**
 * Gives a native project what its configuration can't: the version, the oldest phones that it serves, the upright
 * screen, the colour behind the phone's signs, the right to save files, and what iOS says when it asks for the camera.
 * Runs by itself whenever a build is brought into the project.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'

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
    [/( *<uses-permission .*_EXTERNAL_STORAGE.*\n)*(?=<\/manifest>)/, storage.join('')],
  )
  // It lies behind the phone's signs where the page doesn't reach under them.
  change('android/app/src/main/res/values/styles.xml', [
    /(<style name="AppTheme\.NoActionBar" .*>)(\s*<item name="android:windowBackground">.*)?/,
    '$1\n        <item name="android:windowBackground">@color/sea</item>',
  ])
  writeFileSync(
    'android/app/src/main/res/values/sea.xml',
    `<resources><color name="sea">${sea}</color></resources>\n`,
  )
  mkdirSync('android/app/src/main/res/xml', { recursive: true })
  writeFileSync(
    'android/app/src/main/res/xml/nothing_leaves.xml',
    `<data-extraction-rules>${rules}</data-extraction-rules>\n`,
  )
}

const staysUpright =
  '<property android:name="android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true" />'
const sea = /name="theme-color" content="(.*?)"/.exec(readFileSync('index.html', 'utf8'))[1]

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
  NSPhotoLibraryUsageDescription: '<string>选择照片，作为附件上传。Chooses pictures to attach.</string>',
  NSPhotoLibraryAddUsageDescription: '<string>保存拍摄的照片。Saves the pictures taken.</string>',
}

function ios() {
  change(
    'ios/App/App.xcodeproj/project.pbxproj',
    [/CURRENT_PROJECT_VERSION = .*;/g, `CURRENT_PROJECT_VERSION = ${code};`],
    [/MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${version};`],
    [/IPHONEOS_DEPLOYMENT_TARGET = .*;/g, 'IPHONEOS_DEPLOYMENT_TARGET = 16.4;'],
  )
  const lines = Object.entries(added).map(([key, value]) => `\t<key>${key}</key>\n\t${value}\n`)
  const before = `(\t<key>(${Object.keys(added).join('|')})</key>\n.*\n)*`
  change(
    'ios/App/App/Info.plist',
    [/(<key>UISupportedInterfaceOrientations.*\s*<array>)[\s\S]*?(<\/array>)/g, `$1${upright.join('')}$2`],
    [new RegExp(`${before}(?=</dict>\\s*</plist>)`), lines.join('')],
  )
}

const projects = { android, ios }
projects[process.env.CAPACITOR_PLATFORM_NAME]?.()
