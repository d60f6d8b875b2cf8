import { SAMPLE_LOGIN } from '../../sandbox/account/people';
import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { cashier } from '../helpers/payment';
import { bodiesOf } from '../helpers/requests';
import { expectPlaying, slowVideos, windToEnd } from '../helpers/shortVideo';
import { drag, press } from '../helpers/touch';
import { countWakeLocks, expectMoving, expectStill, keepBars, playingTime, playingVideo } from '../helpers/video';

const SAVE = '/Screen/ScreenHandler/SaveVideoHistory';
const DETAIL = '/Screen/ScreenHandler/DetailResource';
const RECOMMENDATIONS = '/Screen/ScreenHandler/GetResources';
const ADDRESSES = '/Screen/ScreenHandler/GetVideoPlayURL';

/** A series with three free episodes, 8001 to 8003. */
const SERIES = 8;
const VIP_FILM = 2;
/** A series of which the sample user has watched 36 seconds of the second episode, 16002. */
const BEGUN = 16;
const SOLD_FOR_COINS = 4;

/** Replaces the episodes of `SERIES` by free ones whose addresses have to be asked for. */
const hideAddresses = (sandbox: Sandbox, ...serialNumbers: number[]) =>
  sandbox.answer(DETAIL, async ({ usual }) => {
    const answer = (await usual()) as { Resource: { Videos: object[] } };
    answer.Resource.Videos = serialNumbers.map((SerialNO) => ({ ID: 8000 + SerialNO, SerialNO, Permission: 1 }));
    return answer;
  });

test('a series resumes where the user stopped, and leaving saves the position', async ({ app, page, sandbox }) => {
  await keepBars(page);
  await app.signIn();
  // Links open a programme with its ID as a text.
  await app.open('HallDetailScreen', { CurrentID: String(BEGUN) });
  await expectPlaying(page, 16002);
  await expect.poll(() => playingTime(page)).toBeGreaterThan(37);
  const slider = page.getByRole('slider');
  const { width, height } = (await slider.boundingBox())!;
  await slider.click({ position: { x: width * 0.8, y: height / 2 } });
  // A precision of -1 allows for a difference of five seconds.
  const place = { ID: 16002, PlayTime: expect.closeTo(48, -1), Duration: 60 };
  await expect.poll(() => bodiesOf(sandbox, SAVE)).toEqual([place]);

  await expect.poll(() => playingTime(page)).toBeGreaterThan(50);
  await app.pressBack();
  await expect(page.locator('video')).toHaveCount(0);
  await expect.poll(() => bodiesOf(sandbox, SAVE)).toHaveLength(2);
  expect(sandbox.world.users[0]!.history[0]!.PlayTime).toBeGreaterThan(49);
});

test('an episode that has just begun when the user leaves is resumed', async ({ app, page }) => {
  await slowVideos(page);
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await expectMoving(page);
  await windToEnd(page);
  await expectPlaying(page, 8002);
  // At the speed of `slowVideos` this takes half a second, in which the app learns the position.
  await expect.poll(() => playingTime(page)).toBeGreaterThan(0.04);
  await app.pressBack();
  await expectStill(page);
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await expectMoving(page);
  await expectPlaying(page, 8002);
});

test('a running film saves its position every minute, and again on leaving', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: BEGUN });
  await expect.poll(() => playingTime(page)).toBeGreaterThan(37);
  await page.clock.fastForward(60_000);
  await expect.poll(() => bodiesOf(sandbox, SAVE)).toMatchObject([{ ID: 16002 }]);
  await app.pressBack();
  await expect.poll(() => bodiesOf(sandbox, SAVE)).toMatchObject([{ ID: 16002 }, { ID: 16002 }]);
});

test('the history shows the new place, even if it is saved late', async ({ app, page, sandbox }) => {
  const entry = page.getByRole('button', { name: /潮汐之間/ });
  await app.signIn();
  await app.open('videoHistory');
  await expect(entry).toContainText('00:00:12');
  await entry.click();
  await expect.poll(() => playingTime(page), { timeout: 60_000 }).toBeGreaterThan(13);
  const release = holdAnswers(sandbox, SAVE);
  const loaded = page.waitForResponse(/GetVideoHistory/);
  await app.pressBack();
  await loaded;
  release();
  await expect(entry).not.toContainText('00:00:12');
});

