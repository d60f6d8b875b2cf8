// In the browser build, the files in this folder replace modules of libraries that would add much unused code.

/**
 * Patterns of the importing file and the imported module, and the replacement. They must match by folder, since Metro
 * caches a resolution for all files of a folder.
 */
const SWAPS = [
  // The stack navigator's `import *` would bundle all components of React Native.
  [/@react-navigation.stack.*InteractionManager\.js$/, /^react-native/, 'interactionManager'],
  // The app uses only `View` and `Text` of Animated.
  [/react-native-web/, /\/Animated(FlatList|SectionList|ScrollView|Image|Mock)$/, 'nothing'],
];

const used = new Set();

/** Returns the replacement for an import, if there is one. */
exports.slimmerFile = (importer, request) => {
  const swap = SWAPS.find(([who, what]) => what.test(request) && who.test(importer));
  if (!swap) return undefined;
  used.add(swap);
  return `${__dirname}/${swap[2]}.js`;
};

/**
 * Throws when a replacement was never used: the library has probably renamed its module, so the full code would be
 * bundled again.
 */
exports.requireAllSwaps = () => {
  const unused = SWAPS.filter((swap) => !used.has(swap));
  if (!unused.length) return;
  const lines = unused.map(([who, what, name]) => `  ${who} imports ${what}, gets ${name}.js`);
  throw new Error(`Nothing in the browser build matches these swaps of tools/slimmer:\n${lines.join('\n')}`);
};
