// Measures the time from a swipe to the next moving picture in the short-video tab, compared with a plain video element
// playing the same preloaded file; and the memory after 10 and after 100 swipes.
import { openShortVideos } from './shared/shortVideos.mjs';
import { median } from './shared/statistics.mjs';

const ROUNDS = 20;
/** Frame time of the sandbox's clips in ms. */
const FRAME_TIME = 1000 / 12;

/** The least that a video pager does, as a reference: one video plays, another is preloaded, and a swipe starts it. */
const barePage = (address) => `<body style="margin: 0; touch-action: none; background: #000"><script>
  let count = 0;
  function prepare() {
    const video = document.body.appendChild(document.createElement('video'));
    video.style = 'position: absolute; width: 100%; height: 100%; z-index: -1';
    return Object.assign(video, { preload: 'auto', loop: true, src: '${address}-bare-' + count++ });
  }
  let playing = prepare();
  let next = prepare();
  playing.play();
  addEventListener('pointerup', () => {
    const last = playing;
    playing = next;
    playing.play();
    last.pause();
    playing.style.zIndex = 0;
    // Later, so that it does not hold the picture up.
    setTimeout(() => {
      last.remove();
      next = prepare();
    }, 800);
  });
</script>`;

/** Runs in the page: measures the ms from lifting the finger to the first new frame of the preloaded video. */
function watchNextVideo(frameTime) {
  const next = [...document.querySelectorAll('video')].at(-1);
  globalThis.untilMoving = new Promise((resolve, reject) => {
    setTimeout(() => reject(new Error('The next video does not play')), 30_000);
    // The callback reports only the newest frame, so the time of the first one is computed from the media time.
    const awaitPicture = (lifted) =>
      next.requestVideoFrameCallback((_, { mediaTime, presentationTime }) => {
        // The preloaded video's still picture.
        if (mediaTime === 0) return awaitPicture(lifted);
        const heard = presentationTime - lifted;
        const sinceFirst = mediaTime * 1000 - frameTime;
        resolve({ heard, shown: heard - sinceFirst });
      });
    addEventListener('pointerup', ({ timeStamp }) => awaitPicture(timeStamp), { capture: true, once: true });
  });
}

async function swipe({ page }) {
  await page.mouse.move(160, 560);
  await page.mouse.down();
  await page.mouse.move(160, 260, { steps: 5 });
  await page.mouse.up();
}

/** Waits until one video plays and the one after it is preloaded. */
const untilPrepared = ({ page }) =>
  page.waitForFunction(() => {
    const videos = [...document.querySelectorAll('video')];
    // Not any paused one: the video before may have stopped at its beginning, when it was about to repeat.
    const next = videos.at(-1);
    const isWatched = videos.some(({ paused, currentTime }) => !paused && currentTime > 0.5);
    return isWatched && next.paused && next.readyState === next.HAVE_ENOUGH_DATA && next.currentTime === 0;
  });

async function timeSwipe(phone) {
  await phone.page.bringToFront();
  await untilPrepared(phone);
  await phone.page.evaluate(watchNextVideo, FRAME_TIME);
  await swipe(phone);
  return phone.page.evaluate(() => globalThis.untilMoving);
}

export default async function measureSwipe({ sandbox, openPhone, openApp }) {
  const { items } = sandbox.world;
  const clip = items.find(({ CategoryKind }) => CategoryKind === 2);
  const copies = Array.from({ length: 110 }, (_, index) => ({
    ...clip,
    ID: 90001 + index,
    // Players cache by address, so every copy needs its own. The suffix belongs to the query, `?v=…`.
    Content: `${clip.Content}-${index}`,
  }));
  items.unshift(...copies);

  async function openFeed() {
    const phone = await openApp();
    await openShortVideos(phone, '微視頻');
    return phone;
  }

  const app = await openFeed();
  const bare = await openPhone();
  await bare.page.setContent(barePage(clip.Content));
  await Promise.all([app.slowDown(), bare.slowDown()]);
  const times = { app: [], bare: [] };
  // App and reference are measured in turns, so that other load on the machine affects both.
  for (let round = 0; round < ROUNDS; round += 1) {
    times.app.push(await timeSwipe(app));
    times.bare.push(await timeSwipe(bare));
  }
  await Promise.all([app.page.close(), bare.page.close()]);
  function compare(moment) {
    const [ours, bares] = [times.app, times.bare].map((rounds) => median(rounds.map((round) => round[moment])));
    return `${ours.toFixed(0)} ms, a bare video element ${bares.toFixed(0)} ms, ratio ${(ours / bares).toFixed(2)}`;
  }

  const long = await openFeed();
  const memory = [];
  for (let swipes = 1; swipes <= 100; swipes += 1) {
    await untilPrepared(long);
    await swipe(long);
    if (swipes !== 10 && swipes !== 100) continue;
    await untilPrepared(long);
    const players = await long.page.locator('video').count();
    memory.push(`after ${swipes} swipes ${((await long.memory()) / 1e6).toFixed(1)} MB and ${players} players`);
  }
  await long.page.close();

  return [
    `Swipe to moving picture (median of ${ROUNDS}): ${compare('shown')} (goal: at most 1.3)`,
    `To the first picture that the page's script hears of: ${compare('heard')}`,
    `Memory ${memory.join(', ')}`,
  ];
}