test('a series whose last watched episode was removed begins with the first', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.history.find(({ ID }) => ID === BEGUN)!.Video.ID = 1;
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: BEGUN });
  await expectPlaying(page, 16001);
  await expectMoving(page);
  expect(await playingTime(page)).toBeLessThan(30);
});

test('free episodes follow one another, and a visitor is asked before one for VIPs', async ({ app, page, sandbox }) => {
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await press(page, '選集 02');
  await expectPlaying(page, 8002);
  await expectMoving(page);
  await press(page, '選集 02');
  await expectStill(page);
  await press(page, '選集 02');
  await expectMoving(page);

  await windToEnd(page);
  await expectPlaying(page, 8003);
  await expectMoving(page);
  await windToEnd(page);
  await expect(page.getByText('登錄後觀看更多精彩視頻哦')).toBeVisible();
  await press(page, '立即登錄');
  await expect.poll(() => app.routeName()).toBe('Login');
  expect(bodiesOf(sandbox, SAVE)).toEqual([]);
});

test('an episode that was bought in the player of short plays also plays here', async ({ app, page, sandbox }) => {
  const { resources, users } = sandbox.world;
  const play = resources.find(({ Videos }) => Videos[4]?.Permission === SOLD_FOR_COINS)!;
  users[0]!.bought.add(`resource:${play.ID}`);
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: play.ID });
  await press(page, '選集 05');
  await expect(page.getByRole('button', { name: '選集 05', pressed: true })).toBeVisible();
  await expectMoving(page);
  await windToEnd(page);
  await expect(page.getByRole('button', { name: '選集 06', pressed: true })).toBeVisible();
});

test('an episode that has ended starts over at one press', async ({ app, page }) => {
  await app.open('HallDetailScreen', { CurrentID: 1 });
  await expectMoving(page);
  await windToEnd(page);
  await expectStill(page);
  await press(page, '選集 01');
  await expectMoving(page);
});

test('each episode counts as a view, and another programme saves the position', async ({ app, page, sandbox }) => {
  // A series that sells its episodes singly, with one released so far, also opens without a question.
  const next = sandbox.world.resources.find(({ ID }) => ID === 10)!;
  Object.assign(next, { Permission: SOLD_FOR_COINS, CurNum: 1 });
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await expectPlaying(page, 8001);
  await expectMoving(page);
  await press(page, '選集 02');
  await expectPlaying(page, 8002);
  await expect.poll(() => bodiesOf(sandbox, '/Screen/ScreenHandler/ScreenStat')).toHaveLength(2);
  await expect.poll(() => playingTime(page)).toBeGreaterThan(1);

  const release = holdAnswers(sandbox, DETAIL);
  await page.getByRole('button', { name: /^更新至1集 樓上的鄰居/ }).click();
  await expect.poll(() => bodiesOf(sandbox, SAVE)[0]).toMatchObject({ ID: 8002 });
  await expect(page.getByRole('button', { name: '選集 02' })).toBeVisible();
  release();
  await expectPlaying(page, 10001);
});

test('a film that was taken down says so, and does not blame the network', async ({ app, page, sandbox }) => {
  sandbox.answer(DETAIL, { Code: 1001, Msg: '影片已下架' });
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await page.getByRole('button', { name: '重試' }).waitFor();
  await expect(page.getByText('影片已下架').first()).toBeVisible();
  await expect(page.getByText('加載失敗，請檢查網絡')).toBeHidden();
});

test('a film whose address did not load can be retried', async ({ app, page, sandbox }) => {
  hideAddresses(sandbox, 1);
  sandbox.answer(ADDRESSES, undefined, { drop: true });
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await page.getByRole('button', { name: '重試' }).waitFor();
  sandbox.answer(ADDRESSES, ({ usual }) => usual());
  await press(page, '重試');
  await expectMoving(page);
});

test('a retry replaces an expired address, and the film resumes at its position', async ({ app, page, sandbox }) => {
  await page.route(/480p\.m3u8\?v=16002$/, (route) => route.fulfill({ status: 403 }));
  const Hls480p = `${sandbox.url}/films/peaks/480p.m3u8?v=16002&renewed`;
  sandbox.answer(ADDRESSES, { Code: 1000, Data: { Hls480p } });
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: BEGUN });
  await press(page, '播放出錯了 點擊重試');
  await expect.poll(() => playingTime(page)).toBeGreaterThan(37);
  expect(await playingVideo(page)).toMatchObject({ address: Hls480p });
});

