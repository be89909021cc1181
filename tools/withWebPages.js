const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');
const { mendPackages } = require('./mendPackages');

/**
 * A web page that wants a photo gets a file from the web view's provider. The library for cards
 * brings another one of the same name, which Android would ask in its place; nothing here uses it.
 */
const UNUSED = 'com.reactnativestripesdk.StripeFileProvider';

module.exports = (config) =>
  withAndroidManifest(config, (given) => {
    // Where packages are installed without their scripts, it is due now.
    mendPackages();
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(given.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    // All its texts are English. Phones in Arabic or Hebrew would turn the pages round.
    application.$['android:supportsRtl'] = 'false';
    // A vendor's library may say otherwise: the build would stop there.
    application.$['tools:replace'] = 'android:supportsRtl';
    const others = (application.provider ?? []).filter(({ $ }) => $['android:name'] !== UNUSED);
    const removal = { $: { 'android:name': UNUSED, 'tools:node': 'remove' } };
    application.provider = [...others, removal];
    return { ...given, modResults: manifest };
  });
