import type { Locator, Page } from '@playwright/test';
import type { PlayerName } from '#/pages/kit/players/PlayerScreen';
import { type App, expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { drag, press } from '../helpers/touch';
import { expectMoving, expectStill, keepBars, playingTime, playingVideo, videos } from '../helpers/video';

/** The size of the picture in an upright window. */
const PICTURE = { width: 390, height: 219 };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const picture = (page: Page) => button(page, '視頻畫面');
const log = (page: Page) => page.getByRole('log');
const video = async (page: Page) => (await videos(page))[0];

async function watch(app: App, page: Page, player: PlayerName) {
  await keepBars(page);
  await app.open('kitPlayer', { player });
  await expectMoving(page);
}

async function clickAt(slider: Locator, share: number) {
  const { width, height } = (await slider.boundingBox())!;
  await slider.click({ position: { x: width * share, y: height / 2 } });
}

/** Enters full screen and rotates the phone to landscape. */
async function turn(page: Page, name = '全屏') {
  await press(page, name);
  await page.setViewportSize({ width: 844, height: 390 });
  await expect.poll(() => picture(page).first().boundingBox()).toEqual({ x: 0, y: 0, width: 844, height: 390 });
}

const lastSeek = async (page: Page) => Number(/seek (\d+)$/.exec(await log(page).innerText())?.[1]);

test.describe('the full player', () => {
  test('seeks by its slider, also from a pause, and plays on until the last episode', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    await press(page, '暫停');
    await expectStill(page);
    await clickAt(page.getByRole('slider'), 0.5);
    await expect(log(page)).toHaveText('seek 30');
    await expect(page.getByText('當地人說，這裡的四季各有顏色')).toBeVisible();
    await expectMoving(page);

    await clickAt(page.getByRole('slider'), 0.98);
    await expect.poll(async () => (await playingVideo(page))?.address).toContain('v=2');
    await expect(page.getByText('天還沒亮，我們就出發了')).toBeVisible();
    await clickAt(page.getByRole('slider'), 0.98);
    await expect(log(page)).toHaveText('seek 30, seek 59, end, seek 59, end');
    await press(page, '繼續播放');
    await expectMoving(page);
    expect((await video(page))?.time).toBeLessThan(30);
  });

  test('a tap brings the bars, which leave by themselves; a double tap in the middle pauses', async ({ app, page }) => {
    await page.clock.install();
    await app.open('kitPlayer', { player: 'VodPlayer' });
    await expectMoving(page);
    await app.stopClock();
    await page.clock.runFor(1000);
    await expect(page.getByRole('slider')).toBeHidden();

    // The player waits 300 ms for a second tap.
    await page.touchscreen.tap(100, 100);
    await page.clock.runFor(290);
    await expect(page.getByRole('slider')).toBeHidden();
    await page.clock.runFor(20);
    await expect(page.getByRole('slider')).toBeVisible();

    await page.touchscreen.tap(195, 110);
    await page.touchscreen.tap(195, 110);
    await page.clock.runFor(4500);
    await expectStill(page);
    await expect(page.getByRole('slider')).toBeInViewport();
    await page.clock.resume();
    await expect(page.getByRole('slider')).toBeHidden();
  });

  test('a finger seeks sideways and sets light and sound by the length of its drag', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    // What starts a drag is not measured: its first step of 16 px, or two of 10 px. So 160 px count as 144, and 100 as 80.
    await drag(page, [300, 40], [300, 200]);
    await expect.poll(async () => (await video(page))?.volume).toBeCloseTo(1 - 144 / PICTURE.height, 1);
    await drag(page, [300, 170], [300, 70]);
    await expect.poll(async () => (await video(page))?.volume).toBeCloseTo(1 - (144 - 80) / PICTURE.height, 1);
    await drag(page, [80, 40], [80, 200]);
    // Even the lowest brightness leaves a quarter of the light.
    await expect(page.locator('video')).toHaveCSS('filter', /brightness\(0\.5/);

    await app.setActive(false);
    await app.setActive(true);
    await expect(page.locator('video')).toHaveCSS('filter', 'none');
    await expectStill(page);
    const { time } = (await video(page))!;
    await drag(page, [100, 100], [260, 100]);
    // The width of the picture is the film's 60 seconds.
    const target = time + 60 * (144 / PICTURE.width);
    await expect.poll(async () => Math.abs((await lastSeek(page)) - target)).toBeLessThan(1.5);
  });

  test('a drag that ends beside the picture seeks nowhere', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    await page.mouse.move(50, 150);
    await page.mouse.down();
    await page.mouse.move(250, 150, { steps: 5 });
    await expect(page.getByText(/\/ 00:01:00/)).toBeVisible();
    await page.mouse.move(350, 300);
    await page.mouse.up();
    await expect(page.getByText(/\/ 00:01:00/)).toBeHidden();
    await expect(log(page)).toBeEmpty();
  });

  test('lies on its side in an upright window, and drags follow the turned picture', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    await press(page, '全屏');
    await expect.poll(() => picture(page).boundingBox()).toEqual({ x: 0, y: 0, width: 390, height: 844 });
    const { x, y, width, height } = (await page.getByRole('slider').boundingBox())!;
    await drag(page, [x + width / 2, y + 10], [x + width / 2, y + height / 4]);
    await expect(log(page)).toHaveText('seek 15');
    await drag(page, [320, 650], [120, 650]);
    // 180 of the 200 px count, and the picture is now as high as the window is wide.
    await expect.poll(async () => (await video(page))?.volume).toBeCloseTo(1 - 180 / 390, 1);

    await press(page, '投屏');
    await expect(log(page)).toContainText('cast true');
    await expect.poll(async () => (await picture(page).boundingBox())?.height).toBeCloseTo(PICTURE.height, -1);
  });

  test('changes quality where it was, and keeps speed and settings', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    await turn(page);
    await expect(page.getByText('《山海之間》')).toBeVisible();
    await press(page, '播放設置');
    for (const name of ['靜音播放', '循環播放', '平鋪模式']) await page.getByRole('switch', { name }).click();
    await press(page, '收起');
    await press(page, '倍速');
    await expect(page.getByRole('dialog', { name: '倍速' })).toBeFocused();
    await press(page, '1.5 X');
    await expect(button(page, '1.5X')).toBeVisible();

    await clickAt(page.getByRole('slider'), 0.4);
    await press(page, '480P');
    await page.getByRole('button', { name: '720P' }).click();
    const chosen = { lines: 720, rate: 1.5, isMuted: true };
    await expect.poll(() => playingVideo(page)).toMatchObject({ isPrepared: true, ...chosen });
    expect((await video(page))?.time).toBeGreaterThan(23);
    await expect(page.locator('video')).toHaveCSS('object-fit', 'cover');

    await clickAt(page.getByRole('slider'), 0.98);
    await expect(log(page)).toContainText('seek 59');
    await expect.poll(() => playingTime(page)).toBeLessThan(20);
    await expect(log(page)).not.toContainText('end');
    await press(page, '下一集');
    await expect(page.getByText('第2集')).toBeVisible();
    await expect(button(page, '480P')).toBeVisible();
  });

  test('the lock swallows touches; the back key and another screen end full screen', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    await turn(page);
    await press(page, '鎖定');
    await drag(page, [200, 150], [600, 150]);
    await page.mouse.dblclick(300, 150);
    await expectMoving(page);
    await expect(log(page)).toBeEmpty();

    await app.pressBack();
    await expect(button(page, '全屏')).toBeVisible();
    await press(page, '全屏');
    await expect(button(page, '鎖定')).toBeVisible();
    await app.open('kit');
    await expect(page.locator('html')).not.toHaveClass('landscape');
  });

  test('remembers that subtitles are off', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    await turn(page);
    await page.getByRole('switch', { name: '字幕' }).click();
    await page.setViewportSize({ width: 390, height: 844 });
    await app.start();
    await watch(app, page, 'VodPlayer');
    await turn(page);
    await expect(page.getByRole('switch', { name: '字幕' })).not.toBeChecked();
    await clickAt(page.getByRole('slider'), 0.51);
    await press(page, '暫停');
    const line = page.getByText('當地人說，這裡的四季各有顏色');
    await expect(line).toBeHidden();
    await page.getByRole('switch', { name: '字幕' }).click();
    await expect(line).toBeVisible();
  });

  test('is paused, stopped and resumed by its owner, and empty without a source', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    await press(page, 'pause');
    await expectStill(page);
    await expect(button(page, '暫停')).toBeVisible();
    await press(page, 'stop');
    await expect(page.locator('video')).toHaveCount(0);
    await press(page, 'resume');
    await expectMoving(page);
    await press(page, 'no source');
    await expect(page.getByText('暫無播放資源')).toBeVisible();
    await expect(page.locator('video')).toHaveCount(0);
  });

  test('pauses behind another screen and in the background', async ({ app, page }) => {
    await watch(app, page, 'VodPlayer');
    await app.open('kit');
    await expectStill(page);
    await app.pressBack();
    await expectMoving(page);

    await app.setActive(false);
    await expectStill(page);
    await app.setActive(true);
    await press(page, '繼續播放');
    await expectMoving(page);
  });

  for (const playsHls of [true, false]) {
    test(`tells an error and tries again, ${playsHls ? 'without' : 'with'} the HLS library`, async ({ app, page }) => {
      if (!playsHls) await page.evaluate(() => void (HTMLMediaElement.prototype.canPlayType = () => ''));
      await page.route('**/480p.m3u8*', (route) => route.fulfill({ status: 404 }));
      await app.open('kitPlayer', { player: 'VodPlayer' });
      await expect(page.getByText('播放出錯了')).toBeVisible();
      await page.unrouteAll();
      await page.getByText('播放出錯了').click();
      await expectMoving(page);
      expect((await video(page))?.address).toMatch(playsHls ? /^http/ : /^blob/);
      const loaded = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
      expect(loaded.some((name) => /\/hls[^/]*\.js/.test(name))).toBe(!playsHls);
    });
  }
});

