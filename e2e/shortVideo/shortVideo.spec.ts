import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { CATEGORY_KIND, RECOMMEND } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import {
  currentPage,
  expectPlaying,
  openFeed,
  pressOnPage,
  selectKind,
  slowVideos,
  swipeDown,
  swipeUp,
  windToEnd,
} from '../helpers/shortVideo';
import { drag, press } from '../helpers/touch';
import { expectMoving, expectStill, keepBars, playingTime, videos } from '../helpers/video';

/** The short videos in the order of the 微視頻 tab. The 推薦 tab begins with the second one. */
const microVideos = ({ world }: Sandbox) =>
  world.items.filter(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.microVideo);

/** The page numbers that the 微視頻 tab has requested. */
const microPages = (sandbox: Sandbox) =>
  (bodiesOf(sandbox, RECOMMEND) as { Offset: number }[]).map(({ Offset }) => Offset);

/** The values of a video's `VideoView`. */
const LANDSCAPE = 1;
const PORTRAIT = 2;

/** Swipes on through the short videos, from one index to another. */
async function swipeTo(page: Page, sandbox: Sandbox, from: number, to: number) {
  for (const { ID } of microVideos(sandbox).slice(from + 1, to + 1)) {
    await swipeUp(page);
    await expectPlaying(page, ID);
  }
}

test('finger, mouse and wheel turn one page each; a swipe back resumes a video', async ({ app: _, page, sandbox }) => {
  const [first, second, third, fourth] = microVideos(sandbox);
  const stateOf = async ({ ID }: { ID: number }) =>
    (await videos(page)).find(({ address }) => address.endsWith(`v=${ID}`));
  await slowVideos(page);
  await openFeed(page, '微視頻');
  await expectPlaying(page, first!.ID);
  await expect.poll(() => stateOf(second!)).toMatchObject({ isPrepared: true, isPlaying: false });
  const seek = (video: HTMLVideoElement) => (video.currentTime = 2);
  await page.locator('video').first().evaluate(seek);

  await drag(page, [160, 740], [160, 60]);
  await expectPlaying(page, second!.ID);
  await swipeDown(page);
  await expectPlaying(page, first!.ID);
  expect((await stateOf(first!))?.time).toBeGreaterThanOrEqual(2);

  await page.mouse.move(160, 560);
  await page.mouse.down();
  await page.mouse.move(160, 260, { steps: 6 });
  await page.mouse.up();
  await expectPlaying(page, second!.ID);
  await currentPage(page).evaluate((node) => {
    for (let notch = 0; notch < 20; notch += 1)
      node.dispatchEvent(new WheelEvent('wheel', { deltaY: 400, bubbles: true }));
  });
  await expectPlaying(page, third!.ID);
  await expect.poll(() => stateOf(fourth!)).toMatchObject({ isPrepared: true, isPlaying: false });
  await expectMoving(page);
  expect(await videos(page)).toHaveLength(3);
  await expect.poll(() => currentPage(page).boundingBox()).toMatchObject({ x: 0, y: 0 });
  // The next page is loaded before the last video of the first one.
  expect(microPages(sandbox)).toEqual([1, 2]);
});

test('a tap right after a swipe counts, even if the video has loaded under the finger', async ({ app: _, page }) => {
  const film = gate();
  await page.route(/\.mp4/, (route) => film.opened.then(() => route.continue()));
  await openFeed(page, '微視頻');
  // Each click adds a dot to the title.
  await page.evaluate(() => addEventListener('click', () => (document.title += '.'), true));
  const before = await page.title();
  await currentPage(page).locator('img').first().waitFor();
  async function showVideo() {
    film.open();
    await expect(currentPage(page).getByRole('button', { name: '視頻畫面' })).toBeVisible();
  }
  for (let taps = 1; taps <= 6; taps += 1) {
    // Turns to the next page and back again.
    const [from, to] = taps % 2 ? [600, 200] : [200, 600];
    await drag(page, [160, from], [160, to], { beforeMoving: taps === 1 ? showVideo : undefined });
    await page.touchscreen.tap(200, 300);
    await expect(page).toHaveTitle(before + '.'.repeat(taps));
  }
});

