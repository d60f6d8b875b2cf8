// The app computes its sizes once, at the start. On tablets and foldables, Android 16 ignores the portrait lock and
// resizes the window unless the app opts out. (For iPads, `requireFullScreen` in app.json does the same.)
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const KEEP_RESTRICTIONS = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:resizeableActivity'] = 'false';
    application.property = [{ $: { 'android:name': KEEP_RESTRICTIONS, 'android:value': 'true' } }];
    return mod;
  });