test.describe('the short-video player', () => {
  test('only the one in front plays, and its neighbour is prepared', async ({ app, page }) => {
    await watch(app, page, 'ShortVideoPlayer');
    const waiting = { isPlaying: false, isPrepared: true, time: 0 };
    await expect.poll(() => videos(page)).toMatchObject([{ isPlaying: true }, waiting]);
    const first = await page.locator('video').first().elementHandle();
    await press(page, 'next');
    const second = { isPlaying: true, address: expect.stringContaining('micro.mp4') };
    await expect.poll(() => videos(page)).toMatchObject([second, waiting]);
    expect(await first!.evaluate((gone: HTMLVideoElement) => gone.readyState)).toBe(0);

    await app.setActive(false);
    await expectStill(page);
    await app.setActive(true);
    await expectMoving(page);
  });

  test('double taps throw hearts, and once all are gone a tap pauses again', async ({ app, page }) => {
    await watch(app, page, 'ShortVideoPlayer');
    await app.stopClock();
    for (const x of [100, 100, 250, 250]) await page.touchscreen.tap(x, 300);
    await expect(page.getByTestId('heart')).toHaveCount(2);
    await page.touchscreen.tap(100, 300);
    await page.clock.runFor(310);
    await page.clock.resume();
    await expect(page.getByTestId('heart')).toHaveCount(0);
    await expect(log(page)).toHaveText('like, like');

    await drag(page, [100, 400], [100, 200]);
    await picture(page).tap();
    await expect(log(page)).toHaveText('like, like, play false');
    await expect(page.getByRole('img', { name: '已暫停' })).toBeVisible();
    await expectStill(page);
  });

  test('tries a failed video again, but only in front and online', async ({ app, page }) => {
    let tries = 0;
    // The second video, which is preloaded.
    await page.route('**/micro.mp4', (route) => {
      tries += 1;
      return route.fulfill({ status: 404 });
    });
    await page.clock.install();
    await watch(app, page, 'ShortVideoPlayer');
    await expect(page.locator('video')).toHaveCount(1);
    await app.letTimePass(10_000);
    await expectMoving(page);
    expect(tries).toBe(1);

    await app.setNetwork('none');
    await press(page, 'next');
    await expect.poll(() => tries).toBe(2);
    await expect(page.getByRole('progressbar', { name: '正在連接' })).toBeVisible();
    await app.letTimePass(10_000);
    expect(tries).toBe(2);
    await page.unrouteAll();
    await app.setNetwork('wifi');
    await expectMoving(page);
  });

  test('in full screen a tap brings the bars; following while signed out leaves it first', async ({ app, page }) => {
    await watch(app, page, 'ShortVideoPlayer');
    await turn(page, '全屏觀看');
    await page.mouse.click(300, 200);
    await expect(page.getByText('森林的月夜').first()).toBeVisible();
    await press(page, '暫停');
    await expectStill(page);
    await clickAt(page.getByRole('slider'), 0.5);
    await expectMoving(page);
    await press(page, '關注');
    await expect(log(page)).toHaveText('full true, play false, full false, follow');

    await press(page, '全屏觀看');
    await expect(page.locator('html')).toHaveClass('landscape');
    await app.pressBack();
    await expect(page.locator('html')).not.toHaveClass('landscape');
    expect(await app.routeName()).toBe('kitPlayer');
  });
});

