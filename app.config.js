const { settings } = require('./src/config/environment.json');
const { version, build } = require('./src/config/release.json');
const { privacyManifests } = require('./tools/collectedData');
const { googleServicesFile } = require('./tools/services');

// Google comes back to the app by its client id, read from the end.
const iosUrlScheme = settings.GOOGLE_IOS_CLIENT_ID.split('.').reverse().join('.');

module.exports = ({ config }) => ({
  ...config,
  version,
  plugins: [...config.plugins, ['@react-native-google-signin/google-signin', { iosUrlScheme }]],
  ios: { ...config.ios, buildNumber: String(build), privacyManifests },
  android: { ...config.android, versionCode: build, googleServicesFile },
});
