const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const {
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
  withMainActivity,
  withMainApplication,
  withProjectBuildGradle,
} = require('expo/config-plugins');
const { insertAfter } = require('./projectText');

/* Prepares the generated phone projects for the voice library, which brings no such plugin. */

const edit = (withFile, place, addition) => (config) =>
  withFile(config, (given) => {
    given.modResults.contents = insertAfter(given.modResults.contents, place, addition);
    return given;
  });

/** The library's parts find each other through this object. Its notices may outlive a run of the app. */
const withCallsInApplication = edit(
  withMainApplication,
  'super.onCreate()',
  `
    com.twiliovoicereactnative.VoiceApplicationProxy(this).onCreate()
    com.twiliovoicereactnative.CallWindow.clearOldNotices(this)`,
);

/** A tap on the notice of a call comes as an intent: `native/CallWindow.java` answers it. */
const withCallsInActivity = (config) =>
  edit(
    withMainActivity,
    'super.onCreate(null)',
    '\n    com.twiliovoicereactnative.CallWindow.open(this, intent)',
  )(
    edit(
      withMainActivity,
      'class MainActivity : ReactActivity() {',
      `
  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    com.twiliovoicereactnative.CallWindow.open(this, intent)
  }
`,
    )(config),
  );

/** The library asks for an older Android than its own dependencies do. */
const withNewAndroid = edit(
  withProjectBuildGradle,
  'apply plugin: "expo-root-project"',
  '\next.TwilioVoiceReactNative_compileSdkVersion = ext.compileSdkVersion',
);

/** The library's native code looks these classes up by their names, which a release build shortens. */
const KEPT = `
# Calls
-keep class com.twilio.** { *; }
-keep class com.twiliovoicereactnative.** { *; }
-keep class tvo.webrtc.** { *; }
-dontwarn tvo.webrtc.**
-keepattributes InnerClasses
`;

/** Only one library receives Firebase's messages. That is ours for notices, which hands calls on. */
const ONE_RECEIVER = `<resources>
  <bool name="twiliovoicereactnative_firebasemessagingservice_enabled">false</bool>
</resources>
`;

const withAndroidFiles = (config) =>
  withDangerousMod(config, [
    'android',
    (given) => {
      const app = join(given.modRequest.platformProjectRoot, 'app');
      const rules = join(app, 'proguard-rules.pro');
      const text = readFileSync(rules, 'utf8');
      if (!text.includes(KEPT)) writeFileSync(rules, text + KEPT);
      mkdirSync(join(app, 'src/main/res/values'), { recursive: true });
      writeFileSync(join(app, 'src/main/res/values/calls.xml'), ONE_RECEIVER);
      return given;
    },
  ]);

const withCallsInBackground = (config) =>
  withInfoPlist(config, (given) => {
    const modes = given.modResults.UIBackgroundModes ?? [];
    given.modResults.UIBackgroundModes = [...new Set([...modes, 'audio', 'voip'])];
    return given;
  });

/**
 * A call starts an app that isn't running, but without its window, and React Native begins only with
 * that. So nothing would ring, and after a few such calls Apple delivers none any more. On the phones
 * of staff (`platform/callLine.ts` leaves the mark) React Native therefore begins without a window,
 * which finds it running later. Swift's own name for the method depends on the compiler, so it is
 * called by that of Objective-C.
 */
const withCallsAtStart = (config) =>
  edit(
    withAppDelegate,
    'reactNativeFactory = factory\n',
    `
    if UserDefaults.standard.bool(forKey: "takesCalls") {
      // Whoever opens the app has its window by then.
      DispatchQueue.main.asyncAfter(deadline: .now() + 0.2) {
        guard application.connectedScenes.isEmpty else { return }
        unsafeBitCast(factory.rootViewFactory, to: StartsWithoutWindow.self).start(
          nil,
          bundle: factory.bundleConfiguration,
          menu: factory.devMenuConfiguration ?? RCTDevMenuConfiguration.default()
        )
      }
    }
`,
  )(
    edit(
      withAppDelegate,
      'import ReactAppDependencyProvider\n',
      `
@objc private protocol StartsWithoutWindow {
  @objc(initializeReactHostWithLaunchOptions:bundleConfiguration:devMenuConfiguration:)
  func start(_ options: NSDictionary?, bundle: AnyObject, menu: AnyObject)
}
`,
    )(config),
  );

module.exports = (config) =>
  [
    withCallsInApplication,
    withCallsInActivity,
    withNewAndroid,
    withAndroidFiles,
    withCallsInBackground,
    withCallsAtStart,
  ].reduce((prepared, step) => step(prepared), config);
