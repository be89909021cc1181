/* What an iPhone answers otherwise than answers/ say, and how it is used. */
const {
  add,
  all,
  answers,
  commands,
  emit,
  fault,
  later,
  native,
  note,
  nothing,
  sendEvent,
  settings,
  start,
  WINDOW,
} = phone;
const { width, height } = WINDOW;
const insets = { top: 59, left: 0, bottom: 34, right: 0 };

add('PlatformConstants', {
  getConstants: () => ({
    osVersion: '26.0',
    systemName: 'iOS',
    interfaceIdiom: 'phone',
    forceTouchAvailable: false,
    isTesting: false,
    isMacCatalyst: false,
    reactNativeVersion: { major: 0, minor: 88, patch: 2, prerelease: null },
  }),
});
const metrics = { width, height, scale: 3, fontScale: 1 };
add('DeviceInfo', {
  getConstants: () => ({
    Dimensions: { window: metrics, screen: metrics },
    isIPhoneX_deprecated: true,
  }),
});
add('SourceCode', {
  getConstants: () => ({
    scriptURL: 'file:///var/containers/Bundle/Application/headless/main.jsbundle',
  }),
});
add('StatusBarManager', {
  getConstants: () => ({ HEIGHT: 59, DEFAULT_BACKGROUND_COLOR: 0 }),
  getHeight: (done) => later(() => done({ height: 59 })),
});
for (const name of Object.keys(native.turbo.AccessibilityManager.methods)) {
  if (name.startsWith('getCurrent'))
    answers[`AccessibilityManager.${name}`] = (done) => later(() => done(false));
}
add('RNCSafeAreaContext', {
  getConstants: () => ({
    initialWindowMetrics: { frame: { x: 0, y: 0, width, height }, insets },
  }),
});
add('LinkingManager', {
  getInitialURL: () => start.url ?? null,
  canOpenURL: () => true,
  openURL: (url) => (note('opened', url), true),
  openSettings: nothing,
});
const kept = new Map(start.memory?.settings);
add('SettingsManager', {
  getConstants: () => ({ settings: Object.fromEntries(kept) }),
  setValues(values) {
    for (const [name, value] of Object.entries(values)) kept.set(name, value);
  },
  deleteValues: (names) => names.forEach((name) => kept.delete(name)),
});
const { memory } = commands;
commands.memory = () => ({ ...memory(), settings: [...kept] });
add('AlertManager', {
  alertWithArgs: (config, onAction) => void (phone.alert = { config, onAction }),
});
commands.alert = (button) => {
  if (!phone.alert) throw new Error('No dialog of the system is open');
  const { config, onAction } = phone.alert;
  phone.alert = undefined;
  const found = config.buttons
    .map((one) => Object.entries(one)[0])
    .find(([, text]) => text === button);
  later(() => onAction(Number(found[0]), ''));
  return config;
};

/* Animations come one by one, and end with a call instead of an event. */
const batch = (index, ...args) =>
  answers['NativeAnimatedModule.queueAndExecuteBatchedOperations']([index, ...args]);
const ends = new Map();
add('NativeAnimatedTurboModule', {
  createAnimatedNode: (tag, config) => void phone.animated.set(tag, config.value ?? 0),
  getValue: (tag, done) => later(() => done(phone.animated.get(tag) ?? 0)),
  startListeningToAnimatedNodeValue: (tag) => batch(4, tag),
  stopListeningToAnimatedNodeValue: (tag) => batch(5, tag),
  startAnimatingNode(id, tag, config, done) {
    ends.set(id, done);
    batch(8, id, tag, config);
  },
  stopAnimation: (id) => batch(9, id),
  setAnimatedNodeValue: (tag, value) => batch(10, tag, value),
});
phone.tellAnimationEnd = ({ animationId, ...end }) => {
  const done = ends.get(animationId);
  ends.delete(animationId);
  if (done) later(() => done(end));
};

