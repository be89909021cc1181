/* global __dirname */
const { existsSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

/*
 * Faults in the native code of packages that no setting cures. npm runs this after each installation,
 * `withWebPages.js` once more for those without it; a package that has changed so much that a cure has
 * no place any more stops both.
 */
const packages = join(__dirname, '../node_modules');
const WEB_VIEW = 'react-native-webview/android/src';

const CURES = [
  // "Decline" on the notice of a call that an earlier run of the app has taken would end the app.
  {
    file: '@twilio/voice-react-native-sdk/android/src/main/java/com/twiliovoicereactnative/VoiceService.java',
    from: 'if (null != intent) {',
    to: `if (null != intent && null != getCallRecordDatabase().get(
      new CallRecordDatabase.CallRecord(getMessageUUID(intent)))) {`,
  },
  // An iPhone ended the call under way when a second one was accepted. The library's own setting for it
  // comes too late for a call that has started the app.
  {
    file: '@twilio/voice-react-native-sdk/ios/TwilioVoiceReactNative+CallKit.m',
    from: 'callKitConfiguration.maximumCallGroups = 1;',
    to: 'callKitConfiguration.maximumCallGroups = 2;',
  },
  // Android's side ignores this property, and so gives the camera and the microphone to every page as
  // soon as the app itself has them. Now it does as an iPhone does: only the page's own host gets
  // them, and only where the app says so.
  {
    file: `${WEB_VIEW}/newarch/com/reactnativecommunity/webview/RNCWebViewManager.java`,
    from: 'setMediaCapturePermissionGrantType(RNCWebViewWrapper view, @Nullable String value) {}',
    to: `setMediaCapturePermissionGrantType(RNCWebViewWrapper view, @Nullable String value) {
        view.getWebView().setTag(value);
    }`,
  },
  {
    file: `${WEB_VIEW}/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java`,
    from: 'public void onPermissionRequest(final PermissionRequest request) {\n',
    to: `public void onPermissionRequest(final PermissionRequest request) {
        String page = this.mWebView.getUrl();
        String host = page == null ? null : Uri.parse(page).getHost();
        boolean isGranted = "grantIfSameHostElseDeny".equals(this.mWebView.getTag());
        if (!isGranted || host == null || !host.equals(request.getOrigin().getHost())) {
            request.deny();
            return;
        }
`,
  },
  // A field that takes a photo did nothing until the app had been allowed the camera elsewhere. Whoever
  // refuses it chooses from the phone's photos.
  {
    file: `${WEB_VIEW}/main/java/com/reactnativecommunity/webview/RNCWebViewModuleImpl.java`,
    from: '        mFilePathCallback = callback;\n',
    to: `        if (isCaptureEnabled && needsCameraPermission()) {
            getPermissionAwareActivity().requestPermissions(
                new String[]{Manifest.permission.CAMERA},
                PICKER,
                (requestCode, permissions, grantResults) -> startPhotoPickerIntent(
                    acceptTypes, allowMultiple, callback, !needsCameraPermission()));
            return true;
        }
        mFilePathCallback = callback;
`,
  },
];

exports.mendPackages = () => {
  for (const { file, from, to } of CURES) {
    // npm runs this also when it writes no more than the list of packages.
    if (!existsSync(join(packages, file.split('/')[0]))) continue;
    const path = join(packages, file);
    if (!existsSync(path))
      throw new Error(`There is no ${file} any more: see tools/mendPackages.js`);
    const text = readFileSync(path, 'utf8');
    if (text.includes(to)) continue;
    if (!text.includes(from)) throw new Error(`${file} has changed: see tools/mendPackages.js`);
    writeFileSync(
      path,
      text.replace(from, () => to),
    );
  }
};
