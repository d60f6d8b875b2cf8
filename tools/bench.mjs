// Runs the measurements of tools/bench on the lean build: all, or those that are named (npm run bench -- start).
// Each exports a function that takes the bench below and gives the lines to print.
import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { buildWeb, builds, findBrowser, importSandbox, installPackages, root } from './project.mjs';

const SLOWDOWN = 4;
/** A finger's way up the screen, at 2,000 pixels a second. */
const STROKE = { from: 600, to: 152, step: 32, stepTime: 16 };

const all = readdirSync(join(root, 'tools/bench')).map((file) => basename(file, '.mjs'));
const names = process.argv.length > 2 ? process.argv.slice(2) : all;
if (!names.every((name) => all.includes(name))) {
  console.error(`The measurements are: ${all.join(', ')}.`);
  process.exit(1);
}

installPackages();
const executablePath = findBrowser();
const app = await buildWeb(builds.lean);

const { chromium } = await import('@playwright/test');
const { startSandbox } = await importSandbox('server');
const browser = await chromium.launch({ executablePath, args: ['--autoplay-policy=no-user-gesture-required'] });

/** The finger keeps its pace however busy the page is. (The browser's own touch gesture moves nothing when headless.) */
async function stroke(session) {
  const touch = (type, ...touchPoints) => session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const sent = [touch('touchStart', { x: 195, y: STROKE.from })];
  for (let y = STROKE.from - STROKE.step; y >= STROKE.to; y -= STROKE.step) {
    await pause(STROKE.stepTime);
    sent.push(touch('touchMove', { x: 195, y }));
  }
  await Promise.all([...sent, touch('touchEnd')]);
}

/** A blank page of a phone's size with nothing cached. */
async function openPhone() {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const session = await page.context().newCDPSession(page);
  return {
    page,
    session,
    slowDown: () => session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN }),

    /** Scrolls down with a finger; the list flies on a little between two strokes. */
    async scroll(distance) {
      for (let left = distance; left > 0; left -= STROKE.from - STROKE.to) await stroke(session);
    },

    /** Bytes in use after a collection. */
    async memory() {
      await session.send('HeapProfiler.collectGarbage');
      return (await session.send('Runtime.getHeapUsage')).usedSize;
    },

    /** The milliseconds within which 95 % of the frames were drawn while `action` ran. */
    async frameTime(action) {
      const recorder = await page.evaluateHandle(() => {
        const state = { times: [], isOn: true };
        const note = (time) => state.isOn && (state.times.push(time), requestAnimationFrame(note));
        requestAnimationFrame(note);
        return state;
      });
      await action();
      const times = await recorder.evaluate((state) => ((state.isOn = false), state.times));
      await recorder.dispose();
      const frames = times.slice(1).map((time, at) => time - times[at]);
      return frames.sort((a, b) => a - b)[Math.floor(frames.length * 0.95)];
    },
  };
}

for (const name of names) {
  const { default: measure } = await import(`./bench/${name}.mjs`);
  const sandbox = await startSandbox({ port: 0, app });

  /** A phone on which the app has started. */
  async function openApp() {
    const phone = await openPhone();
    await phone.page.goto(sandbox.url);
    await phone.page.waitForFunction(() => globalThis.workbench?.ready());
    return phone;
  }

  const lines = await measure({ sandbox, openPhone, openApp });
  console.log(`\n${name} (processor slowed ${SLOWDOWN} times)\n${lines.map((line) => `  ${line}`).join('\n')}`);
  await Promise.all(browser.contexts().map((context) => context.close()));
  await sandbox.close();
}
await browser.close();
