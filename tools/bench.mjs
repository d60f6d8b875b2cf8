// Prints how the app starts on a slow phone: the code that is loaded before the first tab shows and the time until it
// shows, beside an empty React Native page that is built alike.
import { createServer } from 'node:http';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { buildWeb, builds, findBrowser, installPackages } from './project.mjs';

const slowdown = 4;
const rounds = 7;

installPackages();
const browserPath = findBrowser();
const appBuild = buildWeb(builds.lean);
const emptyBuild = buildWeb(builds.emptyPage);

const { chromium } = await import('@playwright/test');
const { startSandbox } = await import('../sandbox/server');
const browser = await chromium.launch({ executablePath: browserPath });

function serveEmptyPage() {
  const server = createServer((request, response) => {
    const file = join(emptyBuild, request.url);
    const isFile = request.url !== '/' && existsSync(file);
    response.setHeader('content-type', isFile ? 'text/javascript' : 'text/html');
    response.end(readFileSync(isFile ? file : join(emptyBuild, 'index.html')));
  });
  return new Promise((done) => {
    server.listen(0, '127.0.0.1', () =>
      done({ url: `http://127.0.0.1:${server.address().port}/`, close: () => server.close() }),
    );
  });
}

const median = (numbers) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];

async function measureStart(url) {
  const times = [];
  let code = 0;
  for (let round = 0; round < rounds; round += 1) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    const scripts = [];
    page.on('response', (response) => {
      if (response.url().endsWith('.js')) scripts.push(response.body().catch(() => Buffer.alloc(0)));
    });
    const session = await context.newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await page.goto(url, { waitUntil: 'commit' });
    const shown = await page.waitForFunction(() => document.body?.innerText.includes('首頁') && performance.now());
    times.push(await shown.jsonValue());
    const bodies = await Promise.all([...scripts]);
    code = bodies.reduce((sum, body) => sum + brotliCompressSync(body).length, 0);
    await context.close();
  }
  return { time: median(times), code };
}

const sandbox = await startSandbox({ port: 0, app: appBuild });
const emptyPage = await serveEmptyPage();
const app = await measureStart(sandbox.url);
const empty = await measureStart(emptyPage.url);
emptyPage.close();
await sandbox.close();
await browser.close();

const row = (name, { code, time }) =>
  `${name.padEnd(12)}${(code / 1000).toFixed(0).padStart(6)} KB${time.toFixed(0).padStart(8)} ms`;
console.log(`\nUntil the first tab shows (brotli; processor slowed ${slowdown} times; median of ${rounds})`);
console.log(row('Kestro', app));
console.log(row('Empty page', empty));
console.log(`Ratio of the times: ${(app.time / empty.time).toFixed(2)} (goal: at most 2.0; code at most 300 KB)`);
