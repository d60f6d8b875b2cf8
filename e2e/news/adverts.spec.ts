import type { Page } from '@playwright/test';
import { launchAdvert } from '../../sandbox/content/adverts';
import { MINUTE } from '../../sandbox/durations';
import { filmFile } from '../../sandbox/film';
import type { Sandbox } from '../../sandbox/server';
import { type App, expect, test } from '../helpers/app';
import { CATEGORY_KIND, scrollTo, serveStories, showChannel } from '../helpers/news';
import { currentPage } from '../helpers/shortVideo';
import { press } from '../helpers/touch';
import { expectMoving, playingTime, videos } from '../helpers/video';

test.use({ hasNews: true });

const ADVERTS = 'GET /Util/UtilHandler/GetAD';
const CLICKS = 'GET /Util/UtilHandler/GetADByID';
const WATCHED = '/Util/UtilHandler/ADStat';
const LAUNCH_ADVERT = 100;
const VIDEO_ADVERT = 102;
const LAUNCH_SECONDS = 20;

const launchDialog = (page: Page) => page.getByRole('dialog', { name: '廣告' });

/** Extends the app's three seconds for a launch advert and its time limit for requests: a busy machine needs more. */
function waitLonger() {
  const { fetch, setTimeout } = window;
  const slow = (act: TimerHandler, delay?: number, ...rest: unknown[]) =>
    setTimeout(act, delay === 3000 ? 60_000 : delay, ...rest);
  const fetchUnlimited: typeof fetch = (address, settings) => fetch(address, { ...settings, signal: null });
  Object.assign(window, { setTimeout: slow, fetch: fetchUnlimited });
}

// Waits for the first session of `app`, which never has a launch advert. Each test then restarts the app.
test.beforeEach(async ({ app: _, page, sandbox }) => {
  await expect(page.getByText('活動直播')).toBeVisible();
  const videoAdvert = sandbox.world.adverts.find(({ advert }) => advert.Video)!.advert;
  // A film that does not end during the test.
  const video = { ...videoAdvert, Video: filmFile(sandbox.url) };
  const launch = { ...launchAdvert(sandbox.url).advert, Duration: LAUNCH_SECONDS };
  // The sandbox draws pictures only for the adverts that it stores.
  sandbox.world.adverts.push(launchAdvert(sandbox.url));
  sandbox.answer(ADVERTS, ({ query }) => ({ Code: 1000, Data: [query.LaunchOpen ? launch : video] }));
  await page.clock.install();
  // Comes after the clock, which replaces `setTimeout`.
  await page.addInitScript(waitLonger);
});

/** Restarts the app without a launch advert, and plays the video advert of the news. Returns its play button. */
async function playVideoAdvert(app: App, page: Page, sandbox: Sandbox) {
  await page.route(/LaunchOpen/, (route) => route.abort());
  serveStories(sandbox, { pages: 2 });
  await app.start();
  const playButton = page.getByRole('button', { name: '播放廣告', exact: true });
  await scrollTo(page, playButton);
  await playButton.click();
  await expect.poll(() => playingTime(page)).toBeGreaterThan(1.5);
  return playButton;
}

test('the launch advert counts down until it is closed, but not by the back key', async ({ app, page, sandbox }) => {
  const advert = launchDialog(page);
  await app.start();
  await expect(advert).toBeVisible();
  await app.pressBack();
  await page.clock.runFor(2000);
  await advert.getByRole('button', { name: /^1\d 关闭$/ }).click();
  await expect(advert).toBeHidden();
  await expect.poll(() => sandbox.requests(WATCHED)[0]?.body).toMatchObject({ ID: LAUNCH_ADVERT, Type: 1 });
});

test('a launch advert leaves by itself, and comes again only after its interval', async ({ app, page, sandbox }) => {
  const advert = launchDialog(page);
  const interval = launchAdvert(sandbox.url).advert.LaunchInterval * MINUTE;
  const asked = () => sandbox.requests(ADVERTS).filter(({ query }) => query.LaunchOpen).length;
  const comeBack = async () => {
    await app.setActive(false);
    await app.setActive(true);
  };
  await comeBack();
  await app.letTimePass();
  expect(asked(), 'in the very first session').toBe(0);

  await app.start();
  await expect(advert).toBeVisible();
  await page.clock.runFor((LAUNCH_SECONDS + 2) * 1000);
  await expect(advert).toBeHidden();

  await page.clock.setSystemTime(Date.now() + interval - 2 * MINUTE);
  await comeBack();
  await expect.poll(asked).toBe(2);
  await page.clock.runFor(1000);
  await expect(advert).toBeHidden();

  await page.clock.setSystemTime(Date.now() + interval + 2 * MINUTE);
  await app.open('Login');
  await comeBack();
  await page.clock.runFor(1000);
  expect(asked(), 'during the sign-in').toBe(2);
  await app.pressBack();
  await page.getByRole('tab', { name: '短視頻' }).click();
  await comeBack();
  await expect(advert).toBeVisible();
});

