// Allows plain HTTP in builds for the sandbox, which supports nothing else. In a release logins and payments need HTTPS,
// and its project is written only when the company's values are complete: what is missing now would be missing in the
// app, even if it is added before the code is bundled.
const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');
const { googleServicesFile, hasSandboxAddress, jpushKey, requireServices } = require('../services');

const withAndroidHttp = (config) =>
  withAndroidManifest(config, (mod) => {
    requireServices();
    if (!hasSandboxAddress && !googleServicesFile && !jpushKey) {
      throw new Error(
        "An Android release gets no notifications without JPUSH_APP_KEY or Firebase's google-services.json: put that file into this folder, or its path into GOOGLE_SERVICES_JSON. Then write the project again: npx expo prebuild --clean",
      );
    }
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:usesCleartextTraffic'] = String(hasSandboxAddress);
    return mod;
  });

module.exports = (config) =>
  withInfoPlist(withAndroidHttp(config), (mod) => {
    requireServices();
    mod.modResults.NSAppTransportSecurity = { NSAllowsArbitraryLoads: hasSandboxAddress };
    return mod;
  });
