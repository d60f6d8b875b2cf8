// Allows plain HTTP in builds for the sandbox, which knows nothing else. In a release logins and payments need HTTPS.
const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');
const { hasSandboxAddress } = require('../services');

const withAndroidHttp = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:usesCleartextTraffic'] = String(hasSandboxAddress);
    return mod;
  });

module.exports = (config) =>
  withInfoPlist(withAndroidHttp(config), (mod) => {
    mod.modResults.NSAppTransportSecurity = { NSAllowsArbitraryLoads: hasSandboxAddress };
    return mod;
  });
