// Counts the frames shown while the comment sheet, the episode picker and the overlay player open and close.
import { recordPictures } from './shared/pictures.mjs';
import { openShortVideos } from './shared/shortVideos.mjs';
import { gapsOf, percentile95 } from './shared/statistics.mjs';

const ROUNDS = 10;
/** Pause between two rounds in ms, as buttons ignore a second press that follows at once. */
const PAUSE = 300;

/** Runs in the page: records the start and end of every animation. */
function markMovements() {
  const { animate } = Element.prototype;
  globalThis.movements = [];
  Element.prototype.animate = function (...args) {
    const animation = animate.apply(this, args);
    const { duration } = animation.effect.getTiming();
    animation.ready.then(
      () => {
        const start = animation.startTime;
        if (start !== null) globalThis.movements.push({ start, end: start + duration });
      },
      () => {}, // A cancelled animation never becomes ready.
    );
    return animation;
  };
}

/** Waits until the movement, which may begin later than the dialog appears, has ended. */
const untilMoved = (page) =>
  page.waitForFunction(
    () =>
      globalThis.movements.length > 0 &&
      // Those of CSS are the loading dots, which never end.
      document.getAnimations().every((one) => one.playState !== 'running' || one instanceof CSSAnimation),
  );

/** An opening or closing lasts from the start of its first animation to the end of its last. */
function summary(rounds, pictures) {
  const spans = rounds.map((movements) => {
    const start = Math.min(...movements.map((one) => one.start));
    const end = Math.max(...movements.map((one) => one.end));
    return [start, ...pictures.filter((time) => time > start && time < end), end];
  });
  const gaps = spans.flatMap(gapsOf);
  // Each span has one gap more than pictures.
  const rate = (1000 * (gaps.length - spans.length)) / gaps.reduce((sum, gap) => sum + gap, 0);
  const usual = percentile95(gaps);
  const longest = Math.max(...gaps);
  return `${rate.toFixed(0)} pictures a second, 95 % within ${usual.toFixed(0)} ms, longest ${longest.toFixed(0)} ms`;
}

/** No press is repeated: an ignored one makes the benchmark fail with a timeout. */
async function measure(phone, name, { dialog, opener, closer }) {
  const { page } = phone;
  const rounds = { opens: [], closes: [] };
  async function press(button, state) {
    await button.click();
    await dialog.waitFor({ state });
    await untilMoved(page);
    return page.evaluate(() => globalThis.movements.splice(0));
  }

  await page.evaluate(markMovements);
  await opener.waitFor();
  const pictures = await recordPictures(phone, async () => {
    for (let round = 0; round < ROUNDS; round += 1) {
      await page.waitForTimeout(PAUSE);
      rounds.opens.push(await press(opener, 'visible'));
      await closer.waitFor();
      rounds.closes.push(await press(closer, 'hidden'));
    }
  });
  await page.close();
  return Object.entries(rounds).map(([way, all]) => `${name} ${way}: ${summary(all, pictures)}`);
}

export default async function measureSheets({ sandbox, openApp }) {
  async function sheetOverFeed(title, kind, name, openerName) {
    const phone = await openApp();
    const { page } = phone;
    await openShortVideos(phone, kind);
    // Videos loop, as the end of an episode would close the sheet.
    await page.evaluate(() => addEventListener('playing', ({ target }) => (target.loop = true), true));
    await page.evaluate(() => document.querySelectorAll('video').forEach((video) => (video.loop = true)));
    const dialog = page.getByRole('dialog', { name });
    const opener = page.getByRole('button', { name: openerName });
    return measure(phone, title, { dialog, opener, closer: dialog.getByRole('button', { name: '關閉' }).last() });
  }

  async function overlay() {
    const phone = await openApp();
    const { page } = phone;
    const { Title } = sandbox.world.items.find(({ CategoryKind }) => CategoryKind === 2);
    await page.getByRole('tab', { name: '微視頻' }).click();
    const dialog = page.getByRole('dialog', { name: '微視頻' });
    const opener = page.getByRole('button', { name: Title }).last();
    const closer = dialog.getByRole('button', { name: '返回' });
    return measure(phone, 'The overlay player', { dialog, opener, closer });
  }

  return [
    `${ROUNDS} rounds each, at full speed (goal: 60 pictures a second)`,
    ...(await sheetOverFeed('The comment sheet', '微視頻', '評論', /^評論 /)),
    ...(await sheetOverFeed('The episode picker', '短劇', '選集', /第\d+集$/)),
    ...(await overlay()),
  ];
}
