// In the browser build, the files in this folder replace modules of libraries that would add much unused code.

/** Metro reuses a resolution for the importer's whole folder, so a replacement has to suit all files there. */
const SWAPS = [
  // The stack navigator's `import *` would bundle all components of React Native.
  {
    importer: /@react-navigation.stack.*InteractionManager\.js$/,
    request: /^react-native/,
    file: 'interactionManager',
  },
  // The app uses only `View` and `Text` of Animated.
  { importer: /react-native-web/, request: /\/Animated(FlatList|SectionList|ScrollView|Image|Mock)$/, file: 'nothing' },
];

const used = new Set();

/** Returns the replacement for an import, if there is one. */
exports.slimmerFile = (importer, request) => {
  const swap = SWAPS.find((one) => one.request.test(request) && one.importer.test(importer));
  if (!swap) return undefined;
  used.add(swap);
  return `${__dirname}/${swap.file}.js`;
};

/**
 * Throws when a replacement was never used: the library has probably renamed its module, so the full code would be
 * bundled again.
 */
exports.requireAllSwaps = () => {
  const unused = SWAPS.filter((swap) => !used.has(swap));
  if (!unused.length) return;
  const lines = unused.map(({ importer, request, file }) => `  ${importer} imports ${request}, gets ${file}.js`);
  throw new Error(`Nothing in the browser build matches these swaps of tools/slimmer:\n${lines.join('\n')}`);
};
