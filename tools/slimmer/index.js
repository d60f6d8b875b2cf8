// In the browser build the files of this folder replace modules of libraries: two that would bring much code which the
// app never uses, and one whose behaviour differs from the phones'.

/** Importing file, imported module, replacement. Metro caches a resolution for all files of a folder. */
const SWAPS = [
  // One `import *` would bring every component of React Native.
  [/@react-navigation.stack.*InteractionManager\.js$/, /^react-native/, 'interactionManager'],
  // Of Animated's components the app uses View and Text.
  [/react-native-web/, /\/Animated(FlatList|SectionList|ScrollView|Image|Mock)$/, 'nothing'],
  // Not to save code: pagers keep their pages while another screen covers them, as on phones.
  [/react-native-tab-view/, /\/exports\/View$/, 'pagerView'],
];

const used = new Set();

/** The replacement for an import, if there is one. */
exports.slimmerFile = (importer, request) => {
  const swap = SWAPS.find(([who, what]) => what.test(request) && who.test(importer));
  if (!swap) return undefined;
  used.add(swap);
  return `${__dirname}/${swap[2]}.js`;
};

/** Throws when a swap matched nothing: the library has renamed the module, so its full code would be bundled again. */
exports.requireAllSwaps = () => {
  const unused = SWAPS.filter((swap) => !used.has(swap));
  if (!unused.length) return;
  const lines = unused.map(([who, what, name]) => `  ${who} imports ${what}, gets ${name}.js`);
  throw new Error(`Nothing in the browser build matches these swaps of tools/slimmer:\n${lines.join('\n')}`);
};
