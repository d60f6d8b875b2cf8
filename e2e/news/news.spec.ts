import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { gate, holdAnswers, holdOldAnswers } from '../helpers/gate';
import { CATEGORY_KIND, channel, RECOMMEND, scrollTo, serveStories, showChannel, story } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import { currentPage } from '../helpers/shortVideo';
import { drag, press } from '../helpers/touch';

test.use({ hasNews: true });

const CHANNELS = '/UserHandler/GetItemsCategory';
const LIKE = '/Item/ItemHandler/LikeItem';

const channels = (page: Page) => page.getByRole('tablist').filter({ hasText: '推薦' }).getByRole('tab');
/** Waits until the signed-in user's channels have replaced those of guests, such as this one. */
const awaitOwnChannels = (page: Page) => expect(channel(page, '教育')).toHaveCount(0);

test('guests get all channels, users their own, and the selected one is kept', async ({ app, page, sandbox }) => {
  const names = () => channels(page).allTextContents();
  await expect.poll(names).toEqual(sandbox.world.newsCategories.map(({ Name }) => Name));
  await expect(channel(page, '推薦')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('heading')).toHaveText(['活動直播', 'Corissa']);

  await drag(page, [350, 600], [40, 600]);
  await expect(channel(page, '微頭條')).toHaveAttribute('aria-selected', 'true');
  sandbox.world.users[0]!.categoryIDs = [1, 2, 14, 3];
  await app.signIn();
  await expect.poll(names).toEqual(['要聞', '推薦', '科技', '微頭條']);
  await expect(page.getByText('今早在碼頭遇到的朝霞')).toBeInViewport();
  await showChannel(page, '科技');
  await expect.poll(() => sandbox.requests(RECOMMEND).at(-1)?.body).toMatchObject({ CategoryID: 14 });
  await page.getByRole('link', { name: '摺疊屏幕進入第三代' }).press('Enter');
  await expect.poll(() => app.route()).toEqual({ name: 'ArticleDetail', params: { ID: 1004, CategoryID: 14 } });
});

test('signed-in users get their channels at the start, and the feed loads once', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.categoryIDs = [1, 2, 14, 3];
  await app.signIn();
  await expect(channel(page, '香港')).toHaveCount(0);
  await expect.poll(app.awaited).toBeUndefined();
  const feeds = () =>
    sandbox.requests(RECOMMEND).filter(({ body }) => (body as { RecommendKind: number }).RecommendKind === 1);
  const shopAccounts = () => sandbox.requests('GET /c/my/info').length;
  const feedsBefore = feeds().length;
  const accountsBefore = shopAccounts();
  await app.start();
  await expect(channel(page, '科技')).toBeVisible();
  await expect(channel(page, '香港')).toHaveCount(0);
  // The shop's login follows the app's, and must not load the feed again.
  await expect.poll(shopAccounts).toBeGreaterThan(accountsBefore);
  await expect.poll(app.awaited).toBeUndefined();
  expect(feeds()).toHaveLength(feedsBefore + 1);
});

test('channels do not load again after another screen was in front', async ({ app, page, sandbox }) => {
  const requests = () => sandbox.requests('/Item/ItemHandler/GetItems').length;
  const article = page.getByRole('link', { name: '維港渡輪新航線' });
  await showChannel(page, '要聞');
  await expect(article).toBeVisible();
  const Conditions = { CategoryID: 1, CategoryKind: 5 };
  expect(sandbox.requests('/Item/ItemHandler/GetItems')[0]?.body).toMatchObject({ Conditions });
  await showChannel(page, '推薦');
  const before = requests();
  await app.open('Search');
  await expect(channel(page, '推薦')).toBeHidden();
  await app.pressBack();
  await showChannel(page, '要聞');
  await expect(article).toBeVisible();
  expect(requests()).toBe(before);
});

test('users who have never chosen channels get all, also after a restart', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.categoryIDs = [];
  await app.signIn();
  await app.start();
  await expect(channels(page)).toHaveCount(sandbox.world.newsCategories.length);
});

