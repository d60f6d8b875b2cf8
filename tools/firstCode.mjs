import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';

const MOST = 260_000;

/** A hint for Chrome to compile all functions of a file while it downloads; other browsers ignore the comment. */
const COMPILE_AT_ONCE = '//# allFunctionsCalledOnLoad\n';

const SHARED_CODE = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;

/**
 * Expo loads the code shared by several lazy screens before the app starts. This replaces those script tags with a list
 * of the files, to be loaded later.
 */
export function lightenPage(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  if (!SHARED_CODE.test(html)) return;
  writeFileSync(page, html.replace(SHARED_CODE, '<meta name="shared-code" content="$1" />'));
  const entry = join(folder, /<script src="([^"]*\/entry-[^"]*)"/.exec(html)[1]);
  writeFileSync(entry, COMPILE_AT_ONCE + readFileSync(entry, 'utf8'));
}

/** Fails the build when the page loads more code before the first tab than the limit allows. */
export function checkFirstCode(folder) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => join(folder, address));
  const size = scripts.reduce((sum, file) => sum + brotliCompressSync(readFileSync(file)).length, 0);
  console.log(`\nCode before the first tab: ${Math.round(size / 1000)} KB (at most ${MOST / 1000})`);
  if (scripts.length > 0 && size <= MOST) return;
  console.error('`npm run bench -- start` and CONTRIBUTING.md tell what counts.');
  process.exit(1);
}
