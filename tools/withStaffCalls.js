const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const {
  withDangerousMod,
  withInfoPlist,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins');

/* Prepares the generated phone projects for the voice library, which brings no such plugin. */

function insertAfter(text, place, addition) {
  if (!text.includes(place)) throw new Error(`The phone project has no "${place}" any more.`);
  return text.replace(place, () => place + addition);
}

/** The library's parts find each other through this object. */
const withCallsInApplication = (config) =>
  withMainApplication(config, (given) => {
    const { modResults } = given;
    modResults.contents = insertAfter(
      modResults.contents,
      'super.onCreate()',
      '\n    com.twiliovoicereactnative.VoiceApplicationProxy(this).onCreate()',
    );
    return given;
  });

/**
 * A tap on the notice of a call comes as an intent. The library's own `onCreate` isn't called: it
 * would ask everybody for the microphone at the first start. When the phone brings the app back, it
 * hands over the intent of the last start again: the library crashes on that of a call that is over.
 */
const withCallsInActivity = (config) =>
  withMainActivity(config, (given) => {
    const { modResults } = given;
    const withField = insertAfter(
      modResults.contents,
      'class MainActivity : ReactActivity() {',
      `
  private val calls = com.twiliovoicereactnative.VoiceActivityProxy(this) { }

  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    calls.onNewIntent(intent)
  }
`,
    );
    modResults.contents = insertAfter(
      withField,
      'super.onCreate(null)',
      `
    val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState == null && !isFromHistory) calls.onNewIntent(intent)`,
    );
    return given;
  });

/** Only one library receives Firebase's messages. That is ours for notices, which hands calls on. */
const withOneReceiver = (config) =>
  withDangerousMod(config, [
    'android',
    (given) => {
      const values = join(given.modRequest.platformProjectRoot, 'app/src/main/res/values');
      const name = 'twiliovoicereactnative_firebasemessagingservice_enabled';
      mkdirSync(values, { recursive: true });
      writeFileSync(
        join(values, 'calls.xml'),
        `<resources>\n  <bool name="${name}">false</bool>\n</resources>\n`,
      );
      return given;
    },
  ]);

const withCallsInBackground = (config) =>
  withInfoPlist(config, (given) => {
    const modes = given.modResults.UIBackgroundModes ?? [];
    given.modResults.UIBackgroundModes = [...new Set([...modes, 'audio', 'voip'])];
    return given;
  });

module.exports = (config) =>
  [withCallsInApplication, withCallsInActivity, withOneReceiver, withCallsInBackground].reduce(
    (prepared, step) => step(prepared),
    config,
  );
