// Leaves the SDKs of services out of apps that cannot use them: without the company's keys, and beside the sandbox.
const { withPodfile, withSettingsGradle } = require('expo/config-plugins');
const { hasLiveLicence, jpushKey } = require('../services');

const unused = [...(hasLiveLicence ? [] : ['live-push']), ...(jpushKey ? [] : ['jpush'])];
const exclude = `[${unused.map((name) => `'${name}'`).join(', ')}]`;

const insert = (anchor, text) => (mod) => {
  if (!anchor.test(mod.modResults.contents)) throw new Error(`Expo's template has no line with ${anchor} any more.`);
  mod.modResults.contents = mod.modResults.contents.replace(anchor, text);
  return mod;
};

module.exports = (config) =>
  withPodfile(
    withSettingsGradle(config, insert(/expoAutolinking\.useExpoModules/, `expoAutolinking.exclude = ${exclude}\n$&`)),
    insert(/use_expo_modules!.*/, `use_expo_modules!(exclude: ${exclude})`),
  );
