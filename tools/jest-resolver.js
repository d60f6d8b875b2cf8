const { resolver } = require('jest-expo/jest-preset');
const resolveWorklets = require('react-native-worklets/jest/resolver');
const { lookUp } = require('./indexes');

const resolve = require(resolver);

module.exports = (request, options) => {
  const { defaultResolver } = options;
  const resolveFile = (file, settings) => resolveWorklets(file, { ...settings, defaultResolver });
  return resolve(lookUp(request), { ...options, defaultResolver: resolveFile });
};
