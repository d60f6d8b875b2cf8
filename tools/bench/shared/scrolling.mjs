// Two ways down a long list, and how smooth each was.
import { setTimeout as pause } from 'node:timers/promises';
import { recordFrames } from './frames.mjs';
import { recordPictures } from './pictures.mjs';
import { gapsOf, percentile95 } from './statistics.mjs';

/** Pixels a second. */
const STEADY_PACE = 2000;
/** A finger's way up the screen. Each stroke adds to the flight of the one before, as on a phone. */
const STROKE = { from: 600, to: 152, step: 32, stepTime: 16 };

/** The finger keeps its pace however busy the page is. (The browser's own touch gesture moves nothing when headless.) */
async function stroke({ session, isUpwards }) {
  const touch = (type, ...touchPoints) => session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const placeOf = (way) => ({ x: 195, y: isUpwards ? STROKE.to + way : STROKE.from - way });
  const sent = [touch('touchStart', placeOf(0))];
  for (let way = STROKE.step; way <= STROKE.from - STROKE.to; way += STROKE.step) {
    await pause(STROKE.stepTime);
    sent.push(touch('touchMove', placeOf(way)));
  }
  await Promise.all([...sent, touch('touchEnd')]);
}

/** Runs in the page: gives the look at the list in front for each frame, which moves it on when given a pace. */
function lookAtList(pace) {
  const scroller = document
    .elementsFromPoint(innerWidth / 2, innerHeight / 2)
    .find((element) => getComputedStyle(element).overflowY === 'auto');
  const rooms = [...scroller.querySelectorAll('[data-testid=list-room]')];
  const sight = scroller.getBoundingClientRect();
  const shows = (room) => {
    const { top, bottom } = room.getBoundingClientRect();
    return Math.min(bottom, sight.bottom) > Math.max(top, sight.top);
  };
  return (sinceLast) => {
    const seen = { offset: scroller.scrollTop, lacksRows: rooms.some(shows) };
    if (pace) scroller.scrollBy(0, (pace * sinceLast) / 1000);
    return seen;
  };
}

const framesDuring = async (page, pace, action) =>
  recordFrames(page, action, await page.evaluateHandle(lookAtList, pace));

function rateOf(times) {
  const gaps = gapsOf(times);
  const usual = percentile95(gaps);
  return `${((1000 * gaps.length) / (times.at(-1) - times[0])).toFixed(0)} a second, 95 % within ${usual.toFixed(0)} ms`;
}

function summaryOf(frames) {
  const [first, last] = [frames[0], frames.at(-1)];
  const pace = (1000 * Math.abs(last.offset - first.offset)) / (last.time - first.time);
  const lacking = frames.filter(({ lacksRows }) => lacksRows).length;
  const rate = rateOf(frames.map(({ time }) => time));
  return `${pace.toFixed(0)} px/s: frames of the script ${rate}, rows missing in ${lacking} of ${frames.length}`;
}

/** The script moves the list, so each frame that it misses is seen. */
export async function scrollSteadily({ page, isUpwards }, seconds) {
  const pace = isUpwards ? -STEADY_PACE : STEADY_PACE;
  return `steadily at ${summaryOf(await framesDuring(page, pace, () => pause(seconds * 1000)))}`;
}

/** As fast as a thumb can. The compositor moves the list, and the script has to bring the rows in time. */
export async function fling(phone, strokes) {
  let frames;
  const pictures = await recordPictures(phone, async () => {
    frames = await framesDuring(phone.page, 0, async () => {
      for (let left = strokes; left > 0; left -= 1) await stroke(phone);
    });
  });
  await untilStill(phone.page);
  const shown = pictures.filter((time) => time >= frames[0].time && time <= frames.at(-1).time);
  return `flung at ${summaryOf(frames)}; pictures on the screen ${rateOf(shown)}`;
}

const untilStill = (page) =>
  page.evaluate(
    () =>
      new Promise((resolve) => {
        const done = () => resolve(removeEventListener('scroll', wait, true));
        let timer = setTimeout(done, 300);
        const wait = () => (clearTimeout(timer), (timer = setTimeout(done, 300)));
        addEventListener('scroll', wait, true);
      }),
  );

/**
 * Both ways at a list's beginning and again once `isNearEnd` holds, with the memory that the way between has cost. A
 * phone with `isUpwards` goes from the list's end to its beginning.
 */
export async function scrollThrough(phone, isNearEnd) {
  const both = async (place) => [`${place}, ${await scrollSteadily(phone, 5)}`, `${place}, ${await fling(phone, 15)}`];
  const early = await both('At first');
  const before = await phone.memory();
  for (let left = 100; left > 0 && !isNearEnd(); left -= 1) await fling(phone, 10);
  const late = await both('At last');
  return [...early, ...late, `memory ${(((await phone.memory()) - before) / 1e6).toFixed(1)} MB larger`];
}
