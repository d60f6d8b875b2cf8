import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';

const MOST = 260_000;

/** Fails the build when its page loads more code before the first tab than the limit allows. */
export function checkFirstCode(folder) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => join(folder, address));
  const size = scripts.reduce((sum, file) => sum + brotliCompressSync(readFileSync(file)).length, 0);
  console.log(`\nCode before the first tab: ${Math.round(size / 1000)} KB (at most ${MOST / 1000})`);
  if (scripts.length > 0 && size <= MOST) return;
  console.error('`npm run bench -- start` and CONTRIBUTING.md tell what counts.');
  process.exit(1);
}
