const { existsSync } = require('node:fs');
const { settings } = require('./src/config/environment.json');
const { version } = require('./src/config/release.json');
const { privacyManifests } = require('./tools/collectedData');

// Stores take a release only with a higher number than the last one.
const [major, minor, patch] = version.split('.').map(Number);
const versionCode = major * 10_000 + minor * 100 + patch;

// Android takes remote notifications only with the deployment's Firebase file, which is not part of the repository.
const googleServicesFile = process.env.GOOGLE_SERVICES_JSON ?? './google-services.json';

// Google comes back to the app by its client id, read from the end.
const iosUrlScheme = settings.GOOGLE_IOS_CLIENT_ID.split('.').reverse().join('.');

module.exports = ({ config }) => ({
  ...config,
  version,
  plugins: [...config.plugins, ['@react-native-google-signin/google-signin', { iosUrlScheme }]],
  ios: { ...config.ios, buildNumber: version, privacyManifests },
  android: { ...config.android, versionCode, ...(existsSync(googleServicesFile) && { googleServicesFile }) },
});
