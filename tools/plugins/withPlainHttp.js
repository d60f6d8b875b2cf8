// Allows plain HTTP in builds for the sandbox, which supports nothing else. In all other builds logins and payments
// need HTTPS.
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