/*
 * RCTNetworking.mm: the phone numbers the requests, and takes paths for files. A request with a file that
 * isn't there gets neither a number nor any end.
 */
let requests = 0;
const { 'Networking.sendRequest': sendRequest } = answers;
add('Networking', {
  sendRequest({ method, url, data, headers, responseType, incrementalUpdates, timeout }, done) {
    const formData = data.formData?.map((part) => ({
      ...part,
      headers: Object.entries(part.headers),
      uri: part.uri?.replace(/^\//, 'file:///'),
    }));
    if (formData?.some(({ uri }) => uri && !phone.files.has(uri))) return;
    const id = ++requests;
    later(() => done(id));
    later(
      () =>
        sendRequest(
          method,
          url,
          id,
          Object.entries(headers),
          formData ? { formData } : data,
          responseType,
          incrementalUpdates,
          timeout,
        ),
      1,
    );
  },
});
add('BlobModule', { getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }) });
add('ImageLoader', { getSize: () => [100, 100], prefetchImageWithMetadata: () => true });

/* Expo */
add('ExponentConstants', {
  constants: () => ({
    sessionId: '00000000-0000-4000-8000-000000000000',
    executionEnvironment: 'bare',
    statusBarHeight: 59,
    deviceName: 'Headless',
    systemFonts: ['System'],
    systemVersion: '26.0',
    manifest: settings,
    platform: {
      ios: {
        buildNumber: '1',
        platform: 'iPhone17,1',
        userInterfaceIdiom: 'handset',
        model: null,
      },
    },
  }),
});
native.expo.ExpoSecureStore.values.forEach(
  (name, i) => (answers[`ExpoSecureStore.${name}`] = () => i),
);
add('ExpoApplication', { getIosIdForVendorAsync: () => '00000000-0000-4000-8000-000000000001' });
const device = {
  brand: 'Apple',
  manufacturer: 'Apple',
  modelId: 'iPhone17,1',
  modelName: 'iPhone',
  osName: 'iOS',
  osVersion: '26.0',
};
for (const [name, value] of Object.entries(device)) answers[`ExpoDevice.${name}`] = () => value;
add('ExpoNotificationsEmitter', {
  getLastNotificationResponse: nothing,
  clearLastNotificationResponse() {},
});
add('ExpoClipboard', { isPasteButtonAvailable: () => true });
add('ExpoStatusBar', { getVerticalBarEdge: nothing, setVerticalBarBehavior() {} });

/*
 * Calls come past Firebase, once the app awaits them. `answer` answers in the phone's own window; the
 * library goes on naming an invitation that has been answered.
 */
add('NativeRNFBTurboMessaging', {
  registerForRemoteNotifications: nothing,
  signalBackgroundMessageHandlerSet() {},
  completeNotificationProcessing() {},
});
const voice = (name, ...args) => answers[`TwilioVoiceReactNative.${name}`](...args);
const { hangUp } = commands;
const { 'TwilioVoiceReactNative.callInvite_reject': reject } = answers;
let invites = [];
let isAwaited = false;
commands.ring = async (from) => {
  // The phone keeps the call for an app that it has just started.
  for (let i = 0; i < 50 && !isAwaited; i++) await new Promise((resolve) => later(resolve, 100));
  if (!isAwaited) throw new Error('The app awaits no calls');
  voice('voice_handleEvent', { twi_call_sid: 'CA1', twi_from: from, twi_to: 'client:staff' });
};
commands.wake = ({ data }) => commands.ring(data.twi_from);
commands.answer = () => void voice('callInvite_accept', 'invite');
commands.hangUp = () => {
  invites = [];
  hangUp();
};
const {
  'TwilioVoiceReactNative.voice_handleEvent': handle,
  'TwilioVoiceReactNative.voice_getCallInvites': ringing,
} = answers;
add('TwilioVoiceReactNative', {
  voice_initializePushRegistry: () => void (isAwaited = true),
  voice_connect_ios: (...args) => voice('voice_connect_android', ...args),
  voice_handleEvent(data) {
    handle(data);
    invites = ringing();
  },
  voice_getCallInvites: () => invites,
  callInvite_reject(id) {
    invites = [];
    return reject(id);
  },
});

