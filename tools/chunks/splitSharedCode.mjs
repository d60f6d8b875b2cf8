// Expo puts all that any two screens share into one file, which every screen would have to wait for.
import { codeOf, isShared, nameOf } from './readChunks.mjs';

/** Below this many characters a copy for each user is cheaper than one more request. */
const OWN_FILE_FROM = 20_000;

/** Cuts that file by who needs what. Gives the new files by name, and for each lazy import the names that it needs. */
export function splitSharedCode(lazyImports) {
  const usersOf = new Map();
  for (const { id, needs } of lazyImports) {
    for (const module of needs.filter(isShared)) {
      usersOf.set(module, [...(usersOf.get(module) ?? []), id]);
    }
  }
  const groups = new Map();
  for (const [module, users] of usersOf) groups.set(users.join(), [...(groups.get(users.join()) ?? []), module]);

  const files = new Map();
  function addFile(modules) {
    const code = codeOf(modules);
    const name = nameOf(code);
    files.set(name, code);
    return name;
  }

  const isLarge = (modules) => codeOf(modules).length >= OWN_FILE_FROM;
  const needs = {};
  for (const { id } of lazyImports) {
    const own = [...groups.values()].filter(([module]) => usersOf.get(module).includes(id));
    const parts = [...own.filter(isLarge), own.filter((modules) => !isLarge(modules)).flat()];
    if (own.length) needs[id] = parts.filter((modules) => modules.length).map(addFile);
  }
  return { files, needs };
}
