const { existsSync } = require('node:fs');

// Android takes remote notifications only with the deployment's Firebase file, which is not part of the repository.
const googleServicesFile = process.env.GOOGLE_SERVICES_JSON ?? './google-services.json';

module.exports = ({ config }) => ({
  ...config,
  android: { ...config.android, ...(existsSync(googleServicesFile) && { googleServicesFile }) },
});
