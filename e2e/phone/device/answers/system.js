/* The phone itself: its screen, its settings, its dialogs. */
const {
  add,
  answers,
  commands,
  emit,
  granted,
  later,
  native,
  note,
  nothing,
  send,
  settings,
  start,
  WINDOW,
} = phone;
const { width, height } = WINDOW;

for (const [name, value] of Object.entries(native.flags)) {
  answers[`NativeReactNativeFeatureFlagsCxx.${name}`] = () => value;
}
add('NativeMicrotasksCxx', {
  queueMicrotask: (work) => void Promise.resolve().then(() => phone.run(work)),
});
add('NativeIdleCallbacksCxx', {
  requestIdleCallback: (work) =>
    later(() => work({ didTimeout: false, timeRemaining: () => 50 }), 1),
  cancelIdleCallback() {},
});
add('NativePerformanceCxx', {
  now: phone.now,
});
add('PlatformConstants', {
  getConstants: () => ({
    Version: 36,
    Release: '16',
    Serial: 'unknown',
    Fingerprint: 'headless/phone',
    Model: 'Headless',
    Manufacturer: 'Headless',
    Brand: 'Headless',
    isTesting: false,
    reactNativeVersion: { major: 0, minor: 88, patch: 2, prerelease: null },
    uiMode: 'normal',
  }),
});
const scale = 2.625;
const metrics = {
  width: width * scale,
  height: height * scale,
  scale,
  fontScale: 1,
  densityDpi: 420,
};
add('DeviceInfo', {
  getConstants: () => ({
    Dimensions: { windowPhysicalPixels: metrics, screenPhysicalPixels: metrics },
    isEdgeToEdge: true,
  }),
});
add('SourceCode', { getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) });
add('I18nManager', {
  getConstants: () => ({
    isRTL: false,
    doLeftAndRightSwapInRTL: true,
    localeIdentifier: 'en_US',
  }),
});
let appState = start.isInBackground ? 'background' : 'active';
add('AppState', {
  getConstants: () => ({ initialAppState: appState }),
  getCurrentAppState: (done) => later(() => done({ app_state: appState })),
});
/** The app leaves the screen, or comes back. */
commands.leave = () => emit('appStateDidChange', { app_state: (appState = 'background') });
commands.return = () => emit('appStateDidChange', { app_state: (appState = 'active') });
add('Appearance', { getColorScheme: () => 'light' });
add('StatusBarManager', { getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }) });
add('AccessibilityInfo', {
  isReduceMotionEnabled: (done) => later(() => done(false)),
  isTouchExplorationEnabled: (done) => later(() => done(false)),
  getRecommendedTimeoutMillis: (time, done) => later(() => done(time)),
  announceForAccessibility: (text) => note('said', text),
});
add('ExceptionsManager', {
  // A fatal one ends a release build at once.
  reportException({ message, stack, isFatal, extraData }) {
    const frames = stack.map(
      ({ methodName, lineNumber, column }) =>
        `    at ${methodName} (index.android.bundle:${lineNumber}:${column})`,
    );
    send({
      type: 'fault',
      kind: isFatal ? 'fatal' : 'error',
      text: message,
      stack: extraData?.rawStack ?? frames.join('\n'),
    });
  },
});
add('DialogManagerAndroid', {
  getConstants: () => ({
    buttonClicked: 'buttonClicked',
    dismissed: 'dismissed',
    buttonPositive: -1,
    buttonNegative: -2,
    buttonNeutral: -3,
  }),
  showAlert: (config, onError, onAction) => void (phone.alert = { config, onAction }),
});
/** A link from outside comes to the app that runs already. */
commands.link = (url) => emit('url', { url });
/** Answers the system's own dialog. */
commands.alert = (button) => {
  if (!phone.alert) throw new Error('No dialog of the system is open');
  const { config, onAction } = phone.alert;
  phone.alert = undefined;
  const key = {
    [config.buttonPositive]: -1,
    [config.buttonNegative]: -2,
    [config.buttonNeutral]: -3,
  }[button];
  later(() => onAction('buttonClicked', key));
  return config;
};
add('IntentAndroid', {
  getInitialURL: () => start.url ?? null,
  canOpenURL: () => true,
  openURL: (url) => void note('opened', url),
  openSettings: nothing,
});
add('Clipboard', { getString: () => '' });
add('ImageLoader', {
  getConstants: () => ({}),
  getSize: () => ({ width: 100, height: 100 }),
  getSizeWithHeaders: () => ({ width: 100, height: 100 }),
  prefetchImage: () => true,
  queryCache: () => ({}),
});
add('PermissionsAndroid', {
  checkPermission: () => true,
  shouldShowRequestPermissionRationale: () => false,
  requestMultiplePermissions: (names) => Object.fromEntries(names.map((name) => [name, 'granted'])),
});

