const { createHash } = require('node:crypto');
const fs = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const { lookUp } = require('./tools/indexes');
const { companyFile, isSandboxBuild, requireServices } = require('./tools/services');
const { requireAllSwaps, slimmerFile } = require('./tools/slimmer');

// Live bindings would evaluate every module at start instead of at its first use. So the linter refuses `export let`.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = '0';

const config = getDefaultConfig(__dirname);

// What compiled files depend on beside their own text, and what Metro therefore cannot know: our compile step and
// the settings that are written into the code.
const files = ['babel.config.js', 'tools/indexes.js'];
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha1')
  .update(files.map((file) => fs.readFileSync(`${__dirname}/${file}`)).join('\n'))
  .update(JSON.stringify(settings.sort()))
  .digest('hex');

config.resolver.resolveRequest = (context, request, platform) => {
  if (request === './company.json') return { type: 'sourceFile', filePath: companyFile };
  // Redux Toolkit both imports and re-exports Immer, which would be bundled twice.
  if (request === 'immer') return context.resolveRequest({ ...context, isESMImport: true }, request, platform);
  const filePath = platform === 'web' && slimmerFile(context.originModulePath, request);
  return filePath ? { type: 'sourceFile', filePath } : context.resolveRequest(context, lookUp(request), platform);
};

const { customSerializer } = config.serializer;
config.serializer.customSerializer = (entry, modules, graph, options) => {
  if (graph.transformOptions.platform === 'web' && !options.dev) requireAllSwaps();
  return customSerializer(entry, modules, graph, options);
};

config.resolver.assetExts.push('woff');

// Beside the sandbox, `name.sandbox.ts` stands in for `name.ts`; a release has none of these files.
if (isSandboxBuild) config.resolver.sourceExts.unshift('sandbox.ts', 'sandbox.tsx');

// Modules run when they are first used, which halves the time until the first tab shows.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entries, build, ...rest) => {
  if (['android', 'ios'].includes(build.platform)) requireServices();
  const options = await getTransformOptions(entries, build, ...rest);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
