/* The crash reporter. */
const { add, note, nothing } = phone;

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