test('the preview seeks by a hidden strip, also to the start, and frees its video', async ({ app, page, sandbox }) => {
  await app.open('ShortVideoPreview', { videoUrl: `${sandbox.url}/media/film.mp4` });
  await expectMoving(page);
  await page.getByRole('slider').hover();
  await page.mouse.down();
  await page.mouse.move(296, 830);
  await expect(page.getByText('00:45 / 01:00')).toBeVisible();
  await page.mouse.up();
  await expect.poll(async () => (await video(page))?.time).toBeGreaterThan(45);
  await drag(page, [200, 830], [0, 830]);
  await expect.poll(async () => (await video(page))?.time).toBeLessThan(10);
  for (let step = 1; step <= 3; step += 1) await page.getByRole('slider').press('ArrowRight');
  await expect.poll(async () => (await video(page))?.time).toBeGreaterThan(17);

  await press(page, '關閉');
  await expect(page.locator('video')).toHaveCount(0);
  expect(await app.routeName()).toBe('HomeNews');
});

test('the live player stops and starts, rejoins a broken stream and tells a replay’s end', async ({ app, page }) => {
  await watch(app, page, 'TXViewSuper');
  await expect(page.getByRole('slider')).toBeHidden();
  await press(page, '暫停');
  await expectStill(page);
  await press(page, '播放');
  await expectMoving(page);
  await expect(log(page)).toHaveText('start');

  await press(page, 'stopSuper');
  await expect(page.locator('video')).toHaveCount(0);
  await page.route('**/stream/*/index.m3u8', (route) => route.fulfill({ body: 'nothing' }), { times: 1 });
  await press(page, 'startSuper');
  await expectMoving(page);

  await press(page, 'replay');
  await clickAt(page.getByRole('slider'), 0.9);
  await expect(log(page)).toHaveText('start, start, start, end');
  await turn(page);
  await press(page, '返回');
  await expect(button(page, '全屏')).toBeVisible();
  await press(page, '返回');
  await expect(log(page)).toHaveText(/end, back$/);
});

