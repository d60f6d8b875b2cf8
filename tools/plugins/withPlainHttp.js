// Logins and money never travel over plain http: only a build for the sandbox, which speaks nothing else, allows it.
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
