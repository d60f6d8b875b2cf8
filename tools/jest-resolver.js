const { resolver } = require('jest-expo/jest-preset');
const resolveWorklets = require('react-native-worklets/jest/resolver');
const { lookUp } = require('./indexes');

const resolve = require(resolver);

// Each resolver hands over to the `defaultResolver` of its options, so the worklets' one is passed on as that.
module.exports = (request, options) => {
  const { defaultResolver } = options;
  const resolveFile = (file, settings) => resolveWorklets(file, { ...settings, defaultResolver });
  return resolve(lookUp(request), { ...options, defaultResolver: resolveFile });
};
