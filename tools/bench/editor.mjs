import { median, percentile95 } from './shared/statistics.mjs';

const LETTERS = 40;

/** Runs in the page: measures the time from each key press until its letter is rendered. */
function timeLetters() {
  globalThis.letterTimes = [];
  let pressed = 0;
  addEventListener('keydown', ({ timeStamp }) => (pressed = timeStamp), true);
  /** Called in a frame. Its timeout ends after the frame is rendered. */
  const note = (start) => setTimeout(() => globalThis.letterTimes.push(performance.now() - start));
  addEventListener('input', () => requestAnimationFrame(() => note(pressed)), true);
}

/** Types into the last paragraph of articles with 1 and with 200 blocks. */
export default async function measureEditor({ openSignedIn }) {
  const lines = [];
  for (const count of [1, 200]) {
    const phone = await openSignedIn();
    await phone.page.evaluate((blocks) => {
      const mediaList = Array.from({ length: blocks }, (_, index) => ({ type: 'TEXT', content: `第 ${index + 1} 段` }));
      const draftInfo = { category: 2, createTime: 1, mediaTitle: '離島一日遊', mediaList };
      globalThis.workbench.push('MicroNewsAndVideoCreate', { isFromDraft: true, draftInfo });
    }, count);
    await phone.page.getByLabel('正文').last().click();
    await phone.page.evaluate(timeLetters);
    await phone.slowDown();
    await phone.page.keyboard.type('a'.repeat(LETTERS), { delay: 100 });
    await phone.page.waitForFunction((all) => globalThis.letterTimes.length === all, LETTERS);
    const times = await phone.page.evaluate(() => globalThis.letterTimes);
    const [half, most] = [median(times), percentile95(times)].map((time) => time.toFixed(0));
    lines.push(`${count} blocks: a letter shows after ${half} ms, 95 % within ${most} ms`);
  }
  return lines;
}
