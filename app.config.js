const { existsSync } = require('node:fs');
const { version } = require('./src/config/release.json');

// Android takes remote notifications only with the deployment's Firebase file, which is not part of the repository.
const googleServicesFile = process.env.GOOGLE_SERVICES_JSON ?? './google-services.json';

module.exports = ({ config }) => ({
  ...config,
  version,
  android: { ...config.android, ...(existsSync(googleServicesFile) && { googleServicesFile }) },
});
