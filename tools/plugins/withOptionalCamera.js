// An app that may use the camera and the microphone is hidden by Google Play from devices without a microphone, a camera
// at the back or its autofocus, such as many tablets, unless it declares that it works without them.
const { withAndroidManifest } = require('expo/config-plugins');

const FEATURES = ['camera', 'camera.autofocus', 'microphone'];

module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    mod.modResults.manifest['uses-feature'] = FEATURES.map((name) => ({
      $: { 'android:name': `android.hardware.${name}`, 'android:required': 'false' },
    }));
    return mod;
  });