test('a launch advert without its picture does not appear; a press opens its page', async ({ app, page, sandbox }) => {
  await page.route('**/pictures/launch/*', (route) => route.abort());
  await Promise.all([page.waitForEvent('requestfailed', (request) => request.url().includes('/launch/')), app.start()]);
  await expect(page.getByText('活動直播')).toBeVisible();
  // The dialog would soon leave by itself.
  expect(await page.getByRole('dialog').count()).toBe(0);

  await page.unroute('**/pictures/launch/*');
  await app.start();
  const [opened] = await Promise.all([
    page.context().waitForEvent('page'),
    press(page, '點擊跳轉至詳情頁面或第三方應用'),
  ]);
  await expect(opened).toHaveURL(/productlist/);
  await expect.poll(() => sandbox.requests(CLICKS)[0]?.query).toEqual({ ID: `${LAUNCH_ADVERT}` });
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('adverts without a link offer none', async ({ app, page, sandbox }) => {
  sandbox.answer(ADVERTS, ({ query }) => {
    const { advert } = query.LaunchOpen ? launchAdvert(sandbox.url) : sandbox.world.adverts[0]!;
    return { Code: 1000, Data: [{ ...advert, Goto: '', Duration: LAUNCH_SECONDS }] };
  });
  await app.start();
  const launch = launchDialog(page);
  await expect(launch.getByRole('button')).toHaveText([/关闭/]);
  await expect(launch.getByRole('link')).toHaveCount(0);
  await launch.getByRole('button').click();
  const advert = page.getByRole('article').filter({ hasText: sandbox.world.adverts[0]!.advert.Title }).first();
  await scrollTo(page, advert);
  await expect(advert).not.toContainText('查看詳情');
  await expect(advert.getByRole('link')).toHaveCount(0);
});

test('a video advert plays only while visible, and resumes at its position', async ({ app, page, sandbox }) => {
  const playButton = await playVideoAdvert(app, page, sandbox);

  // Scrolls the middle of the video to just below the header.
  const video = page.locator('video');
  const { y, height } = (await video.boundingBox())!;
  await page.mouse.wheel(0, y + height / 2 - 100);
  await expect.poll(() => videos(page)).toEqual([]);
  await expect.poll(() => sandbox.requests(WATCHED)[0]?.body).toMatchObject({ ID: VIDEO_ADVERT, Type: 1 });

  await scrollTo(page, playButton);
  await playButton.click();
  await expectMoving(page);
  const { Data: watched } = sandbox.requests(WATCHED)[0]!.body as { Data: number };
  // In a slow browser, the video's beginning plays for a moment before the video goes on where it was.
  const latestStart = () =>
    video.evaluate(({ played }: HTMLVideoElement) => (played.length ? played.start(played.length - 1) : -1));
  await expect.poll(latestStart).toBeGreaterThanOrEqual(watched);
  for (const opener of [page.getByRole('button', { name: '查看廣告', exact: true }), page.getByText('查看詳情')]) {
    const [opened] = await Promise.all([page.context().waitForEvent('page'), opener.click()]);
    await expect(opened).toHaveURL(/productlist/);
    await opened.close();
  }
  const click = { ID: `${VIDEO_ADVERT}` };
  await expect.poll(() => sandbox.requests(CLICKS).map(({ query }) => query)).toEqual([click, click]);
  await showChannel(page, '要聞');
  await expect.poll(() => videos(page)).toEqual([]);
});

test('a video advert ends when a video opens above the news', async ({ app, page, sandbox }) => {
  await playVideoAdvert(app, page, sandbox);
  const [, video] = sandbox.world.items.filter(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.microVideo);
  // A real click would first scroll to the button, which can end the advert as well.
  await page.getByRole('button', { name: video!.Title }).dispatchEvent('click');
  await expect(currentPage(page)).toContainText(video!.Title);
  await expect.poll(() => sandbox.requests(WATCHED)).toHaveLength(1);
  await expect.poll(async () => (await videos(page)).filter(({ isPlaying }) => isPlaying)).toHaveLength(1);
});
