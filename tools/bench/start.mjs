// Measures the code loaded before the first tab is shown and the time until then, compared with a React Native page
// that shows nothing but the first tab's name, as Expo builds it.
import { brotliCompressSync } from 'node:zlib';
import { buildWeb, builds, importSandbox } from '../project.mjs';
import { median } from './shared/statistics.mjs';

const ROUNDS = 15;

async function startOnce({ page, slowDown }, url) {
  await slowDown();
  await page.goto(url, { waitUntil: 'commit' });
  const when = async (condition) => (await page.waitForFunction(condition)).jsonValue();
  const time = await when(() => document.body?.innerText.includes('首頁') && performance.now());
  // Waits until the first tab has replaced its loading frame.
  const filled = await when(() => !document.body.innerText.includes('KestroKestrovia') && performance.now());
  const paint = await when(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime);
  // Scripts requested up to then, including the first tab's own.
  const scripts = await page.evaluate(
    (until) =>
      performance
        .getEntriesByType('resource')
        .filter(({ name, startTime }) => name.endsWith('.js') && startTime < until)
        .map(({ name }) => name),
    time,
  );
  await page.close();
  return { time, filled, paint, scripts };
}

async function summarise(rounds) {
  const sizes = new Map();
  for (const address of new Set(rounds.flatMap(({ scripts }) => scripts))) {
    const body = await (await fetch(address)).arrayBuffer();
    sizes.set(address, brotliCompressSync(body).length);
  }
  const sizeOf = ({ scripts }) => scripts.reduce((sum, address) => sum + sizes.get(address), 0);
  return {
    code: median(rounds.map(sizeOf)),
    time: median(rounds.map(({ time }) => time)),
    filled: median(rounds.map(({ filled }) => filled)),
    paint: median(rounds.map(({ paint }) => paint)),
  };
}

export default async function measureStart({ sandbox, openPhone }) {
  const { startSandbox } = await importSandbox('server');
  const emptyPage = await startSandbox({ port: 0, app: await buildWeb(builds.emptyPage) });
  const rounds = { app: [], empty: [] };
  // App and empty page are measured in turns, so that other load on the machine affects both.
  for (let round = 0; round < ROUNDS; round += 1) {
    rounds.app.push(await startOnce(await openPhone(), sandbox.url));
    rounds.empty.push(await startOnce(await openPhone(), emptyPage.url));
  }
  const [app, empty] = await Promise.all([rounds.app, rounds.empty].map(summarise));
  await emptyPage.close();

  const row = (name, { code, time }) =>
    `${name.padEnd(12)}${(code / 1000).toFixed(0).padStart(6)} KB${time.toFixed(0).padStart(8)} ms`;
  return [
    `Until the first tab shows (brotli; median of ${ROUNDS})`,
    row('Kestro', app),
    row('Empty page', empty),
    `Ratio of the times: ${(app.time / empty.time).toFixed(2)} (goal: at most 1.9; code at most 260 KB)`,
    `Ratio until the tab's loading frame is gone: ${(app.filled / empty.time).toFixed(2)}`,
    `Ratio until something is drawn: ${(app.paint / empty.paint).toFixed(2)} (goal: at most 1.0)`,
  ];
}