test('without channels the tab says so and asks again', async ({ app, page, sandbox }) => {
  sandbox.answer(CHANNELS, undefined, { drop: true });
  // Ends the running app, whose aborted requests would count as failures.
  await page.goto('about:blank');
  const failure = () => page.waitForEvent('requestfailed', (request) => request.url().endsWith(CHANNELS));
  // The app itself sends a second request, which would otherwise load the channels without the retry button.
  await Promise.all([failure().then(failure), app.start()]);
  sandbox.answer(CHANNELS, { Code: 1000, SelectedList: sandbox.world.newsCategories.slice(0, 1) });
  await press(page, '重試');
  await expect(page.getByText('維港渡輪新航線')).toBeInViewport();
});

test('an empty list of channels can be loaded again', async ({ app, page, sandbox }) => {
  sandbox.answer(CHANNELS, { Code: 1000, SelectedList: [] });
  await app.start();
  await expect(page.getByText('暫無頻道')).toBeVisible();
  sandbox.answer(CHANNELS, ({ usual }) => usual());
  await press(page, '重新加載');
  await expect(channel(page, '推薦')).toBeVisible();
});

test('the next page loads before the end is reached; a failed one can be retried', async ({ app, page, sandbox }) => {
  const failing = new Set([3]);
  const asked = serveStories(sandbox, { pages: 3, failing });
  await app.start();
  await scrollTo(page, page.getByText('新聞 10。'));
  await expect.poll(() => asked).toContain(2);
  await scrollTo(page, page.getByRole('button', { name: '重試' }));
  failing.clear();
  await page.getByRole('button', { name: '重試' }).click();
  await scrollTo(page, page.getByText('新聞 30。'));
  await scrollTo(page, page.getByText('沒有更多了'));
  // Ignores earlier requests, which the app may have sent before the restart.
  expect(asked.slice(asked.lastIndexOf(1))).toEqual([1, 2, 3, 3, 4]);
});

test('a refresh shows the next page, or keeps the list if it fails', async ({ app, page, sandbox }) => {
  const failing = new Set([2]);
  serveStories(sandbox, { pages: 2, failing });
  // Leaves ten news and three blocks on each page.
  sandbox.world.adverts = [];
  await app.start();
  const pull = () => drag(page, [200, 420], [200, 760]);
  const refused = () =>
    page.waitForResponse(async (answer) => answer.url().endsWith(RECOMMEND) && (await answer.json()).Code === 1002);
  await expect(page.getByText('新聞 1。')).toBeInViewport();
  await Promise.all([refused(), pull()]);
  await expect(page.getByText('服務繁忙')).toBeVisible();
  await expect(page.getByText('新聞 1。')).toBeInViewport();

  failing.clear();
  await page.getByRole('tab', { name: '首頁' }).dblclick();
  await expect(page.getByText('有13条数据更新')).toBeVisible();
  await expect(page.getByText('新聞 11。')).toBeInViewport();
  await expect(page.getByText('新聞 1。')).toHaveCount(0);

  await channel(page, '推薦').dblclick();
  await expect(page.getByText('暫無數據推薦，休息會兒吧')).toBeVisible();
  await press(page, '重新加載');
  await expect(page.getByText('新聞 1。')).toBeInViewport();
});

test('nothing moves when pictures come late', async ({ app, page }) => {
  const pictures = gate();
  await page.route('**/pictures/**', (route) => pictures.opened.then(() => route.continue()));
  await app.start();
  const dislikes = page.getByRole('button', { name: '不感興趣', exact: true });
  const places = () => dislikes.evaluateAll((all) => all.slice(0, 4).map((one) => one.getBoundingClientRect().top));
  await expect.poll(places).toHaveLength(4);
  const before = await places();
  pictures.open();
  await page.waitForFunction(() => [...document.images].every(({ complete }) => complete));
  expect(await places()).toEqual(before);
});

