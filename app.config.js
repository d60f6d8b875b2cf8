const { version, build } = require('./src/config/release.json');
const { privacyManifests } = require('./tools/collectedData');
const { googleClientId, googleServicesFile, hasSandboxAddress, wechatReturn } = require('./tools/services');

// The URL scheme by which Google returns to the app is the client id with its parts in reverse order.
const iosUrlScheme = googleClientId?.split('.').reverse().join('.');
const googleSignIn = iosUrlScheme ? [['@react-native-google-signin/google-signin', { iosUrlScheme }]] : [];

module.exports = ({ config }) => ({
  ...config,
  version,
  // An update is a release's code, which would take a build for the sandbox to the company's services. Without
  // any address the url stays, as `expo-updates codesigning:configure` copies what it reads here into app.json.
  updates: hasSandboxAddress ? { ...config.updates, url: undefined } : config.updates,
  plugins: [...config.plugins, ...googleSignIn],
  ios: { ...config.ios, ...wechatReturn, buildNumber: String(build), privacyManifests },
  android: { ...config.android, versionCode: build, googleServicesFile },
});
