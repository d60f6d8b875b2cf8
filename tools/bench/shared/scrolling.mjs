// Two ways of scrolling through a long list, with a measure of their smoothness.
import { setTimeout as pause } from 'node:timers/promises';
import { recordFrames } from './frames.mjs';
import { recordPictures } from './pictures.mjs';
import { gapsOf, percentile95 } from './statistics.mjs';

/** Scrolling speed in pixels per second. */
const STEADY_PACE = 2000;
/** One stroke of a finger along the middle of the screen. Each adds to the speed of the one before, as on a phone. */
const STROKE = { x: 195, from: 600, to: 152, step: 32, stepTime: 16 };

/** Strokes as fast on a busy page. (The browser's own scroll gesture does nothing in headless mode.) */
async function stroke({ session, isUpwards }) {
  const touch = (type, ...touchPoints) => session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const placeOf = (way) => ({ x: STROKE.x, y: isUpwards ? STROKE.to + way : STROKE.from - way });
  const sent = [touch('touchStart', placeOf(0))];
  for (let way = STROKE.step; way <= STROKE.from - STROKE.to; way += STROKE.step) {
    await pause(STROKE.stepTime);
    sent.push(touch('touchMove', placeOf(way)));
  }
  await Promise.all([...sent, touch('touchEnd')]);
}

/** Runs in the page: returns the `look` for `recordFrames`. With a pace, it also scrolls the list on in each frame. */
function lookAtList(pace) {
  const scroller = document
    .elementsFromPoint(innerWidth / 2, innerHeight / 2)
    .find((element) => getComputedStyle(element).overflowY === 'auto');
  const spacers = [...scroller.querySelectorAll('[data-testid=list-spacer]')];
  const sight = scroller.getBoundingClientRect();
  const shows = (spacer) => {
    const { top, bottom } = spacer.getBoundingClientRect();
    return Math.min(bottom, sight.bottom) > Math.max(top, sight.top);
  };
  return (sinceLast) => {
    const seen = { offset: scroller.scrollTop, lacksRows: spacers.some(shows) };
    if (pace) scroller.scrollBy(0, (pace * sinceLast) / 1000);
    return seen;
  };
}

const framesDuring = async (page, action, pace) =>
  recordFrames(page, action, await page.evaluateHandle(lookAtList, pace));

function rateOf(times) {
  const gaps = gapsOf(times);
  const rate = (1000 * gaps.length) / (times.at(-1) - times[0]);
  return `${rate.toFixed(0)} a second, 95 % within ${percentile95(gaps).toFixed(0)} ms`;
}

function summaryOf(frames) {
  const first = frames[0];
  const last = frames.at(-1);
  const pace = (1000 * Math.abs(last.offset - first.offset)) / (last.time - first.time);
  const lacking = frames.filter(({ lacksRows }) => lacksRows).length;
  const rate = rateOf(frames.map(({ time }) => time));
  return `${pace.toFixed(0)} px/s: frames of the script ${rate}, rows missing in ${lacking} of ${frames.length}`;
}

/** Scrolls by script, so that every dropped frame is noticed. */
export async function scrollSteadily({ page, isUpwards }, seconds) {
  const pace = isUpwards ? -STEADY_PACE : STEADY_PACE;
  return `steadily at ${summaryOf(await framesDuring(page, () => pause(seconds * 1000), pace))}`;
}

/** Scrolls with fast flings. The compositor moves the list, and the page has to render rows in time. */
export async function fling(phone, strokes) {
  async function strokeOn() {
    for (let left = strokes; left > 0; left -= 1) await stroke(phone);
  }
  let frames;
  const pictures = await recordPictures(phone, async () => (frames = await framesDuring(phone.page, strokeOn)));
  await untilStill(phone.page);
  const shown = pictures.filter((time) => time >= frames[0].time && time <= frames.at(-1).time);
  return `flung at ${summaryOf(frames)}; pictures on the screen ${rateOf(shown)}`;
}

/** Waits until nothing has scrolled for 300 ms. */
const untilStill = (page) =>
  page.evaluate(async () => {
    let last = performance.now();
    const note = () => (last = performance.now());
    addEventListener('scroll', note, true);
    while (performance.now() - last < 300) await new Promise(requestAnimationFrame);
    removeEventListener('scroll', note, true);
  });

/**
 * Measures both ways of scrolling at the list's beginning and further on, and the memory used in between. A list that
 * loads in pages is first flung on until `hasLoaded` returns true. With `isUpwards` the list is scrolled from its end.
 */
export async function scrollThrough(phone, hasLoaded = () => true) {
  const both = async (place) => [`${place}, ${await scrollSteadily(phone, 5)}`, `${place}, ${await fling(phone, 15)}`];
  const early = await both('At first');
  const before = await phone.memory();
  for (let left = 100; left > 0 && !hasLoaded(); left -= 1) await fling(phone, 10);
  if (!hasLoaded()) throw new Error('The list has not loaded enough rows');
  const late = await both('Further on');
  return [...early, ...late, `memory ${(((await phone.memory()) - before) / 1e6).toFixed(1)} MB larger`];
}