test('the late address of an episode that was left neither plays nor saves', async ({ app, page, sandbox }) => {
  hideAddresses(sandbox, 1, 2);
  const release = holdAnswers(sandbox, ADDRESSES);
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await expect.poll(() => bodiesOf(sandbox, ADDRESSES)).toEqual([{ VideoID: 8001, Aes: 1 }]);
  sandbox.answer(ADDRESSES, ({ usual }) => usual());
  await press(page, '選集 02');
  await expectPlaying(page, 8002);

  const answered = page.waitForResponse(/GetVideoPlayURL/);
  release();
  await answered;
  await expect.poll(() => playingTime(page)).toBeGreaterThan(2);
  await expectPlaying(page, 8002);
  await app.setActive(false);
  await expect.poll(() => bodiesOf(sandbox, SAVE)[0]).toMatchObject({ ID: 8002 });
});

test('a film for VIPs stays closed to others, and plays once a VIP has signed in', async ({ app, page, sandbox }) => {
  await app.open('HallDetailScreen', { CurrentID: VIP_FILM });
  await press(page, '取消');
  await expect(page.getByText('登錄後觀看更多精彩影視頻哦')).toBeVisible();
  expect(await page.locator('video').count()).toBe(0);

  const [vip, other] = sandbox.world.users;
  other!.info.Level = 1;
  await app.signIn(other);
  await expect(page.getByText('充值VIP後觀看更多精彩影視頻哦', { exact: true })).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: '充值VIP' }).click();
  await expect.poll(() => app.routeName()).toBe('vip');
  await app.pressBack();
  await app.signIn(vip);
  await expectMoving(page);
});

test('after the last free episode, a login and a membership lead to the next one', async ({ app, page, sandbox }) => {
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await press(page, '選集 03');
  await expectPlaying(page, 8003);
  await expectMoving(page);
  await windToEnd(page);
  await page.getByRole('dialog').getByRole('button', { name: '立即登錄' }).click();
  await expect.poll(() => app.routeName()).toBe('Login');
  const [, user] = sandbox.world.users;
  user!.info.Level = 1;
  await app.signIn(user);
  await app.pressBack();
  await page.getByRole('dialog').getByRole('button', { name: '充值VIP' }).click();
  await press(page, '立即開通');
  await cashier(page).getByRole('button', { name: '確認支付' }).click();
  await expectPlaying(page, 8004);
  await expectMoving(page);
});

test('a film that opens at its end does not hold back the pictures of the others', async ({ app, page, sandbox }) => {
  const [user] = sandbox.world.users;
  user!.info.Level = 1;
  // The last free episode of this series was watched to its end.
  const watched = user!.history.find(({ ID }) => ID === 7)!;
  watched.Video.ID = 7003;
  watched.PlayTime = 60;
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: watched.ID });
  await press(page, '下次再說');
  // The pictures wait for a film to start, but never longer than fifteen seconds.
  await expect(page.getByRole('button', { name: '風起長安街' }).locator('img')).toBeVisible({ timeout: 5000 });
});

test('a film that has ended stays at its end when the user returns', async ({ app, page }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: VIP_FILM });
  await expectMoving(page);
  await windToEnd(page);
  await expectStill(page);
  await press(page, '上傳字幕');
  await expect.poll(() => app.routeName()).toBe('uploadSubtitles');
  await app.pressBack();
  await expect(page.getByRole('button', { name: '繼續播放' })).toBeVisible();
  await app.letTimePass();
  expect(await playingVideo(page)).toBeUndefined();
});

test('a programme that is blocked here is not loaded, and sells no membership', async ({ app, page, sandbox }) => {
  const [, user] = sandbox.world.users;
  user!.info.Level = 1;
  await app.signIn(user);
  await app.open('HallDetailScreen', { CurrentID: sandbox.world.blockedHere[0]! });
  await expect(page.getByText('因版權問題，該視頻暫無法播放', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '充值VIP' })).toHaveCount(0);
  expect(bodiesOf(sandbox, DETAIL)).toEqual([]);
});

