// Runs the benchmarks in tools/bench on the lean build: all, or the named ones (npm run bench -- start). Each file
// exports a function that gets the helpers below and returns the lines to print; slow benchmarks yield them one by one.
import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { buildWeb, builds, findBrowser, importSandbox, installPackages, root } from './project.mjs';

const SLOWDOWN = 4;

const all = readdirSync(join(root, 'tools/bench'))
  .filter((file) => file.endsWith('.mjs'))
  .map((file) => basename(file, '.mjs'));
const names = process.argv.length > 2 ? process.argv.slice(2) : all;
if (!names.every((name) => all.includes(name))) {
  console.error(`The measurements are: ${all.join(', ')}.`);
  process.exit(1);
}

await installPackages();
const executablePath = findBrowser();
const app = await buildWeb(builds.lean);

const { chromium } = await import('@playwright/test');
const { startSandbox } = await importSandbox('server');
const { signIn } = await importSandbox('account/login');
const browser = await chromium.launch({ executablePath, args: ['--autoplay-policy=no-user-gesture-required'] });

/** Opens a blank page of a phone's size with an empty cache. */
async function openPhone() {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const session = await page.context().newCDPSession(page);
  return {
    page,
    session,
    slowDown: () => session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN }),

    /** Heap size in bytes after a garbage collection. */
    async memory() {
      await session.send('HeapProfiler.collectGarbage');
      return (await session.send('Runtime.getHeapUsage')).usedSize;
    },
  };
}

console.log(`Times are those of a processor slowed ${SLOWDOWN} times, unless a line says otherwise.`);
for (const name of names) {
  const { default: measure } = await import(`./bench/${name}.mjs`);
  const sandbox = await startSandbox({ port: 0, app });

  /** Opens a page in which the app has started. */
  async function openApp() {
    const phone = await openPhone();
    await phone.page.goto(sandbox.url);
    await phone.page.waitForFunction(() => globalThis.workbench?.ready());
    return phone;
  }

  /** Opens the app and signs the sample user in. */
  async function openSignedIn() {
    const phone = await openApp();
    await phone.page.evaluate((token) => globalThis.workbench.signIn(token), signIn(sandbox.world.users[0]));
    return phone;
  }

  console.log(`\n${name}`);
  try {
    for await (const line of await measure({ sandbox, openPhone, openApp, openSignedIn })) console.log(`  ${line}`);
  } catch (error) {
    console.error('  FAILED', error);
    process.exitCode = 1;
  }
  await Promise.all(browser.contexts().map((context) => context.close()));
  await sandbox.close();
}
await browser.close();