test('the bare view waits without autoPlay, loads little ahead and can be controlled', async ({ app, page }) => {
  // The example starts its video at second 30.
  const look = async () => (await videos(page)).map((shown) => ({ ...shown, isAfterStart: shown.time >= 30 }));
  await app.open('kitPlayer', { player: 'TencentVodPlayerView' });
  await expect(log(page)).toHaveText('prepared');
  await expect.poll(look).toMatchObject([{ isPlaying: false, isAfterStart: true, lines: 480 }]);

  const steps: [string, object[]][] = [
    ['mute', [{ isMuted: true }]],
    ['destroy', []],
    ['createVideoWidget', [{ isPlaying: false, isAfterStart: true, lines: 480 }]],
    ['resume', [{ isPlaying: true, isAfterStart: true }]],
    ['restart', [{ isPlaying: true, isAfterStart: false }]],
    ['bitrateIndex', [{ isPlaying: true, lines: 1080 }]],
    ['reload', [{ isPlaying: true, isAfterStart: false, lines: 1080 }]],
  ];
  for (const [name, seen] of steps) {
    await press(page, name);
    await expect.poll(look, name).toMatchObject(seen);
  }
  await expect(log(page)).toHaveText('prepared, prepared, prepared');
  const ahead = ({ buffered, currentTime }: HTMLVideoElement) => buffered.end(0) - currentTime;
  await expectMoving(page);
  expect(await page.locator('video').evaluate(ahead)).toBeLessThan(15);
});

