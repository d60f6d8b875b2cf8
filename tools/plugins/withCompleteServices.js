// Writes a release's native projects only when the company's values are complete. The projects keep some of them, so
// adding these later, before the code is bundled, would not be enough.
const { withAndroidManifest, withInfoPlist } = require('expo/config-plugins');
const { requireServices } = require('../services');

function check(mod) {
  requireServices(mod.modRequest.platform);
  return mod;
}

module.exports = (config) => withInfoPlist(withAndroidManifest(config, check), check);
