const { createHash } = require('node:crypto');
const fs = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Compiled files depend on the component index (see tools/component-index.js), which Metro cannot know.
const compiledFrom = ['babel.config.js', 'tools/component-index.js', 'src/components/index.ts'];
config.cacheVersion = createHash('sha1')
  .update(compiledFrom.map((file) => fs.readFileSync(`${__dirname}/${file}`)).join('\n'))
  .digest('hex');

module.exports = config;