const frame = { x: 0, y: 0, width, height };
add('RNCSafeAreaContext', {
  getConstants: () => ({
    initialWindowMetrics: { frame, insets: { top: 24, left: 0, bottom: 24, right: 0 } },
  }),
});

add('ExponentConstants', {
  constants: () => ({
    sessionId: '00000000-0000-4000-8000-000000000000',
    executionEnvironment: 'bare',
    statusBarHeight: 24,
    deviceName: 'Headless',
    systemFonts: ['normal', 'sans-serif', 'Roboto', 'monospace'],
    systemVersion: '16',
    manifest: JSON.stringify(settings),
    platform: { android: {} },
  }),
});

add('ExpoSplashScreen', {
  preventAutoHideAsync: () => true,
  hide: () => note('splash', 'hidden'),
  hideAsync: () => note('splash', 'hidden'),
});
const fonts = new Set();
add('ExpoFontLoader', {
  getLoadedFonts: () => [...fonts],
  loadAsync: (name) => void fonts.add(name),
});
add('ExpoAsset', {
  // Resources of the app are copied before somebody uses them as files.
  downloadAsync: (url, hash, type) =>
    url.startsWith('file:') ? url : `file:///data/user/0/app/cache/ExponentAsset-${hash}.${type}`,
});

add('ExpoCrypto', {
  randomUUID: () =>
    'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () =>
      Math.floor(Math.random() * 16).toString(16),
    ),
  getRandomValues(array) {
    const bytes = new Uint8Array(array.buffer, array.byteOffset, array.byteLength);
    for (let i = 0; i < bytes.length; i++) bytes[i] = Math.random() * 256;
  },
});
add('ExpoApplication', {
  applicationName: () => 'Halvardine',
  applicationId: () => 'com.halvardine.app',
  nativeApplicationVersion: () => '4.1.2',
  nativeBuildVersion: () => '1',
  androidId: () => '0123456789abcdef',
});

add('ExpoClipboard', {
  setStringAsync: (text) => (note('copied', text), true),
});
add('ExpoKeepAwake', { activate: () => true, deactivate: () => true });
add('ExpoCalendar', {
  createEventInCalendarAsync: (event) => (
    note('calendar', JSON.stringify(event)),
    { action: native.platform === 'ios' ? 'saved' : 'done', id: null }
  ),
});
add('CalendarNext', { getCalendarPermissions: granted, requestCalendarPermissions: granted });

add('RNPermissions', {
  check: () => 'granted',
  request: () => 'granted',
  requestMultiple: (names) => Object.fromEntries(names.map((name) => [name, 'granted'])),
});

const device = {
  isDevice: true,
  brand: 'Headless',
  manufacturer: 'Headless',
  modelName: 'Headless',
  designName: 'headless',
  productName: 'headless',
  deviceYearClass: 2025,
  totalMemory: 8e9,
  deviceType: 1,
  supportedCpuArchitectures: ['arm64-v8a'],
  osName: 'Android',
  osVersion: '16',
  osBuildId: 'HEADLESS',
  osInternalBuildId: 'HEADLESS',
  osBuildFingerprint: 'headless/phone',
  platformApiLevel: 36,
  deviceName: 'Headless',
};
for (const [name, value] of Object.entries(device)) answers[`ExpoDevice.${name}`] = () => value;
