/* Notices, and the push messages that bring them. */
const { add, callModule, commands, emit, granted, later, note, nothing, settings, start } = phone;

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
  scheduleNotificationAsync: (id, content) => (note('notice', content.title), id),
});

const isSetUp = settings.extra.hasPush !== false;
const firebase = {
  apiKey: 'demo',
  appId: '1:1:android:1',
  projectId: 'demo',
  messagingSenderId: '1',
};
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
/** What is asked offline is done later, also when the app has ended by then, and only then answered. */
async function changeTopic(topic, change) {
  note('topic', `${topic} ${change}`);
  while (!phone.isOnline()) await new Promise((resolve) => later(resolve, 100));
}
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
  subscribeToTopic: (topic) => changeTopic(topic, 'taken'),
  unsubscribeFromTopic: (topic) => changeTopic(topic, 'dropped'),
});
/** A push message reaches the app while it is in front, or with `opened` by a press on its notice. */
commands.push = (message, isOpened) => {
  const event = isOpened ? 'messaging_notification_opened' : 'messaging_message_received';
  emit(`rnfb_${event}`, { messageId: `push-${Date.now()}`, data: {}, from: '1', ...message });
};

/** A message that finds the app in the background, or not running: Android starts it without a screen. */
commands.wake = (message) => {
  const received = { messageId: `push-${Date.now()}`, data: {}, from: '1', ...message };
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
