/*
 * What the native modules answer, by "Module.method": an Android phone with network, with a camera and
 * with all permissions. What never gets asked isn't here; phone.js reports a question without an answer.
 */
(function () {
  'use strict';
  // Has to be there before this script runs. The names taken from it are the same objects for all
  // device scripts, so what is put into `answers` here is seen by the others.
  const phone = globalThis.__phone;
  const { answers, callModule, emit, http, later, native, note, receivers, send, settings, start } =
    phone;
  // Writes into the shared table under "Module.method". A later add() with the same label replaces
  // the answer, which is how iphone.js changes single ones and keeps the rest.
  const add = (module, members) => {
    for (const [name, answer] of Object.entries(members)) answers[`${module}.${name}`] = answer;
  };
  const nothing = () => null;
  const { width, height } = { width: 412, height: 892 };

  /* React Native */

  for (const [name, value] of Object.entries(native.flags)) {
    answers[`NativeReactNativeFeatureFlagsCxx.${name}`] = () => value;
  }
  add('NativeMicrotasksCxx', {
    // Goes through the engine's own queue of microtasks, so it keeps its place among promises.
    // Here and below, `void` keeps the result of an expression from becoming the answer.
    queueMicrotask: (work) => void Promise.resolve().then(() => phone.run(work)),
  });
  add('NativeIdleCallbacksCxx', {
    // The time that remains doesn't shrink, so work that stops when its time is up goes on until
    // it is done.
    requestIdleCallback: (work) =>
      later(() => work({ didTimeout: false, timeRemaining: () => 50 }), 1),
    cancelIdleCallback() {},
  });
  add('NativePerformanceCxx', {
    now: phone.now,
    // Chosen so that timeOrigin plus now() is the present time of the clock.
    timeOrigin: () => Date.now() - phone.now(),
    getSupportedPerformanceEntryTypes: () => ['mark', 'measure', 'event', 'longtask', 'resource'],
    getEntries: () => [],
    getEntriesByName: () => [],
    getEntriesByType: () => [],
    getMarkTime: nothing,
    createObserver: () => ({}),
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
  // Android tells its size in physical pixels, and React Native divides by the scale: 412 * 2.625
  // = 1081.5 becomes 412 again. The density fits to it, as 420 / 160 = 2.625.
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
  // One variable for the constant, the question and both commands. The commands set it before they
  // emit, so a listener that asks for the state gets the new one.
  let appState = start.isInBackground ? 'background' : 'active';
  add('AppState', {
    getConstants: () => ({ initialAppState: appState }),
    // The state is read when the callback runs and not when the question is asked.
    getCurrentAppState: (done) => later(() => done({ app_state: appState })),
  });
  /** The app leaves the screen, or comes back. */
  phone.commands.leave = () => emit('appStateDidChange', { app_state: (appState = 'background') });
  phone.commands.return = () => emit('appStateDidChange', { app_state: (appState = 'active') });
  add('Appearance', { getColorScheme: () => 'light' });
  add('StatusBarManager', { getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }) });
  add('AccessibilityInfo', {
    isReduceMotionEnabled: (done) => later(() => done(false)),
    isTouchExplorationEnabled: (done) => later(() => done(false)),
    getRecommendedTimeoutMillis: (time, done) => later(() => done(time)),
  });
  add('ExceptionsManager', {
    // A fatal one ends a release build at once.
    reportException({ message, stack, isFatal, extraData }) {
      // Only a substitute for a missing rawStack: each frame becomes a line such as "at render
      // (index.android.bundle:1:200)", in the form of an engine's own stack.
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
    // Nothing is shown; the dialog waits in phone.alert until the `alert` command answers it.
    // There is room for one, so a newer dialog takes the place of an older.
    showAlert: (config, onError, onAction) => void (phone.alert = { config, onAction }),
  });
  /** A link from outside comes to the app that runs already. */
  phone.commands.link = (url) => emit('url', { url });
  /** Answers the system's own dialog. */
  phone.commands.alert = (button) => {
    if (!phone.alert) throw new Error('No dialog of the system is open');
    const { config, onAction } = phone.alert;
    // Cleared before the action runs, so that a dialog which the action opens isn't lost.
    phone.alert = undefined;
    // Turns the button's text into the number that getConstants gives for its place: with
    // buttonPositive "OK", the answer "OK" becomes -1.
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
    // The address is only noted for the test; nothing opens.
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
    requestPermission: () => 'granted',
    shouldShowRequestPermissionRationale: () => false,
    requestMultiplePermissions: (names) =>
      Object.fromEntries(names.map((name) => [name, 'granted'])),
  });

  /*
   * Animations that the phone runs by itself. Here they jump to their end in time, and only that
   * reaches JavaScript. Android gets them as one flat list of operations and arguments.
   */
  const OPERATIONS =
    `- create:2 update:2 getValue:1 listen:1 ignore:1 connect:2 disconnect:2 start:3 stop:1
    set:2 offset:2 flatten:1 extract:1 connectView:2 disconnectView:2 restore:1 ignore:1 addEvent:3
    removeEvent:3 addListener:1 removeListener:1`
      .split(/\s+/)
      .map((one) => [one.split(':')[0], Number(one.split(':')[1])]);
  // An operation's number is its place in the list above: 1 is create, 4 listen, 8 start, 10 set.
  // These three hold the nodes' values by tag, the tags that JavaScript listens to, and by
  // animation its node and the value it will end with.
  const values = new Map();
  const heard = new Set();
  const running = new Map();
  // Shared, so that other device scripts read and set the same values.
  phone.animated = values;
  // Kept on `phone` and looked up at each end, so a device that reports ends in another way can
  // replace it.
  phone.tellAnimationEnd = (end) => emit('onNativeAnimatedModuleAnimationFinished', [end]);
  // Both ways to an end meet here: the time is over, or somebody stops the animation.
  const endOf = (id, finished) => {
    const { node, value } = running.get(id) ?? {};
    // An animation ends once. The timer of one that was stopped still goes off, finds nothing to
    // delete and stays silent.
    if (!running.delete(id)) return;
    // Set before the end is told, so that the message carries the final value. A stopped animation
    // leaves the node at the value it had: on its way from 0 to 1 it reports 0.
    if (finished) animation.set(node, value);
    phone.tellAnimationEnd({ animationId: id, finished, value: values.get(node) ?? 0, offset: 0 });
  };
  const animation = {
    getValue: (tag) => emit('onNativeAnimatedModuleGetValue', { tag, value: values.get(tag) ?? 0 }),
    listen: (tag) => void heard.add(tag),
    ignore: (tag) => void heard.delete(tag),
    set(tag, value) {
      values.set(tag, value);
      // Only nodes with a listener report, and only when they are set, as nothing is reported
      // between start and end.
      if (heard.has(tag)) emit('onAnimatedValueUpdate', { tag, value, offset: 0 });
    },
    start(id, node, { type, frames = [], iterations = 1, toValue }) {
      // A node has one animation at a time. The earlier one ends as unfinished before the new one
      // is registered.
      for (const [other, one] of running) if (one.node === node) endOf(other, false);
      running.set(id, { node, value: toValue });
      // A frame counts as 16 ms: 60 frames played twice take 60 * 16 * 2 = 1920 ms. Types without
      // frames have no length of their own here and get 400 ms.
      const time = type === 'frames' ? frames.length * 16 * iterations : 400;
      // -1 stands for endless: no timer is set, and only a stop or another animation on the node
      // ends it.
      if (iterations !== -1) later(() => endOf(id, true), time);
    },
    stop: (id) => endOf(id, false),
  };
  add('NativeAnimatedModule', {
    queueAndExecuteBatchedOperations(list) {
      for (let i = 0; i < list.length;) {
        // The list has no separators, so the number of arguments tells where the next operation
        // begins. [10, 7, 0.5, 9, 3] is set(7, 0.5), then `i` goes from 0 to 3 and finds stop(3).
        const [name, count] = OPERATIONS[list[i]];
        // Operations that `animation` doesn't have do nothing, but their arguments are still
        // stepped over. A wrong count in the list above would garble all that follows.
        animation[name]?.(...list.slice(i + 1, i + 1 + count));
        i += 1 + count;
      }
    },
  });

  /* Files and network */

  const bytesOf = (base64) => Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  // btoa takes text with one letter per byte. It is built byte by byte, since passing a large file
  // to String.fromCharCode at once could exceed the number of arguments a call may have. bytesOf
  // is the way back.
  const base64Of = (bytes) => {
    let text = '';
    for (const byte of bytes) text += String.fromCharCode(byte);
    return btoa(text);
  };
  const utf8 = (text) => new TextEncoder().encode(text);
  const joined = (parts) => {
    const all = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
    // The running value is the place to write to: parts of 3 and 2 bytes go to 0 and 3, and the
    // last step gives 5.
    parts.reduce((at, part) => (all.set(part, at), at + part.length), 0);
    return all;
  };
  /** By address; a photo of one dot is there from the beginning. */
  const files = new Map([
    [
      'file:///data/user/0/app/cache/photo.png',
      bytesOf(
        'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
      ),
    ],
  ]);
  phone.files = files;
  // Bytes by blob id. JavaScript holds only the id with an offset and a size, so each use cuts its
  // piece out of the whole.
  const blobs = new Map();

  /** As NetworkingModule.kt builds it, with its refusals. */
  function bodyOf(method, headers, data) {
    // null means a request without a body. `headers` must have names in lower case, and a form
    // changes it in place.
    if (!data || /^(get|head)$/i.test(method)) return null;
    const type = headers['content-type'];
    const needsType = () => {
      if (!type) throw new Error('Payload is set but no content-type header specified');
    };
    if ('blob' in data)
      return blobs.get(data.blob.blobId).slice(data.blob.offset, data.blob.offset + data.blob.size);
    // The comma runs the check first, so a missing content type is refused before any bytes are
    // made or a file is looked up. Blobs aren't checked for it.
    if ('string' in data) return (needsType(), utf8(data.string));
    if ('base64' in data) return (needsType(), bytesOf(data.base64));
    if ('uri' in data) return (needsType(), fileAt(data.uri));
    if ('formData' in data) {
      const boundary = '----headless';
      // Replaces a boundary that the app may have set, because the parts below are divided by this
      // one: "multipart/form-data; boundary=x" keeps only what stands before the semicolon. The
      // request must be sent with these same headers, after the body is built.
      headers['content-type'] =
        `${(type ?? 'multipart/form-data').split(';')[0]}; boundary=${boundary}`;
      const parts = data.formData.map((part) => {
        const own = Object.fromEntries(
          part.headers.map(([name, value]) => [name.toLowerCase(), value]),
        );
        // A part without a string is taken for a file, and that has to name its type.
        if (typeof part.string !== 'string' && !own['content-type'])
          throw new Error('Binary FormData part needs a content-type header.');
        // Each header ends its own line; the empty line after them, added below, divides them from
        // the content.
        const head = Object.entries(own).map(([name, value]) => `${name}: ${value}\r\n`);
        const content = typeof part.string === 'string' ? utf8(part.string) : fileAt(part.uri);
        return joined([utf8(`--${boundary}\r\n${head.join('')}\r\n`), content, utf8('\r\n')]);
      });
      // The two dashes after the last boundary end the form; a parser would otherwise wait for
      // another part.
      return joined([...parts, utf8(`--${boundary}--\r\n`)]);
    }
    // Data of no known kind, such as an empty object, is sent as an empty body and not as none.
    return new Uint8Array(0);
  }
  const fileAt = (uri) => {
    // The throw refuses a request in sendRequest, and makes a file operation fail for the app.
    if (!files.has(uri)) throw new Error(`Could not retrieve file for uri ${uri}`);
    return files.get(uri);
  };

  // Requests that the app has aborted. An answer that arrives for one of them afterwards is
  // dropped without an event.
  const given = new Set();
  add('Networking', {
    // Tells a request's course in the order that React Native expects: response, data, completion.
    // A failure brings only the completion, with its error.
    async sendRequest(method, url, id, headerList, data, responseType, isIncremental, timeout) {
      const headers = Object.fromEntries(
        headerList.map(([name, value]) => [name.toLowerCase(), String(value)]),
      );
      // The timeout and the answer race each other; whichever calls end() first completes the
      // request, and the other does nothing.
      let isOver = false;
      const end = (error, isTimeout) => {
        if (isOver) return;
        isOver = true;
        // The third entry marks a timeout, which JavaScript tells apart from other errors by it.
        emit('didCompleteNetworkResponse', isTimeout ? [id, error, true] : [id, error]);
      };
      let body;
      try {
        body = bodyOf(method, headers, data);
      } catch (error) {
        note('refused request', `${method} ${url}: ${error.message}`);
        return end(error.message);
      }
      // The timer isn't cancelled when the answer comes in time; it then finds isOver set.
      if (timeout) later(() => end('timeout', true), timeout);
      // `isOnline`, like keepBlob, is declared further down. That works because requests come only
      // after the whole script has run. Going offline doesn't touch requests that already wait for
      // their answer.
      if (!isOnline) return end('Unable to resolve host');
      const answer = await http({ method, url, headers, body: body && base64Of(body) });
      // While the answer was awaited the request may have timed out or been aborted, and must not
      // report anything more.
      if (isOver || given.has(id)) return;
      if (answer.error) return end(answer.error);
      emit('didReceiveNetworkResponse', [id, answer.status, answer.headers, url]);
      // Bodies travel in base64 both ways; an answer without one counts as empty.
      const bytes = bytesOf(answer.body ?? '');
      if (responseType === 'blob') {
        // The bytes stay on this side, and JavaScript gets only a reference to them.
        emit('didReceiveNetworkData', [
          id,
          { blobId: keepBlob(bytes), offset: 0, size: bytes.length },
        ]);
      } else if (responseType === 'base64') emit('didReceiveNetworkData', [id, answer.body ?? '']);
      else if (isIncremental) {
        // The whole text comes as a single piece, so received and total are equal.
        emit('didReceiveNetworkIncrementalData', [
          id,
          new TextDecoder().decode(bytes),
          bytes.length,
          bytes.length,
        ]);
      } else emit('didReceiveNetworkData', [id, new TextDecoder().decode(bytes)]);
      // No error means success. It has to come last, because the completion closes the request for
      // JavaScript.
      end(null);
    },
    abortRequest: (id) => void given.add(id),
    clearCookies: (done) => later(() => done(true)),
  });

  let blobCount = 0;
  const keepBlob = (bytes) => {
    const id = `blob-${++blobCount}`;
    blobs.set(id, bytes);
    return id;
  };
  // The collectors do nothing: a blob's bytes go away only when release is called.
  globalThis.__blobCollectorProvider = () => ({});
  add('BlobModule', {
    getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'app.blobs' }),
    // The parts are copied into a new blob, so it stays whole when the blobs it was made of are
    // released.
    createFromParts(parts, id) {
      blobs.set(
        id,
        joined(
          parts.map(({ type, data }) =>
            type === 'string'
              ? utf8(data)
              : blobs.get(data.blobId).slice(data.offset, data.offset + data.size),
          ),
        ),
      );
    },
    release: (id) => void blobs.delete(id),
  });
  // A blob in JavaScript may be a slice of a longer one: offset 4 and size 3 give the bytes 4, 5
  // and 6.
  const blobBytes = ({ blobId, offset, size }) => blobs.get(blobId).slice(offset, offset + size);
  add('FileReaderModule', {
    readAsText: (blob) => new TextDecoder().decode(blobBytes(blob)),
    readAsDataURL: (blob) =>
      `data:${blob.type || 'application/octet-stream'};base64,${base64Of(blobBytes(blob))}`,
  });

  // No connection is made here. Each call goes out as a message with the socket's id, and what
  // happens to it comes back through receivers.socket.
  add('WebSocketModule', {
    connect: (url, protocols, options, id) =>
      send({ type: 'socket', id, open: url, protocols, headers: options?.headers }),
    send: (text, id) => send({ type: 'socket', id, text }),
    sendBinary: (data, id) => send({ type: 'socket', id, data }),
    ping: () => {},
    close: (code, reason, id) => send({ type: 'socket', id, close: code, reason }),
  });
  // Turns a message from outside into the event for the socket with that id. Whatever isn't open,
  // close or error is a message, and one with `data` is binary.
  receivers.socket = ({ id, event, text, data, code, reason, protocol }) => {
    if (event === 'open') emit('websocketOpen', { id, protocol: protocol ?? '' });
    else if (event === 'close') emit('websocketClosed', { id, code, reason });
    else if (event === 'error') emit('websocketFailed', { id, message: reason });
    else emit('websocketMessage', { id, type: data ? 'binary' : 'text', data: data ?? text });
  };

  // Begins with what an earlier run left, as pairs, or empty. Changes are made at once and only
  // the callback comes later, so a read right after a write finds the new value.
  const stored = new Map(start.memory?.stored);
  add('RNCAsyncStorage', {
    // Keys that aren't stored are answered as well, with null, in the order of the question.
    multiGet: (keys, done) =>
      later(() =>
        done(
          null,
          keys.map((key) => [key, stored.get(key) ?? null]),
        ),
      ),
    multiSet(pairs, done) {
      for (const [key, value] of pairs) stored.set(key, value);
      later(() => done(null));
    },
    multiRemove(keys, done) {
      for (const key of keys) stored.delete(key);
      later(() => done(null));
    },
    getAllKeys: (done) => later(() => done(null, [...stored.keys()])),
    clear(done) {
      stored.clear();
      later(() => done(null));
    },
  });
  // Somebody chooses the next day, or an hour later.
  const chosen =
    (action, later) =>
    ({ value, minimumDate = 0 }) => ({
      action,
      timestamp: Math.max(value + later, minimumDate),
      utcOffset: -new Date(value).getTimezoneOffset(),
    });
  // Inside `chosen`, `later` is the number of milliseconds to add, not the function of that name.
  // A minimumDate beyond value plus that step wins. getTimezoneOffset counts the other way round,
  // so at UTC+2 its -120 becomes 120.
  add('RNCDatePicker', { open: chosen('dateSetAction', 86_400_000), dismiss: () => false });
  add('RNCTimePicker', { open: chosen('timeSetAction', 3_600_000), dismiss: () => false });

  // The `network` command switches it. Requests look at it when they start, and network() when
  // somebody asks.
  let isOnline = true;
  const network = () =>
    isOnline
      ? {
          type: 'wifi',
          isConnected: true,
          isInternetReachable: true,
          isWifiEnabled: true,
          details: { isConnectionExpensive: false },
        }
      : {
          type: 'none',
          isConnected: false,
          isInternetReachable: false,
          isWifiEnabled: false,
          details: null,
        };
  add('RNCNetInfo', { getCurrentState: network });
  phone.commands.network = (isThere) => {
    // Set before the event, whose content network() builds from it.
    isOnline = isThere;
    emit('netInfo.networkStatusDidChange', network());
  };
  const frame = { x: 0, y: 0, width, height };
  add('RNCSafeAreaContext', {
    getConstants: () => ({
      initialWindowMetrics: { frame, insets: { top: 24, left: 0, bottom: 24, right: 0 } },
    }),
  });

  /* Expo */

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
    getWebViewUserAgentAsync: () => 'Headless',
  });
  // Given out by the `memory` command as a list of pairs, which is the form that new Map takes in
  // again at the next start.
  const secrets = new Map(start.memory?.secrets);
  /** What the phone keeps when the app ends; `start.memory` gives it to the next start. */
  phone.commands.memory = () => ({ stored: [...stored], secrets: [...secrets] });
  add('ExpoSecureStore', {
    // The value comes before the key here, unlike in Map.set.
    setValueWithKeyAsync: (value, key) => void secrets.set(key, value),
    getValueWithKeyAsync: (key) => secrets.get(key) ?? null,
    deleteValueWithKeyAsync: (key) => void secrets.delete(key),
  });
  add('ExpoSplashScreen', {
    preventAutoHideAsync: () => true,
    internalPreventAutoHideAsync: () => true,
    hide: () => note('splash', 'hidden'),
    hideAsync: () => note('splash', 'hidden'),
    setOptions() {},
  });
  const fonts = new Set();
  add('ExpoFontLoader', {
    getLoadedFonts: () => [...fonts],
    loadAsync: (name) => void fonts.add(name),
    loadFontFamilyAsync: (name) => void fonts.add(name),
  });
  add('ExpoAsset', {
    // Resources of the app are copied before somebody uses them as files.
    downloadAsync: (url, hash, type) =>
      url.startsWith('file:') ? url : `file:///data/user/0/app/cache/ExponentAsset-${hash}.${type}`,
  });
  add('ExpoCrypto', {
    // Only the x's are random. The fixed 4 and 8 are the places for version and variant, which
    // make it a well-formed UUID of version 4.
    randomUUID: () =>
      'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () =>
        Math.floor(Math.random() * 16).toString(16),
      ),
    getRandomValues(array) {
      // Looks at the caller's own memory byte by byte, so the array is filled in place whatever
      // its element type: an Int32Array of 4 gets 16 random bytes. Storing drops the fraction, so
      // 255.9 becomes 255.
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
  // A function, so that each question gets an object of its own.
  const granted = () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' });
  add('ExpoNotificationPermissionsModule', {
    getPermissionsAsync: granted,
    requestPermissionsAsync: granted,
  });
  add('NotificationsServerRegistrationModule', { getRegistrationInfoAsync: nothing });
  add('ExpoNotificationsEmitter', {
    getLastNotificationResponse: nothing,
    clearLastNotificationResponse() {},
  });
  add('ExpoNotificationsHandlerModule', { handleNotificationAsync: nothing });
  add('ExpoNotificationChannelManager', {
    setNotificationChannelAsync: (id, channel) => ({ id, ...channel }),
  });
  add('ExpoNotificationPresenter', {
    dismissAllNotificationsAsync: nothing,
    getPresentedNotificationsAsync: () => [],
  });
  add('ExpoNotificationScheduler', {
    // The comma notes the title for the test and then answers with the id, as the app expects.
    scheduleNotificationAsync: (id, content) => (note('notice', content.title), id),
  });
  add('ExpoClipboard', {
    setStringAsync: (text) => (note('copied', text), true),
    getStringAsync: () => '',
  });
  add('ExpoKeepAwake', { activate: () => true, deactivate: () => true });
  add('ExpoCalendar', {
    createEventInCalendarAsync: (event) => (
      note('calendar', JSON.stringify(event)),
      { action: 'done', id: null }
    ),
  });
  add('CalendarNext', { getCalendarPermissions: granted, requestCalendarPermissions: granted });

  // A photo is taken, or chosen, at once. Each picture is a file of its own, also one that is made of another.
  const [[original, bytes]] = files;
  // Counts over all folders, so no number comes twice: after Camera/1.png follows
  // ImagePicker/2.png.
  let pictures = 0;
  const newPicture = (folder) => {
    const uri = `${original.slice(0, original.lastIndexOf('/'))}/${folder}/${++pictures}.png`;
    // The new address points to the same bytes as the first photo, so uploading or reading the
    // picture works as with any other file.
    files.set(uri, bytes);
    return { uri, width: 1, height: 1 };
  };
  const newPhoto = () => ({
    ...newPicture('ImagePicker'),
    type: 'image',
    mimeType: 'image/png',
    fileName: 'photo.png',
  });
  add('ExponentImagePicker', {
    getCameraPermissionsAsync: granted,
    requestCameraPermissionsAsync: granted,
    getPendingResultAsync: nothing,
    launchCameraAsync: () => ({ canceled: false, assets: [newPhoto()] }),
    launchImageLibraryAsync: () => ({ canceled: false, assets: [newPhoto()] }),
  });
  add('ExpoCamera', {
    getCameraPermissionsAsync: granted,
    requestCameraPermissionsAsync: granted,
    isModernBarcodeScannerAvailable: () => true,
    toggleRecordingAsyncAvailable: () => true,
    isDocumentScannerAvailable: () => true,
    takePicture: () => ({ ...newPicture('Camera'), format: 'png' }),
  });
  // Names with a dot belong to a class of the module: expoClass looks for
  // "ExpoVideo.VideoPlayer.status", and its answer gets the player as first argument.
  add('ExpoVideo', {
    isPictureInPictureSupported: () => true,
    'VideoPlayer.status': () => 'readyToPlay',
    'VideoPlayer.playing': () => false,
    'VideoPlayer.play'() {},
    'VideoPlayer.pause'() {},
  });
  // The player is always loaded and paused at 0 of 12 seconds. Since play and seekTo change
  // nothing, the status is the same after them.
  const sound = (it) => ({
    id: it.id,
    currentTime: 0,
    duration: 12,
    playing: false,
    isLoaded: true,
    isBuffering: false,
    didJustFinish: false,
    playbackState: 'ready',
    timeControlStatus: 'paused',
    mute: false,
    loop: false,
    playbackRate: 1,
    shouldCorrectPitch: true,
  });
  add('ExpoAudio', {
    'AudioPlayer.id': () => 'player',
    'AudioPlayer.currentStatus': sound,
    'AudioPlayer.playing': () => false,
    'AudioPlayer.play'() {},
    'AudioPlayer.pause'() {},
    'AudioPlayer.remove'() {},
    'AudioPlayer.setActiveForLockScreen'() {},
    'AudioPlayer.seekTo'() {},
    setAudioModeAsync() {},
    requestRecordingPermissionsAsync: granted,
  });

  add('RNSentry', {
    initNativeSdk: () => true,
    fetchNativeRelease: () => ({ build: '1', id: 'com.halvardine.app', version: '4.1.2' }),
    fetchNativeSdkInfo: () => ({ name: 'sentry.java.android', version: '8' }),
    fetchNativeDeviceContexts: () => ({}),
    fetchNativePackageName: () => 'com.halvardine.app',
    fetchNativeFrames: nothing,
    fetchNativeAppStart: nothing,
    fetchModules: nothing,
    getNewScreenTimeToDisplay: nothing,
    popTimeToDisplayFor: nothing,
    captureEnvelope: () => (note('report', 'sent'), true),
    closeNativeSdk: nothing,
  });

  /* The card vendor. Its field takes the card that `typeCard` tells; the demo community makes the token. */
  add('StripeSdk', {
    getConstants: () => ({
      API_VERSIONS: { CORE: '2025-01-01', ISSUING: '2025-01-01' },
      SYSTEM_INFO: {},
    }),
    initialise: nothing,
    // Fetches the token over http by itself, past the Networking module, so neither the `network`
    // command nor a timeout applies to it.
    async createToken() {
      const { number = '4242424242424242' } = phone.card ?? {};
      const body = base64Of(utf8(JSON.stringify({ number, expMonth: 12, expYear: 2032 })));
      // Takes "/api/" out of the app's address, because the sandbox lies beside it and not below.
      const url = `${settings.extra.API_URL.replace('/api/', '')}/sandbox/payments/token`;
      const answer = await http({
        method: 'POST',
        url,
        headers: { 'content-type': 'application/json' },
        body,
      });
      const { id, problem } = JSON.parse(new TextDecoder().decode(bytesOf(answer.body)));
      // A refused card is a regular answer with an `error`, not a rejected promise. The code is
      // "Failed" unless the problem brings its own, since it is spread afterwards.
      return problem
        ? { error: { code: 'Failed', ...problem } }
        : { token: { id, type: 'Card', livemode: false } };
    },
  });
  add('ExpoDocumentPicker', {
    getDocumentAsync: () => ({
      canceled: false,
      assets: [
        {
          uri: newPicture('DocumentPicker').uri,
          name: 'photo.png',
          mimeType: 'image/png',
          size: 70,
        },
      ],
    }),
  });
  // Goes through the class that the app itself sees, so arguments are checked and a "new ..."
  // answer runs. The module exists by then, as it is one of its own functions that asks.
  const made = (module, name, ...args) => new phone.expoModules[module][name](...args);
  // The three steps lead on from each other: manipulate gives a Context, renderAsync an Image, and
  // saveAsync a new file. The picture isn't changed; the result is always the one dot.
  add('ExpoImageManipulator', {
    manipulate: (uri) => made('ExpoImageManipulator', 'Context', uri),
    'Context.renderAsync': () => made('ExpoImageManipulator', 'Image'),
    'Image.saveAsync': () => newPicture('ImageManipulator'),
    'Image.width': () => 1,
    'Image.height': () => 1,
  });
  const at = 'file:///data/user/0/app';
  const folders = {
    documentDirectory: `${at}/files/`,
    cacheDirectory: `${at}/cache/`,
    bundleDirectory: 'asset://',
  };
  for (const [name, value] of Object.entries(folders)) {
    // The same folders under two module names, so that both ways to the file system agree on them.
    answers[`FileSystem.${name}`] = answers[`ExponentFileSystem.${name}`] = () => value;
  }
  // Folders are only known by their exact address, the slash at the end included; files needn't
  // have their folder in here.
  const folderList = new Set(Object.values(folders));
  // The app may name a place by its address or by a file or folder object.
  const address = (place) => (typeof place === 'string' ? place : place.uri);
  for (const name of ['FileSystemFile', 'FileSystemDirectory']) {
    answers[`new FileSystem.${name}`] = (it, uri) => void (it.uri = address(uri));
  }
  const move = (file, to) => {
    const target = to.uri;
    // fileAt comes first and throws if the source is missing, before anything has changed.
    files.set(target, fileAt(file.uri));
    files.delete(file.uri);
    // The app's object follows the file, so reading it after the move finds the bytes at the new
    // address.
    file.uri = target;
  };
  add('FileSystem', {
    'FileSystemFile.validatePath'() {},
    'FileSystemFile.exists': (file) => files.has(file.uri),
    'FileSystemFile.size': (file) => files.get(file.uri)?.length ?? 0,
    'FileSystemFile.delete': (file) => void files.delete(file.uri),
    'FileSystemFile.move': move,
    'FileSystemFile.base64': (file) => base64Of(fileAt(file.uri)),
    'FileSystemDirectory.validatePath'() {},
    'FileSystemDirectory.exists': (folder) => folderList.has(folder.uri),
    'FileSystemDirectory.create': (folder) => void folderList.add(folder.uri),
    'FileSystemDirectory.delete': (folder) => void folderList.delete(folder.uri),
    async 'FileSystemDownloadTask.start'(task, url, to) {
      const answer = await http({ method: 'GET', url, headers: {} });
      // Thrown inside an async answer, so the app sees a rejected promise, in the words of
      // `refuse`.
      if (answer.error) throw new Error(answer.error);
      files.set(address(to), bytesOf(answer.body));
      return address(to);
    },
  });

  /* Firebase, set up with the app's google-services.json unless told otherwise */

  const isSetUp = settings.extra.hasPush !== false;
  const firebase = {
    apiKey: 'demo',
    appId: '1:1:android:1',
    projectId: 'demo',
    messagingSenderId: '1',
  };
  // Only hasPush: false leaves the list of Firebase apps empty; settings that don't mention it
  // count as set up.
  add('NativeRNFBTurboApp', {
    getConstants: () => ({
      NATIVE_FIREBASE_APPS: isSetUp
        ? [
            {
              appConfig: { name: '[DEFAULT]', automaticDataCollectionEnabled: true },
              options: firebase,
            },
          ]
        : [],
      FIREBASE_RAW_JSON: '{}',
    }),
  });
  add('NativeRNFBTurboUtils', {
    getConstants: () => ({
      isRunningInTestLab: false,
      androidPlayServices: { status: 0, isAvailable: true },
    }),
  });
  add('NativeRNFBTurboMessaging', {
    getConstants: () => ({
      isAutoInitEnabled: true,
      isDeliveryMetricsExportToBigQueryEnabled: false,
      isNotificationDelegationEnabled: false,
    }),
    hasPermission: () => 1,
    requestPermission: () => 1,
    getToken: () => 'push-token',
    getInitialNotification: () => start.notice ?? null,
    getIsHeadless: () => false,
    subscribeToTopic: (topic) => void note('topic', topic),
    unsubscribeFromTopic: nothing,
  });
  /** A push message reaches the app while it is in front, or with `opened` by a press on its notice. */
  phone.commands.push = (message, isOpened) => {
    const event = isOpened ? 'messaging_notification_opened' : 'messaging_message_received';
    // The message is spread last, so a test can set its own messageId, data or sender.
    emit(`rnfb_${event}`, { messageId: `push-${Date.now()}`, data: {}, from: '1', ...message });
  };

  /** A message that finds the app in the background, or not running: Android starts it without a screen. */
  phone.commands.wake = (message) => {
    const received = { messageId: `push-${Date.now()}`, data: {}, from: '1', ...message };
    // Starts the task by a call into JavaScript, as Android does, and not by an event. The 1 is
    // the task's id, which comes back in notifyTaskFinished.
    later(() =>
      callModule(
        'AppRegistry',
        'startHeadlessTask',
        1,
        'ReactNativeFirebaseMessagingHeadlessTask',
        received,
      ),
    );
  };
  add('HeadlessJsTaskSupport', {
    notifyTaskFinished: (id) => note('task', `${id} finished`),
    notifyTaskRetry: () => false,
  });

  /* Calls: the vendor's native library. `ring` is a resident who calls, `hangUp` ends the call there. */

  const calls = new Map();
  // Sends a copy, so an event keeps the state of its moment when the call changes afterwards. The
  // call must still be in `calls`, or the event carries an empty one.
  const tellCall = (type, id) => emit('scopeCall', { type, call: { ...calls.get(id) } });
  // Registers the call at once and gives out a copy. The delayed connect() finds it there.
  const begin = (id, from, to, state) => {
    const call = { uuid: id, sid: `CA${id}`, from, to, isMuted: false, isOnHold: false, state };
    calls.set(id, call);
    return { ...call };
  };
  const connect = (id) => {
    // A call that was hung up while it was connecting is gone from the map, so the timer that is
    // still due doesn't bring it back.
    if (!calls.has(id)) return;
    Object.assign(calls.get(id), {
      state: 'connected',
      initialConnectedTimestamp: new Date().toISOString(),
    });
    tellCall('callEventConnected', id);
  };
  const disconnect = (id) => {
    if (!calls.has(id)) return;
    // The order matters: the state is changed so that the event shows it, and the call is removed
    // only after tellCall has read it.
    calls.get(id).state = 'disconnected';
    tellCall('callEventDisconnected', id);
    calls.delete(id);
  };
  // There is one invitation at a time. It begins with voice_handleEvent and ends when it is
  // accepted or rejected; a new one replaces it.
  let invite;
  add('TwilioVoiceReactNative', {
    voice_register: (token) => void note('line', token ? 'joined' : 'joined without a token'),
    voice_unregister: () => void note('line', 'left'),
    voice_getCalls: () => [...calls.values()],
    voice_getCallInvites: () => (invite ? [invite] : []),
    voice_handleEvent(data) {
      invite = {
        uuid: 'invite',
        callSid: data.twi_call_sid,
        from: data.twi_from,
        to: data.twi_to,
        customParameters: {},
      };
      emit('scopeVoice', { type: 'voiceEventTypeValueIncomingCallInvite', callInvite: invite });
      return true;
    },
    callInvite_accept(id) {
      // Needs an open invitation and throws without one. The details are taken out first, because
      // the invitation is cleared before the call begins.
      const { callSid, from, to } = invite;
      emit('scopeCallInvite', {
        type: 'callInviteEventTypeValueCallInviteAccepted',
        callSid,
        callInvite: invite,
      });
      invite = undefined;
      // The app first gets a call that is "connecting", and 300 ms later the event that it is
      // connected.
      later(() => connect(id), 300);
      return begin(id, from, to, 'connecting');
    },
    callInvite_reject(id) {
      const { callSid } = invite;
      emit('scopeCallInvite', {
        type: 'callInviteEventTypeValueCallInviteRejected',
        callSid,
        callInvite: invite,
      });
      invite = undefined;
      return id;
    },
    voice_connect_android(token, params) {
      // An outgoing call has no invitation; its id comes from the clock. It rings after 200 ms and
      // is connected after 1000, unless it was ended before.
      const id = `call-${Date.now()}`;
      later(() => tellCall('callEventRinging', id), 200);
      later(() => connect(id), 1000);
      return begin(id, '', params.to ?? '', 'connecting');
    },
    call_disconnect: (id) => void later(() => disconnect(id)),
    // The assignment is also the answer, so the app gets the new state back. The call has to
    // exist.
    call_mute: (id, isMuted) => (calls.get(id).isMuted = isMuted),
    call_hold: (id, isOnHold) => (calls.get(id).isOnHold = isOnHold),
    call_getState: (id) => calls.get(id)?.state ?? 'disconnected',
  });
  // Only delivers the push message. The invitation comes into being when the app's side passes the
  // data on to voice_handleEvent.
  phone.commands.ring = (from) =>
    phone.commands.push({
      data: {
        twi_message_type: 'twilio.voice.call',
        twi_call_sid: 'CA1',
        twi_from: from,
        twi_to: 'client:staff',
      },
    });
  // The keys are copied into a list first, since each disconnect deletes from the map.
  phone.commands.hangUp = () => [...calls.keys()].forEach(disconnect);

  // A signature becomes a picture.
  add('RNSVGSvgViewModule', {
    // Whatever was drawn, the answer is the first file in `files`, as bare base64 without a
    // "data:" prefix.
    toDataURL: (tag, options, done) => void later(() => done(base64Of([...files.values()][0]))),
  });
  add('WebData', { clear: nothing });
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
  // Each property gets an answer of its own, so another device can replace some of them and keep
  // the others.
  for (const [name, value] of Object.entries(device)) answers[`ExpoDevice.${name}`] = () => value;
})();
