import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { runPackage } from './run.ts';
import { root } from './setUp.mjs';

/** What only a phone would miss, by the files of the generated projects. */
const EXPECTED: Record<string, string[]> = {
  // Calls, which find their classes by name.
  'proguard-rules.pro': [
    '-keep class com.twilio.** { *; }',
    '-keep class com.twiliovoicereactnative.** { *; }',
    '-keep class tvo.webrtc.** { *; }',
    '-dontwarn com.stripe.android.pushProvisioning.**',
  ],
  'app/src/main/AndroidManifest.xml': [
    'android:allowBackup="false"',
    'android:supportsRtl="false"',
    '<provider android:name="com.reactnativestripesdk.StripeFileProvider" tools:node="remove"/>',
    ...['CAMERA', 'RECORD_AUDIO', 'BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'WRITE_CALENDAR'].map(
      (name) => `<uses-permission android:name="android.permission.${name}"/>`,
    ),
  ],
  'MainActivity.kt': ['super.onCreate(null)\n    com.twiliovoicereactnative.CallWindow.open('],
  'MainApplication.kt': ['VoiceApplicationProxy(this).onCreate()', 'add(phone.PhonePackage())'],
  'com/twiliovoicereactnative/CallWindow.java': ['return "CallWindow";'],
  'phone/KeptNotices.java': ['return "KeptNotices";'],
  'phone/WebData.java': ['return "WebData";'],
  'app/build.gradle': ['implementation("androidx.webkit:webkit:1.14.0")'],

  // An iPhone ends an app that uses one of these without a reason.
  'Info.plist': [
    ...['Camera', 'Microphone', 'PhotoLibrary', 'PhotoLibraryAdd', 'LocationWhenInUse'],
    ...['BluetoothAlways', 'CalendarsWriteOnlyAccess'],
  ]
    .map((name) => `<key>NS${name}UsageDescription</key>`)
    .concat('<string>voip</string>', '<string>audio</string>'),
  'Halvardine.entitlements': ['passkit.pass-presentation-suppression'],
  'AppDelegate.swift': ['UserDefaults.standard.bool(forKey: "takesCalls")'],
  'project.pbxproj': ['WebData.m in Sources', 'ringtone.wav in Resources'],
};

/** What the native code relies on by name, so that no compiler would tell. */
const PACKAGES: Record<string, string> = {
  'react-native/Libraries/AppDelegate/RCTRootViewFactory.h':
    '- (void)initializeReactHostWithLaunchOptions:',
  'react-native-webview/android/gradle.properties': 'webkitVersion=1.14.0',
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java':
    'request.deny();',
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebViewModuleImpl.java':
    'if (isCaptureEnabled && needsCameraPermission()) {',
};

function findMissing(project: string) {
  const files = ['android', 'ios'].flatMap((platform) =>
    readdirSync(join(project, platform), { recursive: true, encoding: 'utf8' }).map((file) =>
      join(platform, file).replaceAll('\\', '/'),
    ),
  );
  const generated = Object.entries(EXPECTED).flatMap(([name, texts]) => {
    const file = files.find((path) => path.endsWith(`/${name}`));
    const content = file ? readFileSync(join(project, file), 'utf8') : '';
    return texts.filter((text) => !content.includes(text)).map((text) => `${name}: ${text}`);
  });
  const installed = Object.entries(PACKAGES)
    .filter(
      ([file, text]) => !readFileSync(join(root, 'node_modules', file), 'utf8').includes(text),
    )
    .map(([file, text]) => `${file}: ${text}`);
  return [...generated, ...installed];
}

/** The phone projects are generated from a copy: in the checkout they would change its files. */
export async function checkPhoneProjects() {
  const copy = mkdtempSync(join(tmpdir(), 'phone-projects-'));
  const left = ['node_modules', '.git', 'build', 'android', 'ios', '.expo'];
  try {
    cpSync(root, copy, { recursive: true, filter: (path) => !left.includes(relative(root, path)) });
    symlinkSync(join(root, 'node_modules'), join(copy, 'node_modules'));
    const settings = { CI: '1', ENABLE_PASS_PRESENT_SUPPRESSION: 'true' };
    await runPackage('expo/bin/cli', ['prebuild', '--no-install'], settings, copy);
    const missing = findMissing(copy);
    if (missing.length > 0) throw new Error(`The phone projects lack\n${missing.join('\n')}`);
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}