test('titles get traditional characters, even if the conversion tables come late', async ({ app, page, sandbox }) => {
  const sendTables = holdAnswers(sandbox, '/Util/UtilHandler/GetSysConfig');
  sandbox.answer(RECOMMEND, { Code: 1000, List: [story(1, { Title: '东风' })] });
  await app.start();
  await expect(page.getByText('东风').first()).toBeVisible();
  sendTables();
  await expect(page.getByText('東風')).toBeVisible();
});

test('guests cannot delete a post without an author', async ({ app, page, sandbox }) => {
  sandbox.answer(RECOMMEND, { Code: 1000, List: [story(1, { UserID: undefined })] });
  await app.start();
  await showChannel(page, '微頭條');
  await expect(page.getByRole('button', { name: '點贊' }).last()).toBeInViewport();
  await expect(page.getByRole('button', { name: '刪除' })).toHaveCount(0);
});

test('blocks lead to their screens, rooms for members to the membership', async ({ app, page, sandbox }) => {
  const rooms = [
    { ID: 1, Title: '公開房間', Permission: 1 },
    { ID: 2, Title: '會員房間', Permission: 2 },
  ];
  sandbox.answer('/LiveHandler/GetLive', { Code: 1000, LiveRoomList: rooms });
  sandbox.world.users[0]!.info.Level = 1;
  await app.signIn();
  async function expectLeads(name: string | RegExp, route: Record<string, unknown>) {
    await page.getByRole('button', { name }).first().click();
    await expect.poll(() => app.route()).toMatchObject(route);
    await app.pressBack();
    await expect.poll(() => app.routeName()).toBe('HomeNews');
  }
  await expectLeads('公開房間', { name: 'LiveDetail', params: { ID: 1 } });
  await expectLeads('會員房間', { name: 'vip' });
  await expectLeads('更多', { name: 'activityLive' });
  await expectLeads('方樂瑤', { name: 'webviewXM', params: { source: { uri: `${sandbox.url}/home?id=2` } } });
  await showChannel(page, '關注');
  await expectLeads(/^黃子軒$/, { name: 'SelfMedia', params: { ID: 10004 } });
  await expectLeads('全部關註', { name: 'MySubscription', params: { type: 1 } });
  await showChannel(page, '熱榜');
  const fourth = await page.getByRole('button', { name: /^4 / }).first().innerText();
  const hot = sandbox.world.items.find(({ Title }) => fourth.includes(Title))!;
  await expectLeads(/^4 /, { name: 'hotDetailScreen', params: { num: 4, ID: hot.ID } });
  await showChannel(page, '電視');
  await expectLeads(/VIP$/, { name: 'vip' });
  await expectLeads(sandbox.world.tvChannels[2]!.Title, { name: 'TVDetail', params: { index: 2 } });
});

for (const width of [390, 320]) {
  test(`micro videos scroll in their row; its end opens the player (${width} px)`, async ({ app, page, sandbox }) => {
    await page.setViewportSize({ width, height: 844 });
    await app.start();
    await expect(page.getByText('活動直播')).toBeVisible();
    serveStories(sandbox, { pages: 1 });
    // The sign-in loads the feed again from its first page, which has the row.
    await app.signIn();
    await awaitOwnChannels(page);
    const first = page.getByRole('button', { name: '今天的海是藍莓味的' });
    await scrollTo(page, first);
    // Waits for the row to stop, because it may still move while the feed loads.
    await first.hover();
    const { y } = (await first.boundingBox())!;
    const dragRow = (distance: number) => drag(page, [width - 10, y + 80], [width - 10 - distance, y + 80]);
    await dragRow(150);
    await expect(first).not.toBeInViewport({ ratio: 0.5 });
    expect(await app.routeName()).toBe('HomeNews');
    await expect(channel(page, '推薦')).toHaveAttribute('aria-selected', 'true');
    await dragRow(width - 20);
    const player = { name: 'MicroVideoAnimatePlay', params: { item: { ID: 3005 } } };
    await expect.poll(() => app.route()).toMatchObject(player);
  });
}

