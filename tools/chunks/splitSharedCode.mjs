// Expo puts all modules that at least two screens share into one chunk, which every screen would have to load in full.
import { codeOf, isShared, nameOf } from './readChunks.mjs';

/** Shared code with fewer characters is copied into each screen's chunk, which is cheaper than another request. */
const OWN_FILE_FROM = 20_000;

/** What this part of the screens needs comes in one file for all, which is fetched once. */
const WIDELY_USED = 1 / 10;

/** Splits that chunk by the screens that need each module. Returns the new files, and those of each lazy import. */
export function splitSharedCode(lazyImports) {
  const usersOf = new Map();
  for (const { id, needs } of lazyImports) {
    for (const module of needs.filter(isShared)) {
      usersOf.set(module, [...(usersOf.get(module) ?? []), id]);
    }
  }
  const groups = new Map();
  for (const [module, users] of usersOf) {
    const key = users.length >= lazyImports.length * WIDELY_USED ? 'widely used' : users.join();
    groups.set(key, [...(groups.get(key) ?? []), module]);
  }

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
    const own = [...groups.values()].filter((modules) => modules.some((module) => usersOf.get(module).includes(id)));
    const parts = [...own.filter(isLarge), own.filter((modules) => !isLarge(modules)).flat()];
    if (own.length) needs[id] = parts.filter((modules) => modules.length).map(addFile);
  }
  return { files, needs };
}
