import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { FIRST_PLAY_ID } from '../../sandbox/shortVideo/plays';
import { type App, expect, test } from '../helpers/app';
import { gate, holdAnswers } from '../helpers/gate';
import { switchGiftsOn } from '../helpers/liveRoom';
import { cashier } from '../helpers/payment';
import { bodiesOf } from '../helpers/requests';
import {
  currentPage,
  expectPlaying,
  openFeed,
  pressOnPage,
  selectKind,
  slowVideos,
  swipeUp,
  windToEnd,
} from '../helpers/shortVideo';
import { drag, press } from '../helpers/touch';
import { expectMoving, expectStill, playingTime, videos } from '../helpers/video';

const PAYMENT = '/UserHandler/Payment';
const EPISODE_ADDRESS = '/Screen/ScreenHandler/GetVideoPlayURL';
const ALL_ADDRESSES = '/Screen/ScreenHandler/GetVideoPlayURLByResourceID';
const ALL_EPISODES = '/Screen/ScreenHandler/GetShortPlayVideos';

const BUSY = { Code: 1001, Msg: '系統繁忙' };

/** Values of `VideoView` and of an episode's `Permission`. */
const LANDSCAPE = 1;
const FREE = 1;
const FOR_VIPS = 2;

/** This short play has five free episodes, five for VIPs and ten for two gold coins each. */
const PLAY = FIRST_PLAY_ID;

const episode = (serialNo: number, play = PLAY) => play * 1000 + serialNo;
const videoOf = (body: unknown) => (body as { VideoID: number }).VideoID;
const playOf = ({ world }: Sandbox) => world.resources.find(({ ID }) => ID === PLAY)!;
const totalsOf = ({ world }: Sandbox) => world.users[0]!.wallet.totals;
const userWithoutVip = ({ world }: Sandbox) => world.users.find(({ info }) => info.Level === 1);

const rowOf = (page: Page, serialNo: number) => page.getByRole('button', { name: `第${serialNo}集 |` });

async function pick(page: Page, serialNo: number) {
  await pressOnPage(page, /第\d+集/);
  await rowOf(page, serialNo).click();
}

async function openPlays(app: App, page: Page) {
  await app.signIn();
  await openFeed(page, '短劇');
  await expectPlaying(page, episode(1));
}

/** Opens the first episode for coins. The screen's `count` is an index. */
async function openLockedEpisode(app: App, page: Page) {
  await app.signIn();
  await app.open('ShortPlayWatchAll', { resourceId: PLAY, count: 10 });
  await expect(currentPage(page)).toContainText('第11集');
  await expectStill(page);
}

test.beforeEach(({ app: _, page }) => slowVideos(page));

test('a play goes from episode to episode, and after its last one to the next play', async ({ app, page, sandbox }) => {
  playOf(sandbox).Videos.splice(7);
  await openPlays(app, page);
  await windToEnd(page);
  await expectPlaying(page, episode(2));
  await expect(currentPage(page)).toContainText('《總裁的外賣員》 第2集');

  await pick(page, 7);
  await expectPlaying(page, episode(7));
  await expect(page.getByRole('dialog')).toBeHidden();
  await pressOnPage(page, '點贊');
  const like = { ResourceID: PLAY, LikeType: 1, VideoID: episode(7) };
  await expect.poll(() => bodiesOf(sandbox, '/Screen/ScreenHandler/LikeResource')).toEqual([like]);
  await windToEnd(page);
  await expectPlaying(page, episode(1, PLAY + 1));
  // The next play has four free episodes, and none for VIPs.
  await expect(currentPage(page).getByRole('button', { name: '4集全' })).toBeVisible();
});

test('the next episode waits while a comment is being written', async ({ app, page }) => {
  await page.clock.install();
  await openPlays(app, page);
  await pressOnPage(page, '評論');
  await press(page, '我來說兩句');
  await page.getByRole('textbox').fill('好看');
  await windToEnd(page);
  await expectStill(page);
  await app.letTimePass();
  await expect(page.getByRole('textbox')).toHaveValue('好看');
  await press(page, '評論');
  await expectPlaying(page, episode(2));
});

test('the last episode of all stops at its end, and a press plays it again', async ({ app, page, sandbox }) => {
  playOf(sandbox).Videos.splice(2);
  await page.clock.install();
  await app.signIn();
  await app.open('ShortPlayWatchAll', { resourceId: PLAY, count: 1 });
  await expectPlaying(page, episode(2));
  await windToEnd(page);
  await expectStill(page);
  await app.letTimePass();
  await expectStill(page);
  await pressOnPage(page, '視頻畫面');
  await expectPlaying(page, episode(2));
  await expect.poll(() => playingTime(page)).toBeLessThan(2);
});