test('a failed video says so; a swipe from the lowest edge turns the page', async ({ app: _, page, sandbox }) => {
  const [failing, second, third] = microVideos(sandbox);
  await page.route(new RegExp(`v=${failing!.ID}$`), (route) => route.fulfill({ status: 404 }));
  await openFeed(page, '微視頻');
  await expect(currentPage(page).getByText('播放出錯了')).toBeVisible();
  for (const { ID } of [second!, third!]) {
    await drag(page, [160, 780], [160, 480]);
    await expectPlaying(page, ID);
  }
});

test('each kind loads when first shown, keeps its place and plays only in front', async ({ app, page, sandbox }) => {
  const [newest, recommended, next] = microVideos(sandbox);
  await openFeed(page);
  await expectPlaying(page, recommended!.ID);
  expect(bodiesOf(sandbox, '/Recommend/GetBlendedVideo')).toEqual([{ Limit: 5, Offset: 1, VideoView: 0 }]);
  expect(microPages(sandbox)).toEqual([]);
  await swipeTo(page, sandbox, 1, 2);

  await drag(page, [330, 200], [60, 200]);
  await expect(page.getByRole('tab', { name: '微視頻' })).toHaveAttribute('aria-selected', 'true');
  await expectPlaying(page, newest!.ID);
  expect((await videos(page)).length).toBeLessThanOrEqual(3);
  await selectKind(page, '關注');
  await expect(page.getByText('空空如也').first()).toBeInViewport();
  await selectKind(page, '推薦');
  await expectPlaying(page, next!.ID);
  expect(sandbox.requests('/Recommend/GetBlendedVideo')).toHaveLength(1);

  await app.setActive(false);
  await expectStill(page);
  await app.setActive(true);
  await expectPlaying(page, next!.ID);
  await page.getByText('我的', { exact: true }).click();
  await expectStill(page);
});

test('a failed feed and a failed page can be retried, and a pull refreshes', async ({ app: _, page, sandbox }) => {
  let failingPage = 1;
  sandbox.answer(RECOMMEND, ({ body, usual }) => ((body as { Offset: number }).Offset === failingPage ? {} : usual()));
  await openFeed(page, '微視頻');
  await page.getByRole('button', { name: '重試', exact: true }).waitFor();
  failingPage = 2;
  await press(page, '重試');
  await expectPlaying(page, microVideos(sandbox)[0]!.ID);

  await swipeDown(page);
  await expect.poll(() => microPages(sandbox)).toEqual([1, 1, 1]);
  await expectPlaying(page, microVideos(sandbox)[0]!.ID);

  await swipeTo(page, sandbox, 0, 4);
  await swipeUp(page);
  const retry = page.getByRole('button', { name: '加載失敗，點擊重試' });
  await expect(retry).toBeInViewport();
  failingPage = 0;
  await retry.click();
  await expect(retry).toBeHidden();
  await swipeTo(page, sandbox, 4, 5);
});

test('a live among the videos opens its room', async ({ app, page, sandbox }) => {
  const room = sandbox.world.liveRooms.find(({ Status }) => Status === 2)!;
  sandbox.answer('/Recommend/GetBlendedVideo', { Code: 1000, TotalPage: 1, Data: [{ ZmbLive: room }] });
  await app.signIn();
  await openFeed(page);
  await pressOnPage(page, '進入直播');
  await expect.poll(() => app.route()).toEqual({ name: 'LiveDetail', params: { ID: room.ID } });
});

test('a page of nothing but empty records does not end the feed', async ({ app: _, page, sandbox }) => {
  sandbox.answer(RECOMMEND, ({ body, usual }) =>
    (body as { Offset: number }).Offset === 1 ? { Code: 1000, List: Array(5).fill(null) } : usual(),
  );
  await openFeed(page, '微視頻');
  await expectPlaying(page, microVideos(sandbox)[5]!.ID);
});

