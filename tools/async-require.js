// What import() compiles to. Expo takes code that several chunks share for loaded, while here it comes with the first
// of them (see src/platform/registerRoot.web.ts), which may be that code itself.
const asyncRequire = require('expo/internal/async-require-module');

const sharedCode = () => globalThis.document?.querySelector('#shared-code')?.href;

module.exports = Object.assign(
  (id, paths, name) => asyncRequire(id, paths && { [id]: sharedCode(), ...paths }, name),
  asyncRequire,
);
