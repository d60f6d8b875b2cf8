// What import() compiles to in place of Expo's own: the code that several screens share comes with the first of them,
// not with the first tab. The build names it in the page (see tools/project.mjs); phones and development have no such code.
const asyncRequire = require('expo/internal/async-require-module');

const sharedCode = () => globalThis.document?.querySelector('meta[name="shared-code"]')?.content;

module.exports = Object.assign((id, paths, name) => {
  const shared = sharedCode();
  if (!shared) return asyncRequire(id, paths, name);
  return globalThis.__loadBundleAsync(shared).then(() => asyncRequire(id, paths, name));
}, asyncRequire);