test('a like shows at once, and a double press does not take it back', async ({ app, page, sandbox }) => {
  // A micro video and another video, which open in the same player.
  const videos = [story(5, { ItemType: 2, CategoryID: 4, LikeNum: 7 }), story(6, { ItemType: 2 })];
  sandbox.answer(RECOMMEND, { Code: 1000, List: videos });
  await page.clock.install();
  await app.start();
  await press(page, '點贊');
  await expect.poll(() => app.routeName()).toBe('Login');
  await app.pressBack();
  await app.signIn();
  await awaitOwnChannels(page);

  // Also matches '取消點贊', the button's name after a like.
  const like = page.getByRole('button', { name: '點贊' });
  await expect(like).toHaveText('7');
  // The service says that the item is already liked.
  sandbox.answer(LIKE, { Code: 1001 });
  await app.stopClock();
  for (const tap of ['first', 'second']) {
    await like.tap();
    await page.clock.runFor(200);
    await expect(like, `${tap} tap`).toHaveText('8');
  }

  sandbox.answer(LIKE, { Code: 1000 });
  await app.letTimePass();
  await page.clock.resume();
  await like.click();
  await expect(like).toHaveText('7');
  // 1 likes the item, 2 takes that back.
  await expect.poll(() => bodiesOf(sandbox, LIKE)).toEqual([1, 2].map((LikeType) => ({ ItemID: 5, LikeType })));

  for (const { Title } of videos) {
    await page.getByRole('link', { name: Title }).click();
    await expect(currentPage(page)).toContainText(Title);
    await app.pressBack();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
});

test('likes and follows of a video show on its card, page and player, per user', async ({ app, page, sandbox }) => {
  const video = sandbox.world.items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.microVideo)!;
  const [user, second] = sandbox.world.users;
  video.LikeNum = 65;
  user!.likes.clear();
  for (const person of [user!, second!]) person.following = [];
  await app.signIn();
  await showChannel(page, '微視頻');
  const card = page.getByRole('button', { name: video.Title });
  await expect(card).toContainText('65贊');

  await app.open('VideoDetail', { ID: video.ID });
  const actions = page.getByRole('group', { name: '評價' });
  await press(page, '+ 關註');
  await expect(page.getByRole('button', { name: '已關註' })).toBeVisible();
  sandbox.answer(LIKE, { Code: 1202, Msg: '稍後再試' });
  await actions.getByRole('button', { name: '點贊' }).click();
  await expect(page.getByText('稍後再試')).toBeVisible();
  await expect(actions.getByRole('button', { name: /^點贊/ })).toHaveText('65');
  sandbox.answer(LIKE, undefined, { drop: true });
  await actions.getByRole('button', { name: '點贊' }).click();
  await expect(actions.getByRole('button', { name: '取消點贊' })).toHaveText('66');
  await app.pressBack();

  await expect(card).toContainText('66贊');
  await card.click();
  await expect(currentPage(page).getByRole('button', { name: '取消點贊' })).toHaveText('66');
  await expect(currentPage(page).getByRole('button', { name: '關註' })).toBeHidden();
  await app.pressBack();
  await app.signIn(second);
  await expect(card).toContainText('65贊');
  await card.click();
  await expect(currentPage(page).getByRole('button', { name: /^點贊/ })).toHaveText('65');
  await expect(currentPage(page).getByRole('button', { name: '關註' })).toBeVisible();
});

