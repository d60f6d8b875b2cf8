import { setTimeout as pause } from 'node:timers/promises';
import { importSandbox } from '../project.mjs';

const LIVE = 3001;
const LINES_A_SECOND = 100;
const SECONDS = 60;
const PROMPT = '跟主播聊點啥';

/** A minute of a hundred chat lines a second, while the viewer types. */
export default async function measureLiveRoom({ sandbox, openApp }) {
  const { signIn } = await importSandbox('account/login');
  const { page, slowDown, memory, frameTime } = await openApp();
  await page.evaluate((token) => globalThis.workbench.signIn(token), signIn(sandbox.world.users[0]));
  await page.evaluate((id) => globalThis.workbench.push('livePlayer', { id }), LIVE);
  await page.getByRole('button', { name: PROMPT }).click();
  await page.waitForFunction(() => document.querySelector('video')?.currentTime > 0);
  await slowDown();

  let sent = 0;
  async function flood(seconds) {
    const [start, first] = [Date.now(), sent];
    while (sent - first < seconds * LINES_A_SECOND) {
      sent += 1;
      const line = { name: `觀眾${sent % 97}`, userId: 1, message: `第${sent}句`, likeNum: sent, popularValue: sent };
      sandbox.tellRoom(LIVE, 'massSend', line);
      await pause(Math.max(0, start + ((sent - first) * 1000) / LINES_A_SECOND - Date.now()));
    }
  }

  /** Milliseconds from each key to the frame after it. */
  const waits = [];
  async function type(seconds) {
    for (const end = Date.now() + seconds * 1000; Date.now() < end; await pause(500)) {
      const start = performance.now();
      await page.keyboard.press(waits.length % 2 ? 'Backspace' : 'a');
      await page.evaluate(() => new Promise(requestAnimationFrame));
      waits.push(performance.now() - start);
    }
  }

  const picturesShown = () =>
    page.locator('video').evaluate((video) => {
      const { totalVideoFrames, droppedVideoFrames } = video.getVideoPlaybackQuality();
      return totalVideoFrames - droppedVideoFrames;
    });

  await flood(5);
  const [memoryBefore, picturesBefore] = [await memory(), await picturesShown()];
  const frame = await frameTime(() => Promise.all([flood(SECONDS), type(SECONDS)]));
  const end = performance.now();
  await page.waitForFunction((text) => document.querySelector('[role=log]').textContent.endsWith(text), `第${sent}句`);
  const lag = performance.now() - end;
  const pictures = (await picturesShown()) - picturesBefore;
  const growth = (await memory()) - memoryBefore;
  const wait = waits.sort((a, b) => a - b)[Math.floor(waits.length * 0.95)];

  return [
    `${LINES_A_SECOND} lines a second for ${SECONDS} s: the last one shows ${lag.toFixed(0)} ms after the end`,
    `the stream shows ${(pictures / SECONDS).toFixed(0)} pictures a second, 95 % of the frames within ${frame.toFixed(0)} ms`,
    `95 % of the keys are answered within ${wait.toFixed(0)} ms`,
    `memory ${(growth / 1e6).toFixed(1)} MB larger`,
  ];
}
