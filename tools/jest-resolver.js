const { resolver } = require('jest-expo/jest-preset');
const { lookUp } = require('./indexes');

const resolve = require(resolver);

module.exports = (request, options) => resolve(lookUp(request), options);