test('a like needs a login; a double tap likes, and only the button unlikes', async ({ app, page, sandbox }) => {
  const video = microVideos(sandbox)[1]!;
  video.LikeNum = 7;
  sandbox.world.users[0]!.likes.clear();
  await page.clock.install();
  await openFeed(page);
  await pressOnPage(page, '點贊');
  await expect.poll(() => app.routeName()).toBe('Login');
  await app.pressBack();
  await app.signIn();
  await expect.poll(() => sandbox.requests('/Recommend/GetBlendedVideo')).toHaveLength(2);
  await expectPlaying(page, video.ID);

  const picture = currentPage(page).getByRole('button', { name: '視頻畫面' });
  const liked = currentPage(page).getByRole('button', { name: '取消點贊' });
  await picture.dblclick();
  await expect(liked).toHaveText('8');
  // Right after a like, any press would leave it as it is.
  await app.letTimePass();
  await picture.dblclick();
  await app.letTimePass();
  await liked.click();
  await expect(currentPage(page).getByRole('button', { name: /^點贊/ })).toHaveText('7');
  // 1 likes the item, 2 takes that back.
  const likes = [1, 2].map((LikeType) => ({ ItemID: video.ID, LikeType }));
  await expect.poll(() => bodiesOf(sandbox, '/Item/ItemHandler/LikeItem')).toEqual(likes);
});

test('a refused follow says so; a given one brings the author’s videos', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  const video = microVideos(sandbox)[1]!;
  video.UserID = sandbox.world.users.at(-1)!.info.ID;
  user.following = [];
  await app.signIn();
  await openFeed(page, '關注');
  await expect(page.getByText('空空如也').first()).toBeInViewport();
  await selectKind(page, '推薦');
  sandbox.answer('/UserHandler/AttentionUser', { Code: 1001 });
  await pressOnPage(page, '關註');
  await expect(page.getByText('關註失敗')).toBeVisible();
  sandbox.answer('/UserHandler/AttentionUser', ({ usual }) => usual());
  await pressOnPage(page, '關註');
  await expect(currentPage(page).getByRole('button', { name: '關註' })).toBeHidden();
  expect(user.following).toContain(video.UserID);
  await selectKind(page, '關注');
  await expectPlaying(page, video.ID);

  await pressOnPage(page, /的主頁$/);
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: video.UserID, categoriesId: 4 } });
});

test('a video plays above its comments, and closing them gives the focus back', async ({ app, page, sandbox }) => {
  const { ID } = microVideos(sandbox)[1]!;
  await app.signIn();
  await slowVideos(page);
  await openFeed(page);
  await expectPlaying(page, ID);
  // Loading indicators outside the visible area are not animated.
  await expect.poll(() => page.evaluate(() => document.getAnimations().length)).toBe(0);

  await pressOnPage(page, '評論');
  const comments = page.getByRole('dialog').getByText(/\d+條評論/);
  await expect(comments).toBeVisible();
  const box = { x: 0, y: expect.closeTo(0, 0), width: 390, height: expect.closeTo((390 * 9) / 16, 0) };
  await expect.poll(() => currentPage(page).locator('video').boundingBox()).toEqual(box);
  await expectMoving(page);
  await page.getByRole('dialog').getByRole('button', { name: '的主頁' }).first().click();
  await expect.poll(() => app.routeName()).toBe('SelfMedia');
  await app.pressBack();
  await expectPlaying(page, ID);
  await expect(comments).toBeHidden();
  await pressOnPage(page, '評論');
  await expect(comments).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(currentPage(page).getByRole('button', { name: /^評論/ })).toBeFocused();
});