test('the bare view mirrors its picture and turns it on its side', async ({ app, page }) => {
  await app.open('kitPlayer', { player: 'TencentVodPlayerView' });
  const shown = page.locator('video');
  const isUpright = () => shown.evaluate(({ offsetHeight, offsetWidth }: HTMLElement) => offsetHeight > offsetWidth);
  await press(page, 'mirror');
  await expect(shown.locator('..')).toHaveCSS('transform', 'matrix(-1, 0, 0, 1, 0, 0)');
  expect(await isUpright()).toBe(false);
  await press(page, 'rotation');
  await expect(shown.locator('..')).toHaveCSS('transform', 'matrix(0, 1, 1, 0, 0, 0)');
  await expect.poll(isUpright).toBe(true);
});

test('a restart before the video has loaded overrules its start time', async ({ app, page }) => {
  const playlist = gate();
  await page.route('**/film/index.m3u8', (route) => playlist.opened.then(() => route.continue()));
  await app.open('kitPlayer', { player: 'TencentVodPlayerView' });
  await expect(page.locator('video')).toBeAttached();
  await press(page, 'restart');
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true });
  playlist.open();
  await expectMoving(page);
  expect((await video(page))?.time).toBeLessThan(30);
});

test('the live player reports its state; a command overrules a property until that changes', async ({ app, page }) => {
  await watch(app, page, 'TXViewSuper');
  // The buttons named "set …" call `setNativeProps`; "replay" changes the property `source`.
  const steps = [
    ['set pause', 'Pause', /index.m3u8/],
    ['set pause', 'Playing', /index.m3u8/],
    ['set source', 'Playing', /film.mp4/],
    ['replay', 'Playing', /wide.mp4/],
  ] as const;
  for (const [name, state, address] of steps) {
    await press(page, name);
    const seen = { isPlaying: state === 'Playing', address: expect.stringMatching(address) };
    await expect.poll(() => video(page), name).toMatchObject(seen);
    await expect(page.getByText(`state: ${state}`)).toBeVisible();
  }
  await turn(page, 'requestPlayMode');
});

test('where the browser refuses sound, videos play muted until the first press', async ({ app, page }) => {
  await page.evaluate(() => {
    const { play } = HTMLMediaElement.prototype;
    let isTouched = false;
    window.addEventListener('pointerup', () => (isTouched = true));
    HTMLMediaElement.prototype.play = function () {
      return isTouched || this.muted ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'));
    };
  });
  await watch(app, page, 'VodPlayer');
  expect((await video(page))?.isMuted).toBe(true);
  await page.mouse.click(200, 600);
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true, isMuted: false });
});

test('a progress bar fills up to its progress and tells when it is there', async ({ app, page }) => {
  await app.open('kit', { section: 'Players' });
  const example = page.getByRole('region', { name: 'ProgressBar' });
  const track = example.getByRole('progressbar', { name: '下載進度' });
  const share = async () =>
    track.evaluate((line) => line.firstElementChild!.getBoundingClientRect().width / line.clientWidth);
  await expect(example.getByRole('status')).toHaveText('30');
  expect(await share()).toBeCloseTo(0.3, 2);
  await press(page, 'progress 100');
  await expect(example.getByRole('status')).toHaveText('100');
  expect(await share()).toBeCloseTo(1, 2);
});