test('landscape plays appear in full screen, which ends at one that has to be paid', async ({ app, page, sandbox }) => {
  const { items, resources } = sandbox.world;
  [...items, ...resources].forEach((video) => (video.VideoView = LANDSCAPE));
  // Without its free episodes, the play begins with one for VIPs.
  playOf(sandbox).Videos.splice(0, 5);
  await app.signIn(userWithoutVip(sandbox));
  await openFeed(page, '推薦');
  await pressOnPage(page, '全屏觀看');
  await expect(page.locator('html')).toHaveClass(/landscape/);
  const offer = currentPage(page).getByRole('button', { name: '開通VIP' });
  await expect(async () => {
    // The app is rotated to landscape, so swiping up is a drag from left to right.
    await drag(page, [80, 400], [330, 400]);
    await expect(offer).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(page.locator('html')).not.toHaveClass(/landscape/);

  await selectKind(page, '短劇');
  await expect(offer).toBeVisible();
  await swipeUp(page);
  await expectPlaying(page, episode(1, PLAY + 1));
  // Plays do not have this button, even landscape ones.
  await expect(currentPage(page).getByRole('button', { name: '全屏觀看' })).toBeHidden();
});

test('an episode for VIPs leads visitors to the login, which loads the plays again', async ({ app, page, sandbox }) => {
  await openFeed(page, '短劇');
  await pick(page, 6);
  await expect(page.getByText('請先登錄後再觀看')).toBeVisible();
  await press(page, '稍後登錄');
  await app.pressBack();

  await app.signIn(userWithoutVip(sandbox));
  // The plays are loaded again for the user.
  await expect.poll(() => sandbox.requests('/Screen/ScreenHandler/GetShortPlay')).toHaveLength(2);
  await pick(page, 5);
  await expectPlaying(page, episode(5));
});

test('an episode for VIPs leads users to membership, and plays once they have it', async ({ app, page, sandbox }) => {
  await app.signIn(userWithoutVip(sandbox));
  await openFeed(page, '短劇');
  await pick(page, 5);
  await expectPlaying(page, episode(5));
  await windToEnd(page);
  await expect(page.getByText('請先購買後觀看')).toBeVisible();
  await expect(currentPage(page)).toContainText('第5集');

  await pressOnPage(page, '10集全');
  const opened = { name: 'ShortPlayWatchAll', params: { resourceId: PLAY, count: 4 } };
  await expect.poll(() => app.route()).toMatchObject(opened);
  await expectPlaying(page, episode(5));
  await windToEnd(page);
  await pressOnPage(page, '開通VIP');
  await expectStill(page);
  await press(page, '購買VIP');
  await expect.poll(() => app.routeName()).toBe('vip');

  const year = page.getByRole('radio', { name: 'VIP 年卡' });
  await year.click();
  await expect(year).toBeChecked();
  await press(page, '立即開通');
  await cashier(page).getByRole('button', { name: '確認支付' }).click();
  await expect(page.getByText(/\d{4}\.\d\d\.\d\d 到期/)).toBeVisible();
  await app.pressBack();
  await expectPlaying(page, episode(6));
});

test('a play resumes at its position after another page has used its player', async ({ app, page }) => {
  const expectResumed = async () => {
    await expectPlaying(page, episode(2));
    await expect.poll(() => playingTime(page)).toBeGreaterThanOrEqual(3);
  };
  const loadedEpisodes = async () => (await videos(page)).map(({ address }) => Number(address.split('v=')[1]));
  await openFeed(page, '短劇');
  await pick(page, 2);
  await expectPlaying(page, episode(2));
  const seek = (video: HTMLVideoElement) => (video.currentTime = 3);
  await currentPage(page).locator('video').evaluate(seek);
  await expectMoving(page);

  await pressOnPage(page, '10集全');
  await expect.poll(loadedEpisodes).toEqual([episode(1), episode(2), episode(3)]);
  await app.pressBack();
  await expectResumed();

  await selectKind(page, '微視頻');
  await expect.poll(loadedEpisodes).not.toContain(episode(2));
  await selectKind(page, '短劇');
  await expectResumed();
});

test('an episode that loads after its picker has closed interrupts no comment', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await openPlays(app, page);
  const release = holdAnswers(sandbox, EPISODE_ADDRESS);
  await pick(page, 6);
  await press(page, '關閉');
  await expect(page.getByRole('dialog')).toBeHidden();
  await pressOnPage(page, '評論');
  await press(page, '我來說兩句');
  await page.getByRole('textbox').fill('好看');
  release();
  await app.letTimePass();
  await expect(page.getByRole('textbox')).toHaveValue('好看');
  await expectPlaying(page, episode(1));
});

test('the chosen episode plays next, or the following one if it cannot be loaded', async ({ app, page, sandbox }) => {
  await openPlays(app, page);
  const release = holdAnswers(sandbox, EPISODE_ADDRESS);
  await pick(page, 7);
  await windToEnd(page);
  await expectStill(page);
  await expect(page.getByRole('dialog')).toBeVisible();
  release();
  await expectPlaying(page, episode(7));
  await expect(page.getByRole('dialog')).toBeHidden();

  const refusal = gate();
  sandbox.answer(EPISODE_ADDRESS, ({ body, usual }) =>
    videoOf(body) === episode(10) ? refusal.opened.then(() => BUSY) : usual(),
  );
  await pick(page, 10);
  await windToEnd(page);
  await expectStill(page);
  refusal.open();
  await expectPlaying(page, episode(8));
});

test('of several episodes picked on a slow line the last one plays', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await openPlays(app, page);
  const sixth = gate();
  const seventh = gate();
  sandbox.answer(EPISODE_ADDRESS, ({ body, usual }) =>
    (videoOf(body) === episode(6) ? sixth : seventh).opened.then(usual),
  );
  await pick(page, 6);
  // The first choice is made once more, so the answer for 7 comes too late.
  for (const serialNo of [7, 6]) {
    const row = rowOf(page, serialNo);
    await row.click();
    await expect(row.getByRole('progressbar')).toBeVisible();
  }
  sixth.open();
  await expectPlaying(page, episode(6));
  seventh.open();
  await app.letTimePass();
  await expectPlaying(page, episode(6));
});