test('a video can be sought, and counts as watched once', async ({ app, page, sandbox }) => {
  const { ID } = microVideos(sandbox)[1]!;
  await app.signIn();
  await slowVideos(page);
  await openFeed(page);
  await expectPlaying(page, ID);
  // Waits until the slider has stopped moving.
  await currentPage(page).getByRole('slider').hover();
  await drag(page, [40, 780], [195, 780]);
  await expect.poll(() => playingTime(page)).toBeGreaterThanOrEqual(4);
  for (let step = 1; step <= 3; step += 1) await currentPage(page).getByRole('slider').press('ArrowLeft');
  await expect.poll(() => playingTime(page)).toBeLessThan(4);

  const feedbacks = () => bodiesOf(sandbox, '/Recommend/Feedback');
  await windToEnd(page);
  await expect.poll(feedbacks).toHaveLength(1);
  await expect.poll(() => playingTime(page)).toBeLessThan(4);
  await windToEnd(page);
  await pressOnPage(page, '分享');
  const reports = ['watch', 'share'].map((FeedbackType) => ({ Feedbacks: [{ FeedbackType, ItemId: ID }] }));
  await expect.poll(feedbacks).toEqual(reports);
});

test('full screen shows landscape videos only, and the feed goes on from there', async ({ app, page, sandbox }) => {
  const all = microVideos(sandbox);
  all.forEach((video, index) => (video.VideoView = [0, 2].includes(index) ? LANDSCAPE : PORTRAIT));
  all[0]!.UserID = sandbox.world.users[0]!.info.ID;
  await app.signIn();
  await openFeed(page, '微視頻');
  await expectPlaying(page, all[0]!.ID);
  await pressOnPage(page, '全屏觀看');
  await expect(page.getByRole('tab', { name: '推薦' })).toBeHidden();
  await keepBars(page);
  const picture = currentPage(page).getByRole('button', { name: '視頻畫面' });
  await picture.click();
  await expect(currentPage(page).getByRole('button', { name: '退出全屏' })).toBeVisible();
  // Nobody is offered to follow themselves.
  const follow = currentPage(page).getByRole('button', { name: /關注$/ });
  await expect(follow).toBeHidden();

  // The app is rotated to landscape, so swiping up is a drag from left to right.
  await drag(page, [80, 400], [330, 400]);
  await expectPlaying(page, all[2]!.ID);
  // A press during the last moments of the swipe does not count.
  await expect(async () => {
    if (!(await follow.isVisible())) await picture.click();
    await expect(follow).toBeVisible({ timeout: 2000 });
  }).toPass();
  await app.pressBack();
  await expect(currentPage(page)).toContainText(all[2]!.Title);
  await swipeTo(page, sandbox, 2, 5);
});

test('full screen ends when its login does, as the followed videos are gone', async ({ app, page, sandbox }) => {
  microVideos(sandbox).forEach((video) => (video.VideoView = LANDSCAPE));
  await app.signIn();
  await openFeed(page, '關注');
  await pressOnPage(page, '全屏觀看');
  await expect(page.locator('html')).toHaveClass(/landscape/);
  await signInElsewhere(app, sandbox);
  await expect(page.getByRole('tab', { name: '推薦' })).toBeVisible();
  await expect(page.locator('html')).not.toHaveClass(/landscape/);
});

test('tasks count follows, or open the comments, a live or the publishing sheet', async ({ app, page, sandbox }) => {
  const openWith = (flags: object) =>
    page.evaluate((params) => globalThis.workbench.navigate('HomeShortVideo', params), flags);
  // Neighbouring videos have different authors.
  const authors = sandbox.world.users.slice(-2);
  microVideos(sandbox).forEach((video, index) => (video.UserID = authors[index % 2]!.info.ID));
  await app.signIn();
  await openWith({ isTaskFollow2Users: true });
  await pressOnPage(page, '關註');
  await swipeTo(page, sandbox, 1, 2);
  await pressOnPage(page, '關註');
  await expect(page.getByText('今日已完成关注2个用户任务')).toBeVisible();
  await press(page, '知道了');

  await openWith({ isTaskLikeOrComment: true });
  await expect(page.getByRole('dialog', { name: '評論' })).toBeVisible();
  await app.pressBack();
  await openWith({ isTaskLive: true });
  await expect(currentPage(page)).toContainText('正在直播');
  await openWith({ isTaskUpload: true });
  await expect(page.getByRole('dialog', { name: '發布' })).toContainText('草稿箱');
});

