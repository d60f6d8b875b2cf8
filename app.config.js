const { version, build } = require('./src/config/release.json');
const { privacyManifests } = require('./tools/collectedData');
const { googleClientId, googleServicesFile } = require('./tools/services');

// Google comes back to the app by its client id, read from the end.
const iosUrlScheme = googleClientId?.split('.').reverse().join('.');
const googleSignIn = iosUrlScheme ? [['@react-native-google-signin/google-signin', { iosUrlScheme }]] : [];

module.exports = ({ config }) => ({
  ...config,
  version,
  plugins: [...config.plugins, ...googleSignIn],
  ios: { ...config.ios, buildNumber: String(build), privacyManifests },
  android: { ...config.android, versionCode: build, googleServicesFile },
});
