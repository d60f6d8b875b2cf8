import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { findLeads } from './findLeads.mjs';
import { findLazyImports, readChunks } from './readChunks.mjs';
import { splitSharedCode } from './splitSharedCode.mjs';

const SCRIPTS = '_expo/static/js/web';
const SHARED_SCRIPT = /<script src="\/([^"]*__common-[^"]*)" defer><\/script>/;

const dataScript = (id, data) => `<script type="application/json" id="${id}">${JSON.stringify(data)}</script>`;

/**
 * Lets each screen of a built app load only the code that it uses. The page tells which files those are (read by
 * tools/async-require.js) and where each screen leads (read by src/platform/screenLeads.web.ts).
 */
export function arrangeChunks(root, folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [script, sharedFile] = SHARED_SCRIPT.exec(html) ?? [];
  if (!script) return;

  const lazyImports = findLazyImports(readChunks(join(folder, SCRIPTS)));
  const { files, needs } = splitSharedCode(lazyImports);
  for (const [name, code] of files) writeFileSync(join(folder, SCRIPTS, `shared-${name}.js`), code);
  rmSync(join(folder, sharedFile));
  const data = dataScript('shared-code', needs) + dataScript('screen-leads', findLeads(root, lazyImports));
  writeFileSync(page, html.replace(script, data));
}
