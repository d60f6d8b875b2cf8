const { existsSync } = require('node:fs');
const { settings } = require('./src/config/environment.json');
const { version } = require('./src/config/release.json');

// Android takes remote notifications only with the deployment's Firebase file, which is not part of the repository.
const googleServicesFile = process.env.GOOGLE_SERVICES_JSON ?? './google-services.json';

// Google comes back to the app by its client id, read from the end.
const iosUrlScheme = settings.GOOGLE_IOS_CLIENT_ID.split('.').reverse().join('.');

module.exports = ({ config }) => ({
  ...config,
  version,
  plugins: [...config.plugins, ['@react-native-google-signin/google-signin', { iosUrlScheme }]],
  android: { ...config.android, ...(existsSync(googleServicesFile) && { googleServicesFile }) },
});