test('users delete their own posts and report those of others', async ({ app, page, sandbox }) => {
  await app.signIn();
  await showChannel(page, '微頭條');
  const own = page.getByText('今早在碼頭遇到的朝霞');
  const DELETE = '/Item/ItemHandler/DeleteItems';
  const deleteOwn = async (toast: string) => {
    await expect(own).toBeVisible();
    await press(page, '刪除');
    await press(page, '確認');
    await expect(page.getByText(toast)).toBeVisible();
  };
  sandbox.answer(DELETE, { Code: 1002 });
  await deleteOwn('刪除失敗');
  // The service deletes the item, but its answer is lost.
  sandbox.answer(DELETE, ({ usual }) => usual().then(() => ''), { status: 502 });
  await deleteOwn('刪除成功');
  await expect(own).toHaveCount(0);

  await press(page, '陳志遠的主頁');
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: 10002 } });
  await app.pressBack();
  const dislikes = page.getByRole('button', { name: '不感興趣', exact: true });
  const reason = page.getByRole('button', { name: '標題黨' });
  await dislikes.nth(1).click();
  await expect(reason).toBeVisible();
  await app.pressBack();
  await expect(reason).toBeHidden();
  await dislikes.first().click();
  await reason.click();
  await expect(page.getByText('已反饋')).toBeVisible();
  await expect
    .poll(() => sandbox.requests('/Item/ItemHandler/BhvStat')[0]?.body)
    .toMatchObject({ ItemID: 4002, BhvType: 'unlike', ItemType: 'microNews' });
});

test('what users delete on their own page is gone from the channels behind it', async ({ app, page, sandbox }) => {
  const { items, users } = sandbox.world;
  const article = items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.news)!;
  const [video, another] = items.filter(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.microVideo);
  article.UserID = video!.UserID = users[0]!.info.ID;
  const ownArticle = page.getByRole('link', { name: article.Title });
  const rankedArticle = page.getByRole('button', { name: article.Title });
  const ownVideo = page.getByRole('button', { name: video!.Title });
  await app.signIn();
  await showChannel(page, '熱榜');
  await expect(rankedArticle.first()).toBeVisible();
  await showChannel(page, '微視頻');
  await expect(ownVideo).toBeVisible();
  await showChannel(page, '推薦');
  await expect(ownArticle).toBeVisible();

  await app.open('SelfMedia', { ID: article.UserID });
  for (const [kind, work] of Object.entries({ 要聞: ownArticle, 微視頻: ownVideo })) {
    await page.getByRole('tab', { name: kind, exact: true }).click();
    await expect(work).toBeVisible();
    await page.getByRole('button', { name: '更多' }).first().click();
    await press(page, '刪除');
    await press(page, '確認');
    await expect(work).toHaveCount(0);
  }
  await app.pressBack();
  await expect(page.getByRole('link').first()).toBeVisible();
  await expect(ownArticle).toHaveCount(0);
  // This channel has a row of short videos between the articles.
  await expect(ownVideo).toHaveCount(0);
  await showChannel(page, '微視頻');
  await expect(page.getByRole('button', { name: another!.Title })).toBeVisible();
  await expect(ownVideo).toHaveCount(0);
  await showChannel(page, '熱榜');
  await expect(page.getByRole('button', { name: /^1 / })).toBeVisible();
  await expect(rankedArticle).toHaveCount(0);
});

test('a published headline is in its channel when the user goes back', async ({ app, page, sandbox }) => {
  await app.signIn();
  await showChannel(page, '微頭條');
  await expect(page.getByText('今早在碼頭遇到的朝霞')).toBeInViewport();
  await showChannel(page, '推薦');
  await press(page, '創作');
  await page.getByRole('dialog').getByText('微頭條').click();
  await page.getByPlaceholder('分享妳此刻的想法').fill('今天的日落');
  await press(page, '展示圖');
  const chooser = page.waitForEvent('filechooser');
  await press(page, '相冊');
  await (await chooser).setFiles('src/assets/app/icon.png');
  // The publish button is grey until the picture has been uploaded.
  await expect(page.getByRole('button', { name: '發布' })).toHaveCSS('background-color', 'rgb(248, 89, 89)');
  await press(page, '發布');
  await expect(page.getByText('發布微頭條成功')).toBeVisible();
  // The post has passed its review.
  sandbox.world.items[0]!.Status = 2;
  await press(page, '直接返回');
  await expect(channel(page, '微頭條')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('今天的日落')).toBeInViewport();
});

