import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';

/** A hint for Chrome to compile all functions of a file while it downloads; other browsers ignore the comment. */
const COMPILE_AT_ONCE = '//# allFunctionsCalledOnLoad\n';

const SHARED_CODE = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;
const ENTRY = /<script src="([^"]*\/entry-[^"]*)" defer><\/script>/;

/** Moves the entry's modules (`__d`) to two files, which Chrome compiles in parallel. The start calls (`__r`) remain. */
function splitEntry(folder, html) {
  const [script, address] = ENTRY.exec(html);
  const code = readFileSync(join(folder, address), 'utf8');
  const half = code.indexOf('\n__d(', code.length / 2);
  const startCalls = code.indexOf('\n__r(');
  const modules = { 'first-1-': code.slice(0, half), 'first-2-': code.slice(half, startCalls) };
  const scripts = Object.entries(modules).map(([name, part]) => {
    const file = address.replace('entry-', name);
    writeFileSync(join(folder, file), COMPILE_AT_ONCE + part);
    return script.replace(address, file);
  });
  writeFileSync(join(folder, address), code.slice(startCalls));
  return html.replace(script, scripts.join('') + script);
}

/**
 * Expo loads the code shared by several lazy screens before the app starts. This replaces that script tag with the
 * file's address, for `fetchSharedCodeLate`, and splits the entry.
 */
export function lightenPage(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  if (!SHARED_CODE.test(html)) throw new Error(`${page} loads no shared code: has Expo renamed that file?`);
  writeFileSync(page, splitEntry(folder, html.replace(SHARED_CODE, '<meta name="shared-code" content="$1" />')));
}

/** Prints how much code the page loads before the first tab. The lean build, which benchmarks measure, has less. */
export function showFirstCode(folder) {
  const html = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => join(folder, address));
  const size = scripts.reduce((sum, file) => sum + brotliCompressSync(readFileSync(file)).length, 0);
  console.log(`\nCode before the first tab: ${Math.round(size / 1000)} KB`);
}