test('the picker ends with the episodes for VIPs, and shows the last one when that plays', async ({ app, page }) => {
  await openPlays(app, page);
  await pick(page, 10);
  await expectPlaying(page, episode(10));
  await expect(page.getByRole('dialog')).toBeHidden();
  await pressOnPage(page, /第10集/);
  await expect(rowOf(page, 10)).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('dialog').getByText('沒有更多了')).toBeInViewport();
  await expect(rowOf(page, 11)).toHaveCount(0);
});

test('a pull refreshes the picker’s episodes; a refused answer says why', async ({ app, page, sandbox }) => {
  const row = (name: string) => page.getByRole('button', { name });
  sandbox.answer(ALL_ADDRESSES, BUSY);
  await openPlays(app, page);
  await pressOnPage(page, /第1集/);
  await expect(page.getByText('系統繁忙')).toBeVisible();

  const { URL } = playOf(sandbox).Videos[0]!;
  // An empty name changes nothing. New episodes may come with a `VideoID` in place of an `ID`.
  const Data = [
    { ID: episode(2), ShortName: '改了名字' },
    { ID: episode(3), Permission: FOR_VIPS, ShortName: '' },
    { VideoID: episode(21), SerialNO: 21, ShortName: '番外', URL },
  ];
  sandbox.answer(ALL_ADDRESSES, { Code: 1000, Data });
  const { x, y } = (await row('第1集 |').boundingBox())!;
  await drag(page, [x + 100, y + 20], [x + 100, y + 300]);
  await expect(row('第2集 | 改了名字')).toBeVisible();
  await expect(row('第3集 | 不速之客')).toContainText('VIP');
  await row('第21集 | 番外').click();
  await expect(currentPage(page)).toContainText('《總裁的外賣員》 第21集');
  // The new episode has the film of the first one.
  await expectPlaying(page, episode(1));
});

test('the picker opens at an episode in the middle of a long play', async ({ app, page, sandbox }) => {
  playOf(sandbox).Videos.forEach((video) => (video.Permission = FREE));
  await openPlays(app, page);
  await pick(page, 15);
  await expect(page.getByRole('dialog')).toBeHidden();
  await pressOnPage(page, /第15集/);
  await expect(rowOf(page, 15)).toBeInViewport({ ratio: 0.9 });
});

test('all locked episodes are bought at once, and locked again for the next user', async ({ app, page, sandbox }) => {
  const before = totalsOf(sandbox).TotalHoney;
  await openLockedEpisode(app, page);
  await pressOnPage(page, '解鎖全集');
  await expect(page.getByText('当前需要消耗20金币')).toBeVisible();
  await page.getByRole('button', { name: '確認消耗' }).dblclick();
  await expect(page.getByText('支付成功')).toBeVisible();
  await expectPlaying(page, episode(11));
  await swipeUp(page);
  await expectPlaying(page, episode(12));
  expect(bodiesOf(sandbox, PAYMENT)).toEqual([{ Kind: 12, Channel: 'balance', ResourceID: PLAY }]);
  expect(totalsOf(sandbox).TotalHoney).toBe(before - 2000);

  await app.signIn(sandbox.world.users[1]);
  await expect(currentPage(page).getByRole('button', { name: '解鎖全集' })).toBeVisible();
  await expectStill(page);
});