test('the header shows the hot words in turn, and opens the search and the editors', async ({ app, page, sandbox }) => {
  sandbox.world.hotWords = [{ Content: '甲' }, { Content: '乙' }];
  await app.start();
  const search = page.getByRole('button', { name: '搜索' });
  for (const word of ['甲', '乙', '甲']) await expect(search).toHaveText(word);
  await press(page, '創作');
  await page.getByRole('dialog').getByRole('button', { name: '資訊' }).click();
  await expect.poll(() => app.routeName()).toBe('Login');
  await app.pressBack();
  await search.click();
  await expect.poll(() => app.route()).toEqual({ name: 'Search', params: { selectIndex: 0 } });
});

test('the finger that opens a channel presses nothing on the page below', async ({ app, page }) => {
  await app.signIn();
  await app.open('MyChannel');
  const tile = page.getByRole('button', { name: /^要聞/ });
  await tile.waitFor();
  await page.clock.install();
  await tile.tap();
  await expect.poll(() => app.routeName()).not.toBe('MyChannel');
  await app.letTimePass();
  expect(await app.routeName()).toBe('HomeNews');
});

test('channels are opened, removed, added and moved, also after a refused save', async ({ app, page, sandbox }) => {
  const SAVE = '/UserHandler/UpdateItemsCategory';
  sandbox.world.users[0]!.categoryIDs = [1, 2, 11, 12, 13];
  await app.signIn();
  await showChannel(page, '國際');
  await press(page, '頻道管理');
  const tile = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  await tile('財經').click();
  await expect(channel(page, '財經')).toHaveAttribute('aria-selected', 'true');

  await press(page, '頻道管理');
  // Adding a channel starts the editing.
  await tile('體育').click();
  await expect(page.getByLabel('移除')).toHaveCount(4);
  // This channel cannot be removed.
  await tile('要聞').click();
  await tile('香港').click();
  await expect(page.getByLabel('移除')).toHaveCount(3);

  await tile('體育').hover();
  const resting = (await tile('體育').boundingBox())!;
  await page.mouse.down();
  await expect.poll(async () => (await tile('體育').boundingBox())!.width).toBeGreaterThan(resting.width + 2);
  const target = (await tile('國際').boundingBox())!;
  await page.mouse.move(target.x + target.width / 2, target.y + target.height / 2, { steps: 12 });
  await expect.poll(async () => (await tile('國際').boundingBox())!.x).toBeGreaterThan(target.x + 50);
  await page.mouse.up();

  sandbox.answer(SAVE, { Code: 1002, Msg: '稍後再試' });
  await press(page, '完成');
  await expect(page.getByText('稍後再試')).toBeVisible();
  sandbox.answer(SAVE, ({ usual }) => usual());
  const finishReload = holdOldAnswers(sandbox, CHANNELS);
  // A change of the connection reloads the channels while the user is still editing them.
  const asked = sandbox.requests(CHANNELS).length;
  await app.setNetwork('cellular');
  await expect.poll(() => sandbox.requests(CHANNELS).length).toBeGreaterThan(asked);
  await press(page, '完成');
  await expect(page.getByText('設置成功')).toBeVisible();
  expect(sandbox.requests(SAVE).at(-1)?.body).toEqual({ CategoryIDs: [1, 2, 16, 12, 13], Lan: 1 });
  const saved = ['要聞', '推薦', '體育', '國際', '財經'];
  await expect(channels(page)).toHaveText(saved);
  // That reload, whose answer is from before the save, must not bring the old channels back.
  finishReload();
  await expect.poll(app.awaited).toBeUndefined();
  await expect(channels(page)).toHaveText(saved);
  await expect(channel(page, '推薦')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('heading', { name: '活動直播' })).toBeInViewport();
});

test('a created NFT shows the details that it has, ready to copy', async ({ app, page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.open('kit', { section: 'Cards' });
  await press(page, 'NFT詳情');
  await expect(page.getByRole('dialog').getByText(/:$/)).toHaveText(['NFT ID:', 'Extrinsic  Hash:']);
  await page.getByRole('button', { name: '復制' }).click();
  await expect(page.getByText('復制成功')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^0x5e9a/);
});