test('an author’s pager opens at the tapped video and loads the caller’s pages', async ({ app, page, sandbox }) => {
  const all = microVideos(sandbox);
  const Conditions = { CategoryKind: CATEGORY_KIND.microVideo };
  await app.signIn();
  // The caller has loaded two pages of four videos, which the pager loads at once.
  await app.open('MicroVideoPlayPro', { userId: all[5]!.UserID, index: 4, body: { Offset: 2, Limit: 4, Conditions } });
  await expectPlaying(page, all[4]!.ID);
  await swipeTo(page, sandbox, 4, 5);
  const pages = [
    { Offset: 1, Limit: 8, Conditions },
    { Offset: 3, Limit: 4, Conditions },
  ];
  await expect.poll(() => bodiesOf(sandbox, '/Item/ItemHandler/List')).toEqual(pages);
  // The `userId` means that the pager was opened on the author's page, so it only closes.
  await pressOnPage(page, /的主頁$/);
  await expect.poll(() => app.routeName()).toBe('HomeNews');
});

test.describe('over the news', () => {
  test.use({ hasNews: true });

  const openOverlay = (page: Page, { Title }: { Title: string }) =>
    page.getByRole('button', { name: Title }).last().click();

  test('the overlay plays the tapped video, then others, and closes for a screen', async ({ app, page, sandbox }) => {
    const [first, second, third] = microVideos(sandbox);
    const overlay = page.getByRole('dialog', { name: '微視頻' });
    await page.getByRole('tab', { name: '微視頻' }).click();
    await openOverlay(page, second!);
    await expectPlaying(page, second!.ID);
    await expect(overlay.getByRole('button', { name: '搜索更多短視頻' })).toBeVisible();
    await expect.poll(() => videos(page)).toHaveLength(2);
    for (const { ID } of [first!, third!]) {
      await swipeUp(page);
      await expectPlaying(page, ID);
    }

    await pressOnPage(page, '評論');
    await expect(page.getByText(/\d+條評論/)).toBeVisible();
    await app.pressBack();
    await expect(page.getByText(/\d+條評論/)).toBeHidden();
    await pressOnPage(page, '點贊');
    await expect.poll(() => app.routeName()).toBe('Login');
    await expect(overlay).toBeHidden();
    await app.pressBack();

    await openOverlay(page, second!);
    await expectPlaying(page, second!.ID);
    await app.pressBack();
    await expect(overlay).toBeHidden();
    expect(await videos(page)).toEqual([]);
    expect(await app.routeName()).toBe('HomeNews');

    await openOverlay(page, second!);
    await press(page, '搜索更多短視頻');
    await expect.poll(() => app.routeName()).toBe('ShortVideoSearch');
    await expect(overlay).toBeHidden();
  });

  test('the back key closes the overlay, also when the login has ended beneath it', async ({ app, page, sandbox }) => {
    const video = microVideos(sandbox)[1]!;
    await app.signIn();
    await page.getByRole('tab', { name: '微視頻' }).click();
    await openOverlay(page, video);
    await expectPlaying(page, video.ID);
    await signInElsewhere(app, sandbox);
    await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
    await app.pressBack();
    await expect(page.getByRole('dialog', { name: '微視頻' })).toBeHidden();
  });
});

test('the hall’s page loads when it is first shown, and leads to a programme', async ({ app, page, sandbox }) => {
  const lists = () => sandbox.requests('/Screen/ScreenHandler/GetResources');
  await openFeed(page);
  await expectMoving(page);
  expect(lists()).toEqual([]);
  await page.getByRole('tablist').filter({ hasText: '推薦' }).getByRole('tab', { name: '放映廳' }).click();
  await expectStill(page);
  await page.getByRole('button', { name: '代碼之城' }).first().click();
  await expect.poll(() => app.routeName()).toBe('HallDetailScreen');
  expect(lists()).not.toEqual([]);
});