test('a refused payment says so, and too few coins lead to their purchase', async ({ app, page, sandbox }) => {
  const question = page.getByText('当前需要消耗20金币');
  await openLockedEpisode(app, page);
  await pressOnPage(page, '解鎖全集');
  await press(page, '關閉');
  await expect(question).toBeHidden();
  await pressOnPage(page, '解鎖全集');
  await question.waitFor();
  // Meanwhile, the coins are spent on another phone.
  totalsOf(sandbox).TotalHoney = 1999;
  await press(page, '確認消耗');
  await expect(page.getByText('金幣餘額不足')).toBeVisible();
  await expectStill(page);

  await pressOnPage(page, '解鎖全集');
  await expect(page.getByText('你的金币余额为19.99, 无法购买')).toBeVisible();
  await press(page, '充值金幣');
  await expect.poll(() => app.routeName()).toBe('purchaseHoney');
});

test('a payment whose answer is lost is not made twice', async ({ app, page, sandbox }) => {
  await openLockedEpisode(app, page);
  sandbox.answer(PAYMENT, ({ usual }) => usual(), { status: 502 });
  await pressOnPage(page, '解鎖全集');
  await page.getByRole('button', { name: '確認消耗' }).waitFor();
  // The list of episodes would show whether they are paid.
  sandbox.answer(ALL_EPISODES, undefined, { drop: true });
  await press(page, '確認消耗');
  await expect(page.getByText('暫時無法確認支付結果')).toBeVisible();
  await press(page, '知道了');
  await expectStill(page);

  sandbox.answer(ALL_EPISODES, ({ usual }) => usual());
  await pressOnPage(page, '解鎖全集');
  await expectPlaying(page, episode(11));
  expect(sandbox.requests(PAYMENT)).toHaveLength(1);
});

test('a bought episode that cannot be loaded says so, and plays at the next press', async ({ app, page, sandbox }) => {
  await openLockedEpisode(app, page);
  await pressOnPage(page, '解鎖全集');
  await page.getByRole('button', { name: '確認消耗' }).waitFor();
  sandbox.answer(ALL_EPISODES, { Code: 500, Msg: '系統繁忙' }, { status: 500 });
  await press(page, '確認消耗');
  await expect(page.getByText('已解鎖，播放地址加載失敗，請稍後再試')).toBeVisible();
  sandbox.answer(ALL_EPISODES, ({ usual }) => usual());
  await pressOnPage(page, '解鎖全集');
  await expectPlaying(page, episode(11));
  expect(sandbox.requests(PAYMENT)).toHaveLength(1);
});

test('with gifts enabled, single episodes are sold, and the rest in the picker', async ({ app, page, sandbox }) => {
  // The same setting enables gifts and these sales.
  await switchGiftsOn(page);
  await app.start();
  await slowVideos(page);
  await openLockedEpisode(app, page);
  await expect(currentPage(page)).toContainText('本集需消耗2金币');
  await pressOnPage(page, '解鎖本集');
  await press(page, '確認消耗');
  await expectPlaying(page, episode(11));
  await app.pressBack();

  await openFeed(page, '短劇');
  await expect(currentPage(page)).toContainText('20集全');
  await pick(page, 12);
  await expect(page.getByText('解锁本集需消耗2金币')).toBeVisible();
  await press(page, '確認消耗');
  await expectPlaying(page, episode(12));

  await pressOnPage(page, /第12集/);
  await expect(page.getByText('含8集 需16金幣')).toBeVisible();
  await press(page, '立即解鎖');
  await page.getByRole('button', { name: '確認消耗' }).waitFor();
  sandbox.answer(ALL_ADDRESSES, BUSY);
  await press(page, '確認消耗');
  await expect(page.getByText('已解鎖，播放地址加載失敗，請稍後再試')).toBeVisible();
  sandbox.answer(ALL_ADDRESSES, ({ usual }) => usual());
  await press(page, '立即解鎖');
  await expect(page.getByText('立即解鎖')).toBeHidden();
  await rowOf(page, 13).click();
  await expectPlaying(page, episode(13));
  const bought = [{ VideoID: episode(11) }, { VideoID: episode(12) }, { ResourceID: PLAY }];
  expect(bodiesOf(sandbox, PAYMENT)).toMatchObject(bought);
});
