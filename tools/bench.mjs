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

/** Scrolls the kit page's long list. */
async function measureList(url) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await page.goto(url);
  await page.waitForFunction(() => globalThis.workbench?.ready());
  await page.evaluate(() => globalThis.workbench.push('kit', { section: 'Lists' }));
  await page.getByRole('tab', { name: 'FlatList', exact: true }).click();
  const rows = page.getByText(/^第 \d+ 行/);
  await rows.first().waitFor();
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  const scroll = async () => {
    await session.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 500,
      yDistance: -9000,
      speed: 2000,
      gestureSourceType: 'mouse',
    });
    await session.send('HeapProfiler.collectGarbage');
    return (await session.send('Runtime.getHeapUsage')).usedSize;
  };
  const before = await scroll();
  await page.evaluate(() => {
    globalThis.frames = [];
    const note = (time) => requestAnimationFrame((next) => (globalThis.frames.push(next - time), note(next)));
    requestAnimationFrame(note);
  });
  await scroll();
  const frames = await page.evaluate(() => globalThis.frames.sort((a, b) => a - b));
  await scroll();
  const after = await scroll();
  const result = {
    rows: await rows.count(),
    frame: frames[Math.floor(frames.length * 0.95)],
    growth: after - before,
  };
  await context.close();
  return result;
}

const sandbox = await startSandbox({ port: 0, app: appBuild });
const emptyPage = await serveEmptyPage();
const app = await measureStart(sandbox.url);
const empty = await measureStart(emptyPage.url);
const list = await measureList(sandbox.url);
emptyPage.close();
await sandbox.close();
await browser.close();

const row = (name, { code, time }) =>
  `${name.padEnd(12)}${(code / 1000).toFixed(0).padStart(6)} KB${time.toFixed(0).padStart(8)} ms`;
console.log(`\nUntil the first tab shows (brotli; processor slowed ${slowdown} times; median of ${rounds})`);
console.log(row('Kestro', app));
console.log(row('Empty page', empty));
console.log(`Ratio of the times: ${(app.time / empty.time).toFixed(2)} (goal: at most 2.0; code at most 300 KB)`);
console.log(
  `\nScrolling through a list of 2,000 rows: ${list.rows} rows in the page, 95 % of the frames within ${list.frame.toFixed(0)} ms,`,
);
console.log(`memory ${(list.growth / 1e6).toFixed(1)} MB larger after three more stretches`);
