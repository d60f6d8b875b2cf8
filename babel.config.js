const { importByName } = require('./tools/indexes');

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], plugins: [importByName] };
};
