// Browsers parse a script on a background thread during its download, but compile most functions lazily on the main
// thread, where they have to be parsed again. Most of the first bundle runs at once, so it is compiled eagerly.
import { codeOf } from './readChunks.mjs';

/** Lets Chrome compile all functions of a file while it arrives; other browsers see a comment. */
export const COMPILE_AT_ONCE = '//# allFunctionsCalledOnLoad\n';

/** Files that are compiled in parallel. More of them would compress worse. */
const PARTS = 3;

/** Splits the modules into files of about equal size. Neighbours stay together, which compresses best. */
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
