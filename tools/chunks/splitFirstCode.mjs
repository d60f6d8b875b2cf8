// A browser compiles a script on another thread while it arrives, but its functions only when they are first called, on
// the page's own thread and after reading them a second time. Most of the first code is called at once.
import { codeOf } from './readChunks.mjs';

/** Lets Chrome compile all functions of a file while it arrives; other browsers see a comment. */
export const COMPILE_AT_ONCE = '//# allFunctionsCalledOnLoad\n';

/** So many are compiled side by side. More would pack worse. */
const PARTS = 3;

/** Cuts the modules into files of about one size. Neighbours stay together, as they pack best. */
export function splitFirstCode(modules) {
  const partSize = codeOf(modules).length / PARTS;
  const parts = Array.from({ length: PARTS }, () => []);
  let before = 0;
  for (const module of modules) {
    parts[Math.min(PARTS - 1, Math.floor((before + module.code.length / 2) / partSize))].push(module);
    before += module.code.length;
  }
  return parts.map((part) => COMPILE_AT_ONCE + codeOf(part));
}