test('a programme is liked and kept, and the recommender hears of it', async ({ app, page, sandbox }) => {
  await app.signIn();
  await page.clock.install();
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await press(page, '點贊');
  await expect(page.getByText('點贊成功')).toBeVisible();
  await app.letTimePass();
  await press(page, '取消點贊');
  await expect(page.getByText('點贊取消')).toBeVisible();

  const COLLECT = '/Screen/ScreenHandler/CollectResource';
  sandbox.answer(COLLECT, { Code: 1001, Msg: '收藏已滿' });
  await press(page, '收藏');
  await expect(page.getByText('收藏已滿')).toBeVisible();
  sandbox.answer(COLLECT, ({ usual }) => usual());
  await press(page, '收藏');
  await expect(page.getByText('收藏成功')).toBeVisible();
  expect(sandbox.world.users[0]!.favourites).toContain(`resource:${SERIES}`);
  await app.letTimePass();
  await press(page, '取消收藏');
  await expect(page.getByText('收藏取消')).toBeVisible();
  expect(sandbox.world.users[0]!.favourites).not.toContain(`resource:${SERIES}`);

  // The recommender hears of programmes, not of their episodes.
  await press(page, '選集 02');
  await expectPlaying(page, 8002);
  await page.getByRole('button', { name: '樓上的鄰居' }).click();
  await expectPlaying(page, 10001);
  const behaviours = bodiesOf(sandbox, '/Util/UtilHandler/RecommendStat') as { ItemId: number; BhvType: string }[];
  expect(behaviours.map(({ ItemId, BhvType }) => `${BhvType} ${ItemId}`)).toEqual([
    'expose 8',
    'like 8',
    'unlike 8',
    'collect 8',
    'click 10',
    'expose 10',
  ]);
  const alike = { Conditon: { ClassiFyID: 2 }, Limit: 12, Offset: 1, SimpleType: 1 };
  expect(bodiesOf(sandbox, RECOMMENDATIONS)).toEqual([alike]);
});

test('an episode chosen from the list of all is also in view on the page', async ({ app, page }) => {
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await press(page, '36集全');
  await page.getByRole('dialog').getByRole('button', { name: '選集 12' }).click();
  await expectPlaying(page, 8012);
  await press(page, '關閉');
  await expect(page.getByRole('button', { name: '選集 12' })).toHaveCount(1);
  await expect(page.getByRole('button', { name: '選集 12' })).toBeInViewport();
});

test('the discussion is that of the open programme, to which a tab leads back', async ({ app, page, sandbox }) => {
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await press(page, '去討論');
  const Condition = { TargetType: 5, TargetID: SERIES };
  await expect.poll(() => bodiesOf(sandbox, '/CommentHandler/GetComments')[0]).toMatchObject({ Condition });
  await page.getByRole('tab', { name: '視頻' }).click();
  await expect(page.getByRole('heading', { name: '選集' })).toBeInViewport();
});

test('recommendations that failed can be asked for again', async ({ app, page, sandbox }) => {
  sandbox.answer(RECOMMENDATIONS, { Code: 1001, Msg: '系統繁忙' });
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await page.getByRole('button', { name: '換一換' }).waitFor();
  sandbox.answer(RECOMMENDATIONS, ({ usual }) => usual());
  await press(page, '換一換');
  await expect(page.getByRole('button', { name: '樓上的鄰居' })).toBeVisible();
});

test('a finger scrolls the episodes without turning the tab', async ({ app, page }) => {
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  const first = page.getByRole('button', { name: '選集 01' });
  await first.hover();
  const { x, y } = (await first.boundingBox())!;
  // This button moves only if the whole tab does.
  const below = page.getByRole('button', { name: '換一換' });
  const edge = (await below.boundingBox())!.x;
  await drag(page, [350, y + 20], [40, y + 20]);
  // On a busy machine a scripted drag may move the row by its first steps only.
  await expect.poll(async () => (await first.boundingBox())!.x).toBeLessThan(x);
  expect((await below.boundingBox())!.x).toBe(edge);
  await expect(page.getByRole('tab', { name: '視頻' })).toHaveAttribute('aria-selected', 'true');
});

test('a quick flick turns the tab, although its start redraws the page', async ({ app, page }) => {
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await page.getByRole('button', { name: '換一換' }).hover();
  await drag(page, [340, 700], [40, 700], { steps: 3 });
  await expect(page.getByRole('tab', { name: '討論' })).toHaveAttribute('aria-selected', 'true');
});