/*
 * What the phone itself opens lies below the app's own layers (RNSFullWindowOverlay.mm), so nobody would
 * see it while one of them is there.
 */
const layers = () =>
  [...all()].filter(
    ({ state, props }) =>
      state.view === 'RNSFullWindowOverlay' && props.accessibilityContainerViewIsModal !== false,
  );
const OWN_WINDOWS =
  `ExponentImagePicker.launchCameraAsync ExponentImagePicker.launchImageLibraryAsync
  ExpoDocumentPicker.getDocumentAsync ExpoCalendar.createEventInCalendarAsync`.split(/\s+/);
for (const label of OWN_WINDOWS) {
  const open = answers[label];
  answers[label] = (...args) => {
    if (layers().length > 0) fault('covered', `${label} opens below a dialog:\n${commands.read()}`);
    return open(...args);
  };
}
/* The keyboard tells where it comes and goes. */
phone.keyboard = (isShown) => {
  const frame = (isThere) => ({
    screenX: 0,
    width,
    height: 336,
    screenY: isThere ? height - 336 : height,
  });
  const event = {
    startCoordinates: frame(!isShown),
    endCoordinates: frame(isShown),
    duration: 250,
    easing: 'keyboard',
    isEventFromThisApp: true,
  };
  for (const name of [
    'keyboardWillChangeFrame',
    `keyboardWill${isShown ? 'Show' : 'Hide'}`,
    `keyboardDid${isShown ? 'Show' : 'Hide'}`,
  ])
    emit(name, event);
};

/** Black on the header's colour, unless the screen says "light": RNSScreenWindowTraits.mm. */
commands.clock = () => {
  const screen = [...all()].findLast(({ state }) => state.view === 'RNSScreen');
  const header = [...all([screen])].find(
    ({ state }) => state.view === 'RNSScreenStackHeaderConfig',
  );
  return {
    isLight: screen.props.statusBarStyle === 'light',
    ground: `#${(header.props.backgroundColor >>> 0).toString(16).slice(2)}`,
  };
};
/** Somebody turns the wheel of the date picker in front. */
commands.turn = (minutes) => {
  const wheel = [...all()].findLast(({ state }) => state.view === 'RNDateTimePicker');
  sendEvent(wheel, 'topChange', { timestamp: wheel.props.date + minutes * 60_000, utcOffset: 0 });
};
/**
 * From iOS 26 on a swipe to the right leads back from anywhere on a page, unless the screen says
 * otherwise. Touches in JavaScript don't keep it (RCTSurfaceTouchHandler.mm, RNSScreenStack.mm).
 */
phone.takeDrag = (dx, dy) => layers().length === 0 && dx > Math.abs(dy) && commands.back(true);
/** A finger swipes from the left edge: the stack in front loses its last screen. */
commands.back = (isFromAnywhere) => {
  const stacks = [...all()].filter(
    ({ state, children }) => state.view === 'RNSScreenStack' && children.length > 1,
  );
  const screen = stacks.at(-1)?.children.at(-1);
  if (!screen || screen.props.gestureEnabled === false) return false;
  if (isFromAnywhere && screen.props.fullScreenSwipeEnabled === 'false') return false;
  if (screen.props.preventNativeDismiss)
    sendEvent(screen, 'topNativeDismissCancelled', { dismissCount: 1 });
  else {
    sendEvent(screen, 'topWillDisappear');
    sendEvent(screen, 'topDisappear');
    sendEvent(screen, 'topDismissed', { dismissCount: 1 });
  }
  return true;
};
