import { setTimeout as pause } from 'node:timers/promises';
import { importSandbox } from '../project.mjs';
import { recordFrames } from './shared/frames.mjs';
import { gapsOf, percentile95 } from './shared/statistics.mjs';

const LINES_A_SECOND = 100;
const SECONDS = 60;
const PROMPT = '跟主播聊點啥';

/** Simulates a minute with a hundred chat messages per second, while the viewer types. */
export default async function measureLiveRoom({ sandbox, openSignedIn }) {
  const { FIRST_LIVE: LIVE } = await importSandbox('live/samples');
  const { page, slowDown, memory } = await openSignedIn();
  await page.evaluate((id) => globalThis.workbench.push('livePlayer', { id }), LIVE);
  await page.getByRole('button', { name: PROMPT }).click();
  await page.waitForFunction(() => document.querySelector('video')?.currentTime > 0);
  await slowDown();

  let sent = 0;
  async function flood(seconds) {
    const start = Date.now();
    const first = sent;
    while (sent - first < seconds * LINES_A_SECOND) {
      sent += 1;
      const line = { name: `觀眾${sent % 97}`, userId: 1, message: `第${sent}句`, likeNum: sent, popularValue: sent };
      sandbox.tellRoom(LIVE, 'massSend', line);
      await pause(Math.max(0, start + ((sent - first) * 1000) / LINES_A_SECOND - Date.now()));
    }
  }

  const waits = await page.evaluateHandle(() => {
    const all = [];
    const note = ({ timeStamp }) => requestAnimationFrame(() => all.push(performance.now() - timeStamp));
    document.addEventListener('keydown', note, true);
    return all;
  });

  /** Types for a while; returns the 95th percentiles of the frame times and of the delays from key to frame, in ms. */
  async function type(seconds) {
    const frames = await recordFrames(page, async () => {
      const end = Date.now() + seconds * 1000;
      while (Date.now() < end) {
        for (const key of ['a', 'Backspace']) {
          await page.keyboard.press(key);
          await pause(250);
        }
      }
    });
    const frame = percentile95(gapsOf(frames.map(({ time }) => time)));
    const key = percentile95(await waits.evaluate((all) => all.splice(0)));
    return { frame: frame.toFixed(0), key: key.toFixed(0) };
  }

  const picturesShown = () =>
    page.locator('video').evaluate((video) => {
      const { totalVideoFrames, droppedVideoFrames } = video.getVideoPlaybackQuality();
      return totalVideoFrames - droppedVideoFrames;
    });

  const silent = await type(15);
  // The room keeps only the latest messages. Once it is full, its memory should no longer grow.
  await flood(5);
  const memoryBefore = await memory();
  const picturesBefore = await picturesShown();
  const typing = type(SECONDS);
  await flood(SECONDS);
  const end = performance.now();
  await page.waitForFunction((text) => document.querySelector('[role=log]').textContent.endsWith(text), `第${sent}句`);
  const lag = performance.now() - end;
  const pictures = (await picturesShown()) - picturesBefore;
  const busy = await typing;
  const growth = (await memory()) - memoryBefore;

  return [
    `${LINES_A_SECOND} lines a second for ${SECONDS} s: the last one shows ${lag.toFixed(0)} ms after the end`,
    `the stream shows ${(pictures / SECONDS).toFixed(0)} pictures a second`,
    `95 % of the frames within ${busy.frame} ms (${silent.frame} ms in the silent room)`,
    `95 % of the keys are answered within ${busy.key} ms (${silent.key} ms)`,
    `memory ${(growth / 1e6).toFixed(1)} MB larger`,
  ];
}