test('casting passes on the position, pauses the film and lets the display sleep', async ({ app, page }) => {
  const wakeLocks = await countWakeLocks(page);
  await keepBars(page);
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await expect.poll(() => playingTime(page)).toBeGreaterThan(1);
  // The app asks for a wake lock again when it comes to the front, and must not hold two.
  await app.setActive(true);
  await press(page, '全屏');
  await expect(page.getByText('第1集')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
  expect(await wakeLocks()).toBe(1);

  await press(page, '投屏');
  await expect(page.getByText('投屏電視設備')).toBeVisible();
  const { res } = (await app.route())?.params as { res: { playSource: string; current: number } };
  expect(res.playSource).toContain('480p.m3u8?v=8001');
  expect(res.current).toBeGreaterThan(0);
  await expectStill(page);
  await expect.poll(wakeLocks).toBe(0);

  await app.pressBack();
  await expectMoving(page);
  await expect.poll(wakeLocks).toBe(1);
  await press(page, '返回');
  await expect.poll(wakeLocks).toBe(0);
});

test('a guest who signs in while watching keeps the position, also in the account', async ({ app, page, sandbox }) => {
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await press(page, '選集 02');
  await expectPlaying(page, 8002);
  await expectMoving(page);
  await page.locator('video').evaluate((video: HTMLVideoElement) => (video.currentTime = 30));
  await expect.poll(() => playingTime(page)).toBeGreaterThan(31);
  await press(page, '收藏');
  await press(page, '立即登錄');
  await page.getByPlaceholder('請輸入賬號').fill(SAMPLE_LOGIN.account);
  await page.getByPlaceholder('請輸入密碼').fill(SAMPLE_LOGIN.password);
  await press(page, '登錄');
  await expect.poll(() => sandbox.world.users[0]!.history[0]).toMatchObject({ ID: SERIES, Video: { ID: 8002 } });
  await expectMoving(page);
  await expectPlaying(page, 8002);
  expect(await playingTime(page)).toBeGreaterThan(31);
});

test('a login keeps a guest’s unsent comment, and the account’s own later position', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.open('HallDetailScreen', { CurrentID: BEGUN });
  await expectPlaying(page, 16001);
  await expectMoving(page);
  await press(page, '去討論');
  await press(page, '我來說兩句');
  await page.getByRole('textbox').fill('好看');
  await press(page, '評論');
  await expect(page.getByText('請登錄後再來發布評論吧')).toBeVisible();
  await press(page, '立即登錄');
  await expect.poll(() => app.routeName()).toBe('Login');
  // Signing in may take longer than the minute after which a running film saves its place.
  await page.clock.fastForward(70_000);
  const release = holdAnswers(sandbox, DETAIL);
  await app.signIn();
  await app.pressBack();
  await expectMoving(page);
  // The film reaches a new position, which must not be saved in place of the account's own.
  const { time } = (await playingVideo(page))!;
  await expect.poll(() => playingTime(page)).toBeGreaterThan(time + 1);
  release();
  await expectPlaying(page, 16002);
  await expect(page.getByRole('textbox')).toHaveValue('好看');
  expect(bodiesOf(sandbox, SAVE)).toEqual([]);
});

test('the next user sees no like or favourite of the last one', async ({ app, page, sandbox }) => {
  const [user, next] = sandbox.world.users;
  user!.likes = new Set([`resource:${SERIES}`]);
  user!.favourites = [`resource:${SERIES}`];
  await app.signIn();
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  await expect(page.getByRole('button', { name: '取消點贊' })).toBeVisible();
  await expect(page.getByRole('button', { name: '取消收藏' })).toBeVisible();
  holdAnswers(sandbox, DETAIL);
  await app.signIn(next);
  await expect(page.getByRole('button', { name: '點贊', exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '收藏', exact: true })).toBeVisible();
});

test('a second click does not close a panel that opens; the back key closes only that', async ({ app, page }) => {
  await app.open('HallDetailScreen', { CurrentID: SERIES });
  const { x, y } = (await page.getByText('簡介').boundingBox())!;
  await page.mouse.click(x + 5, y + 5);
  await page.getByRole('dialog').waitFor();
  // Hits the backdrop, as the panel is still opening.
  await page.mouse.click(x + 5, y + 5);
  // Until its animation ends, a closing panel would be visible, too.
  await page.waitForTimeout(500);
  await expect(page.getByText('詳情介紹')).toBeInViewport();
  await app.pressBack();
  await expect(page.getByText('詳情介紹')).toBeHidden();
  expect(await app.routeName()).toBe('HallDetailScreen');
});
