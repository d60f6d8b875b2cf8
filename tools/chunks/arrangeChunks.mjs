import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { findLinkedScreens } from './findLinkedScreens.mjs';
import { findLazyImports, isFirst, isShared, nameOf, readChunks, START_CALLS } from './readChunks.mjs';
import { COMPILE_AT_ONCE, splitFirstCode } from './splitFirstCode.mjs';
import { splitSharedCode } from './splitSharedCode.mjs';

const SCRIPTS = '_expo/static/js/web';
const SHARED_SCRIPT = /<script src="[^"]*\/(__common-[^"]*)" defer><\/script>/;
const ENTRY_SCRIPT = /<script src="[^"]*\/(entry-[^"]*)" defer><\/script>/;
const FIRST_TAB = 'HomeNewsScreen-';

const dataScript = (id, data) => `<script type="application/json" id="${id}">${JSON.stringify(data)}</script>`;
const script = (file) => `<script src="/${SCRIPTS}/${file}" defer></script>`;

/**
 * Rearranges the bundles of a browser build: index.html loads everything for the first tab in parallel, and each other
 * screen loads only the code it uses. index.html also lists the chunks of each screen (for tools/async-require.js) and
 * the screens it links to, which are prefetched (for src/platform/lifecycle/linkedScreens.web.ts).
 */
export function arrangeChunks(root, folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [sharedScript, sharedFile] = SHARED_SCRIPT.exec(html) ?? [];
  if (!sharedScript) return;
  const [entryScript, entryFile] = ENTRY_SCRIPT.exec(html);

  const pathOf = (file) => join(folder, SCRIPTS, file);
  const read = (file) => readFileSync(pathOf(file), 'utf8');
  function write(file, code) {
    writeFileSync(pathOf(file), code);
    return file;
  }

  const modules = readChunks(join(folder, SCRIPTS));
  const lazyImports = findLazyImports(modules);
  const firstTab = lazyImports.find(({ file }) => file.startsWith(FIRST_TAB));
  const firstCode = new Set([...[...modules.values()].filter(isFirst), ...firstTab.needs.filter(isShared)]);

  const firstFiles = [
    ...splitFirstCode([...firstCode]).map((code) => write(`first-${nameOf(code)}.js`, code)),
    write(firstTab.file, COMPILE_AT_ONCE + read(firstTab.file)),
    // The calls that start the app get a file of their own: when a library first throws an error, the engine parses the
    // running script again, which should be short.
    write(entryFile, START_CALLS.exec(read(entryFile))[0]),
  ];

  const { files, needs } = splitSharedCode(
    lazyImports.map(({ id, needs }) => ({ id, needs: needs.filter((module) => !firstCode.has(module)) })),
  );
  for (const [name, code] of files) write(`shared-${name}.js`, code);
  rmSync(pathOf(sharedFile));

  const data = dataScript('shared-code', needs) + dataScript('linked-screens', findLinkedScreens(root, lazyImports));
  writeFileSync(page, html.replace(sharedScript, '').replace(entryScript, firstFiles.map(script).join('') + data));
}
