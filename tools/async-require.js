// Replaces Expo's implementation of import(): besides the module's own chunk it loads the shared chunks that the module
// needs. The build lists them in index.html (see tools/chunks); phones and development builds have none.
const asyncRequire = require('expo/internal/async-require-module');

let sharedCode;

function sharedFilesOf(id) {
  sharedCode ??= JSON.parse(globalThis.document?.getElementById('shared-code')?.textContent ?? '{}');
  return sharedCode[id]?.map((name) => `/_expo/static/js/web/shared-${name}.js`);
}

module.exports = Object.assign((id, paths, name) => {
  const shared = sharedFilesOf(id);
  if (!shared) return asyncRequire(id, paths, name);
  // A module that is shared itself has no file of its own.
  const files = [paths[id], ...shared].filter((file) => !file.includes('/__common-'));
  return Promise.all(files.map((file) => globalThis.__loadBundleAsync(file))).then(() => asyncRequire(id, paths, name));
}, asyncRequire);
