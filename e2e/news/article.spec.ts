import type { Page } from '@playwright/test';
import type { StoredItem } from '../../sandbox/content/items';
import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { CREATE_COMMENT, GET_COMMENTS, LIKE_COMMENT, rowOf, setComments } from '../helpers/comments';
import { gate, holdAnswers } from '../helpers/gate';
import { CATEGORY_KIND, ITEM_TYPE, RECOMMEND } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import { named, press } from '../helpers/touch';
import { expectMoving, expectStill, keepBars, playingTime, videos } from '../helpers/video';

const GET_ITEM = '/Item/ItemHandler/GetItemByID';
const GET_ITEMS = '/Item/ItemHandler/GetItems';
const LONG_TEXT = '<p>正文</p>'.repeat(60);

/** The news of other people. */
const newsOf = ({ world }: Sandbox, type: keyof typeof ITEM_TYPE) =>
  world.items.filter(
    ({ CategoryKind, ItemType, UserID }) =>
      CategoryKind === CATEGORY_KIND.news && ItemType === ITEM_TYPE[type] && UserID !== world.users[0]!.info.ID,
  );

/** An article that the sample user has neither liked nor saved; they follow nobody. */
function articleWith(sandbox: Sandbox, fields: Partial<StoredItem> = {}) {
  const article = Object.assign(newsOf(sandbox, 'article')[0]!, { Content: '<p>正文</p>', LikeNum: 5 }, fields);
  Object.assign(sandbox.world.users[0]!, { following: [], favourites: [], likes: new Set() });
  return { ...article, target: { TargetType: 6, TargetID: article.ID } };
}

const behaviourOf = (sandbox: Sandbox) =>
  (bodiesOf(sandbox, '/Item/ItemHandler/BhvStat') as { BhvType: string }[]).map(({ BhvType }) => BhvType);

/** A button below the text; the toolbar has some of the same names. */
const actionButton = (page: Page, name: string) =>
  page.getByRole('group', { name: '評價' }).getByRole('button', { name: named(name) });

test.describe('an article', () => {
  test('shows its text before its pictures and comments, also with broken HTML', async ({ app, page, sandbox }) => {
    const { ID } = articleWith(sandbox, {
      SourceURL: 'javascript:window.hasRun=1',
      Content: `<p>開頭<script>window.hasRun=1</script><img src="https://pictures.example/tall" onerror="window.hasRun=1">
        <img src="https://pictures.example/lost"><img src="https://pictures.example/never">
        <table><tr>${'<td>很長的一格'.repeat(9)}</table><p><b>未完`,
    });
    const picture = gate();
    const body = '<svg xmlns="http://www.w3.org/2000/svg" width="100" height="200"/>';
    const tall = { contentType: 'image/svg+xml', body };
    await page.route('**/tall', (route) => picture.opened.then(() => route.fulfill(tall)));
    await page.route('**/lost', (route) => route.abort());
    await page.route('**/never', () => {});
    holdAnswers(sandbox, GET_COMMENTS);

    await app.open('ArticleDetail', { ID: String(ID) });
    await expect(page.getByText('開頭')).toBeVisible();
    const pictures = page.getByRole('img', { name: '配圖' });
    await expect(pictures).toHaveCount(2);
    picture.open();
    const ratioOf = (index: number) => pictures.nth(index).evaluate((img) => img.clientHeight / img.clientWidth);
    await expect.poll(() => ratioOf(0)).toBeCloseTo(2, 1);
    await expect(page.getByRole('cell')).toHaveCount(9);
    await expect(page.getByText('查看原文')).toBeHidden();
    expect(await page.evaluate(() => 'hasRun' in window)).toBe(false);

    await page.route('**/lost', (route) => route.fulfill(tall));
    await app.setNetwork('none');
    await app.setNetwork('wifi');
    await expect(pictures).toHaveCount(3);
    await expect.poll(() => ratioOf(1)).toBeCloseTo(2, 1);
  });

  test('opens the articles and videos that its text links to', async ({ app, page, sandbox }) => {
    const [, other] = newsOf(sandbox, 'article');
    const [video] = newsOf(sandbox, 'video');
    const linkTo = (path: string, text: string) => `<a href="${sandbox.url}/${path}">${text}</a>`;
    const links = [linkTo(`articledetail?id=${other!.ID}`, '前文'), linkTo(`video/${video!.ID}?dv=1`, '影片')];
    const { ID } = articleWith(sandbox, { Content: `${LONG_TEXT}<p><b>另見${links.join('和')}` });
    await app.open('ArticleDetail', { ID });
    await page.getByRole('link', { name: '前文' }).click();
    await expect(page.getByRole('heading', { name: other!.Title })).toBeVisible();
    await app.pressBack();
    await expect(page.getByRole('link', { name: '前文' })).toBeInViewport();
    await page.getByRole('link', { name: '影片' }).click();
    await expect.poll(() => app.route()).toEqual({ name: 'VideoDetail', params: { ID: String(video!.ID) } });
  });

  test('from the block editor opens its pictures, or says that it cannot be read', async ({ app, page, sandbox }) => {
    const picture = { type: 'IMAGE', content: '碼頭', remoteUrl: `${sandbox.url}/cdn/kestro-logo/box.png` };
    const contentList = [
      { type: 'POLL' },
      { type: 'VIDEO', remotePreviewUrl: null },
      null,
      picture,
      { type: 'TEXT', content: '結尾' },
    ];
    const SourceURL = `${sandbox.url}/about`;
    const { ID } = articleWith(sandbox, { SourceURL, Content: JSON.stringify({ isSelfMedia: true, contentList }) });
    await app.open('ArticleDetail', { ID });
    await expect(page.getByText('結尾')).toBeVisible();
    const [opened] = await Promise.all([page.waitForEvent('popup'), page.getByText('查看原文').click()]);
    await expect(opened).toHaveURL(SourceURL);
    await opened.close();
    await press(page, '碼頭');
    await expect(page.getByRole('dialog').getByRole('img', { name: '圖片 1' })).toBeVisible();
    await press(page, '關閉');
    await expect(page.getByRole('dialog')).toBeHidden();
    await app.pressBack();

    articleWith(sandbox, { Content: '{"isSelfMedia":true,"contentList":' });
    await app.open('ArticleDetail', { ID });
    await expect(page.getByText('內容無法顯示')).toBeVisible();
  });

  test('that has been deleted says so once, even if a list still knows it', async ({ app, page, sandbox }) => {
    sandbox.answer(GET_ITEM, { Code: 1404, Msg: '內容不存在' });
    const dataItem = { ...sandbox.world.items[0]!, UserName: '林曉彤' };
    for (const route of ['ArticleDetail', 'VideoDetail', 'microNewsDetail'] as const) {
      await app.open(route, { ID: 1, dataItem });
      await expect(page.getByText('內容不存在')).toBeVisible();
      await expect(page.getByText(dataItem.Title)).toBeHidden();
      await app.pressBack();
    }
  });

  test('that fails can be asked for again; a related one takes its place', async ({ app, page, sandbox }) => {
    const { ID, Title } = articleWith(sandbox);
    const [, other] = newsOf(sandbox, 'article');
    sandbox.answer(GET_ITEM, undefined, { drop: true });
    // The service recommends the article itself, too.
    sandbox.answer(RECOMMEND, { Code: 1000, List: [{ ID, Title }, other] });
    await app.open('ArticleDetail', { ID: String(ID) });
    await expect(page.getByRole('button', { name: '重試' })).toBeVisible();
    sandbox.answer(GET_ITEM, ({ usual }) => usual());
    await press(page, '重試');

    const related = page.getByRole('region', { name: '相關推薦' }).getByRole('button');
    await expect(related).toHaveCount(1);
    await related.click();
    await expect(page.getByRole('heading', { name: other!.Title })).toBeVisible();
    const author = sandbox.world.users.find(({ info }) => info.ID === other!.UserID)!.info;
    await page.getByText(author.NickName).first().click();
    await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: author.ID } });
    await app.pressBack();
    await app.pressBack();
    await expect.poll(() => app.routeName()).toBe('HomeNews');
  });

  test('shows a like, a favourite and a follow in all its bars at once', async ({ app, page, sandbox }) => {
    const { ID } = articleWith(sandbox, { Content: LONG_TEXT });
    const bar = page.getByRole('toolbar');
    await page.clock.install();
    await app.open('ArticleDetail', { ID });
    await actionButton(page, '點贊').click();
    await expect.poll(() => app.routeName()).toBe('Login');
    await app.signIn();
    await expect.poll(() => sandbox.requests(GET_ITEM).length).toBe(2);
    await app.pressBack();
    await expect(actionButton(page, '點贊')).toBeInViewport();

    await actionButton(page, '點贊').click();
    await expect(actionButton(page, '取消點贊')).toHaveText('6');
    await expect.poll(() => behaviourOf(sandbox)).toEqual(['browse', 'like']);
    sandbox.answer('/Item/ItemHandler/LikeItem', { Code: 1001, Msg: '稍後再試' });
    // A quick second press would not take the like back.
    await app.letTimePass();
    await bar.getByRole('button', { name: '取消點贊' }).click();
    await expect(page.getByText('稍後再試')).toBeVisible();
    await expect(actionButton(page, '取消點贊')).toHaveText('6');

    await bar.getByRole('button', { name: '收藏' }).click();
    await expect(page.getByText('收藏成功')).toBeVisible();
    await expect(actionButton(page, '取消收藏')).toBeVisible();

    // The first button is in the title bar, which shows the author once their row has scrolled away.
    await page.getByRole('button', { name: '+ 關註' }).first().click();
    await expect(page.getByRole('button', { name: '已關註' })).toHaveCount(2);

    await press(page, '不喜歡');
    await press(page, '標題誇張');
    await expect(page.getByText('已反饋')).toBeVisible();
    await page.clock.fastForward(30_000);
    await expect.poll(() => behaviourOf(sandbox).sort()).toEqual(['browse', 'browsing', 'collect', 'like', 'unlike']);
  });
});

test('the next user sees no like or follow of the previous one in an article', async ({ app, page, sandbox }) => {
  const { ID, UserID, target } = articleWith(sandbox);
  const [comment] = setComments(sandbox, target, 1);
  const [user, next] = sandbox.world.users;
  user!.likes = new Set([`item:${ID}`, `comment:${comment!.ID}`]);
  user!.following = [UserID];
  next!.following = [];
  await app.signIn();
  await app.open('ArticleDetail', { ID });
  await expect(page.getByRole('button', { name: '取消點贊' })).toHaveCount(3);
  await expect(page.getByRole('button', { name: '已關註' })).toBeVisible();
  holdAnswers(sandbox, GET_ITEM);
  holdAnswers(sandbox, GET_COMMENTS);
  await app.signIn(next);
  await expect(page.getByRole('button', { name: '取消點贊' })).toHaveCount(0);
  await expect(actionButton(page, '點贊')).toBeVisible();
  await expect(page.getByRole('button', { name: '+ 關註' })).toBeVisible();
});

test.describe('comments of a page', () => {
  test('load their next page after a failure, and a new one comes to the top', async ({ app, page, sandbox }) => {
    const { ID, target } = articleWith(sandbox, { Content: LONG_TEXT });
    setComments(sandbox, target, 14);
    sandbox.answer(GET_COMMENTS, ({ body, usual }) =>
      (body as { Offset: number }).Offset > 1 ? { Code: 1001 } : usual(),
    );
    await page.clock.install();
    await app.signIn();
    await app.open('ArticleDetail', { ID });
    await expect(page.getByRole('button', { name: '查看評論' })).toHaveText('14');
    await press(page, '查看評論');
    await expect(page.getByText('全部評論')).toBeInViewport();
    await expect(page.getByText('點擊重試')).toBeAttached();
    sandbox.answer(GET_COMMENTS, ({ usual }) => usual());
    await page.getByText('點擊重試').click();
    await expect(page.getByText('第14樓')).toBeAttached();
    await press(page, '查看評論');
    await expect(page.getByText('正文').first()).toBeInViewport();

    await press(page, '寫評論...');
    await page.getByRole('textbox').fill('  ');
    await press(page, '發佈');
    await expect(page.getByText('評論不能為空')).toBeVisible();
    await page.getByRole('textbox').fill('新樓');
    sandbox.answer(CREATE_COMMENT, undefined, { drop: true });
    await press(page, '發佈');
    await expect(page.getByText('暫時無法確認是否成功')).toBeVisible();
    // The app sends the comment again only once the lost request can no longer succeed.
    await page.clock.fastForward(30_000);
    sandbox.answer(CREATE_COMMENT, ({ usual }) => usual());
    await press(page, '發佈');
    await expect(rowOf(page, '新樓')).toBeInViewport();
    await expect(page.getByRole('button', { name: '查看評論' })).toHaveText('15');
    expect(bodiesOf(sandbox, CREATE_COMMENT).at(-1)).toEqual({
      Comment: { ...target, CommentID: 0, Content: '新樓', Location: '' },
    });
  });

  test('are in view once the first one is published, even if a reload fails', async ({ app, page, sandbox }) => {
    const { ID, target } = articleWith(sandbox, { Content: LONG_TEXT });
    setComments(sandbox, target, 0);
    await app.signIn();
    await app.open('ArticleDetail', { ID });
    await expect(page.getByText('還沒有評論，快來搶沙發')).toBeAttached();
    // The app repeats a reload that gets no answer, but not one that is refused.
    await page.route(`**${GET_COMMENTS}`, (route) => route.abort(), { times: 1 });
    await press(page, '寫評論...');
    await page.getByRole('textbox').fill('第一個');
    await press(page, '發佈');
    await expect(page.getByText('第一個', { exact: true })).toBeInViewport({ ratio: 1 });

    sandbox.answer(GET_COMMENTS, { Code: 1001, Msg: '服務繁忙' });
    await press(page, '寫評論...');
    await page.getByRole('textbox').fill('第二個');
    await press(page, '發佈');
    await expect(page.getByText('評論已發佈，列表加載失敗，請稍後再試')).toBeVisible();
  });

  test('that come late leave the page where the mouse wheel has moved it', async ({ app, page, sandbox }) => {
    const { ID, Title, target } = articleWith(sandbox, { Content: LONG_TEXT });
    setComments(sandbox, target, 14);
    const release = holdAnswers(sandbox, GET_COMMENTS);
    await page.clock.install();
    await app.open('ArticleDetail', { ID });
    const title = page.getByRole('heading', { name: Title });
    await press(page, '查看評論');
    await expect(title).not.toBeInViewport();
    await page.mouse.move(150, 300);
    await expect(async () => {
      await page.mouse.wheel(0, -9000);
      await expect(title).toBeInViewport({ timeout: 500 });
    }).toPass();
    release();
    await app.letTimePass();
    await expect(title).toBeInViewport();
    await press(page, '查看評論');
    await expect(title).not.toBeInViewport();
  });

  test('come to the top, even if the page above them grows during the scroll', async ({ app, page, sandbox }) => {
    const { ID, target } = articleWith(sandbox, { Content: LONG_TEXT });
    setComments(sandbox, target, 14);
    const release = holdAnswers(sandbox, RECOMMEND);
    const heading = page.getByText('全部評論');
    const distanceFromTop = () =>
      heading.evaluate((element) => {
        let list = element.parentElement!;
        while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!;
        return Math.abs(Math.round(element.getBoundingClientRect().top - list.getBoundingClientRect().top));
      });
    await app.open('ArticleDetail', { ID });
    const before = await distanceFromTop();
    await press(page, '查看評論');
    await expect.poll(distanceFromTop, { intervals: [10] }).toBeLessThan(before);
    release();
    await expect(page.getByText('相關推薦')).toBeAttached();
    // The clock runs in real time, as the page waits for the browser's own scroll correction.
    await expect.poll(distanceFromTop).toBe(0);
  });

  test('show the like and the reply that were given in the list of their replies', async ({ app, page, sandbox }) => {
    const { ID, target } = articleWith(sandbox);
    setComments(sandbox, target, 1);
    await app.signIn();
    await app.open('ArticleDetail', { ID });
    await rowOf(page, '第1樓').getByRole('button', { name: '回復' }).click();
    await expect(page.getByText('還沒有評論，快來搶沙發')).toBeVisible();
    await rowOf(page, '樓主').getByRole('button', { name: '點贊' }).click();
    await press(page, '我來說兩句');
    await page.getByRole('textbox').fill('答樓');
    await press(page, '發佈');
    await expect(page.getByText('回復 1')).toBeVisible();
    await expect(rowOf(page, '答樓')).toBeVisible();

    await press(page, '返回');
    await expect(rowOf(page, '第1樓')).toContainText('1 回復');
    await expect(rowOf(page, '第1樓').getByRole('button', { name: '取消點贊' })).toHaveText('4');
  });

  test('keep an unsent text for its writer when the login ends', async ({ app, page, sandbox }) => {
    sandbox.answer(CREATE_COMMENT, { Code: 20202 });
    await app.signIn();
    await app.open('VideoDetail', { ID: newsOf(sandbox, 'video')[0]!.ID });
    const showTab = (name: string) => page.getByRole('tab', { name }).click();
    await showTab('評論');
    await press(page, '寫評論...');
    await page.getByRole('textbox').fill('新樓');
    await showTab('簡介');
    await expect(page.getByRole('textbox')).toBeHidden();
    await showTab('評論');
    await press(page, '發佈');
    await expect.poll(() => app.routeName()).toBe('Login');
    await app.pressBack();
    await expect(page.getByRole('textbox')).toHaveValue('新樓');
    await app.signIn();
    await expect(page.getByRole('textbox')).toHaveValue('新樓');

    const release = holdAnswers(sandbox, '/UserHandler/GetUserInfo');
    await app.signIn(sandbox.world.users[1]);
    await expect(page.getByRole('textbox')).toBeHidden();
    release();
    await press(page, '寫評論...');
    await expect(page.getByRole('textbox')).toHaveValue('');
  });

  test('lose a like that the service refuses, but not one whose answer is lost', async ({ app, page, sandbox }) => {
    const { ID, target } = articleWith(sandbox);
    setComments(sandbox, target, 1);
    const refusal = gate();
    sandbox.answer(LIKE_COMMENT, () => refusal.opened.then(() => ({ Code: 1001 })));
    await page.clock.install();
    await app.signIn();
    await app.open('ArticleDetail', { ID });
    // Also matches '取消點贊', the button's name after a like.
    const like = rowOf(page, '第1樓').getByRole('button', { name: '點贊' });
    await like.click();
    await expect(like).toHaveText('4');
    await expect.poll(() => sandbox.requests(LIKE_COMMENT).length).toBe(1);
    refusal.open();
    await expect(like).toHaveText('3');

    sandbox.answer(LIKE_COMMENT, undefined, { drop: true });
    await like.click();
    await expect.poll(() => sandbox.requests(LIKE_COMMENT).length).toBeGreaterThan(1);
    await app.letTimePass();
    await expect(like).toHaveText('4');
  });
});

test('a video that has no address says so, but not before its record has come', async ({ app, page, sandbox }) => {
  const { ID, Title } = newsOf(sandbox, 'video')[0]!;
  const record = gate();
  const Item = { ID, Title, ItemType: ITEM_TYPE.video };
  sandbox.answer(GET_ITEM, () => record.opened.then(() => ({ Code: 1000, Item })));
  const notice = page.getByText('暫無播放資源');
  await app.open('VideoDetail', { ID });
  await expect.poll(() => sandbox.requests(GET_ITEM).length).toBe(1);
  await expect(notice).toBeHidden();
  record.open();
  await expect(notice).toBeVisible();
});

test('a video pauses behind other screens, and goes on in full screen and on a TV', async ({ app, page, sandbox }) => {
  const [first, second] = newsOf(sandbox, 'video');
  await keepBars(page);
  await app.open('VideoDetail', { ID: first!.ID, progress: 20 });
  await expect.poll(() => playingTime(page)).toBeGreaterThanOrEqual(20);
  await expectMoving(page);

  await app.open('Login');
  await expectStill(page);
  await app.pressBack();
  await expectMoving(page);

  // Only the screen in front has a player.
  const addresses = async () => (await videos(page)).map(({ address }) => address);
  await app.open('VideoDetail', { ID: second!.ID });
  await expect.poll(addresses).toEqual([expect.stringContaining(`v=${second!.ID}`)]);
  await app.pressBack();
  await expect.poll(addresses).toEqual([expect.stringContaining(`v=${first!.ID}`)]);
  await expect.poll(() => playingTime(page)).toBeGreaterThanOrEqual(20);
  await expectMoving(page);

  await press(page, '全屏');
  await expect.poll(async () => (await page.locator('video').boundingBox())?.height).toBe(page.viewportSize()!.height);
  await press(page, '投屏');
  await expect(page.getByText('投屏電視設備')).toBeVisible();
  const { res } = (await app.route())?.params as { res: { playSource: string; current: number } };
  expect(res).toEqual({ playSource: expect.stringContaining(`v=${first!.ID}`), current: expect.any(Number) });
  expect(res.current).toBeGreaterThanOrEqual(20);
  await app.pressBack();
  await expectMoving(page);
});

test('a recommended video gets neither draft nor late comments of the one before', async ({ app, page, sandbox }) => {
  const [first, next] = newsOf(sandbox, 'video');
  setComments(sandbox, { TargetType: 6, TargetID: first!.ID }, 3);
  setComments(sandbox, { TargetType: 6, TargetID: next!.ID }, 1);
  sandbox.answer(GET_ITEMS, { Code: 1000, List: [first, next] });
  const releaseComments = holdAnswers(sandbox, GET_COMMENTS);
  await app.open('VideoDetail', { ID: first!.ID, progress: 20 });
  await expect.poll(() => playingTime(page)).toBeGreaterThanOrEqual(20);
  await page.getByRole('tab', { name: '評論' }).click();
  await press(page, '寫評論...');
  await page.getByRole('textbox').fill('只給這個視頻');
  await page.getByRole('tab', { name: '簡介' }).click();
  sandbox.answer(GET_COMMENTS, ({ usual }) => usual());
  await page.getByRole('region', { name: '更多推薦' }).getByRole('button', { name: next!.Title }).click();
  await expect(page.getByRole('heading', { name: next!.Title })).toBeVisible();
  // The new video starts from its beginning.
  await expect.poll(() => playingTime(page)).toBeLessThan(15);
  await expectMoving(page);
  releaseComments();
  await expect.poll(app.awaited).toBeUndefined();
  await page.getByRole('tab', { name: '評論' }).click();
  await expect(page.getByRole('article')).toHaveCount(1);
  await expect(page.getByRole('textbox')).toHaveCount(0);
});

test('articles, videos, headlines and hot items are shared by their own address', async ({ app, page, sandbox }) => {
  const { ID: article } = newsOf(sandbox, 'article')[0]!;
  const { ID: video } = newsOf(sandbox, 'video')[0]!;
  const { ID: headline } = sandbox.world.items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.headline)!;
  const wechat = page.frameLocator('iframe[title="wechat/share"]');
  await app.signIn();
  for (const [route, params, button, address] of [
    ['ArticleDetail', { ID: article }, '分享', `/news/${article}`],
    ['VideoDetail', { ID: video }, '分享', `/video/${video}`],
    ['microNewsDetail', { ID: headline }, '更多', `/microNews/${headline}`],
    ['hotDetailScreen', { ID: article, num: 1 }, '更多', `/news/${article}`],
  ] as const) {
    await app.open(route, params);
    await page.getByRole('button', { name: button, exact: true }).first().click();
    await press(page, '朋友圈');
    await expect(wechat.getByText(`${sandbox.url}${address}?dv=`)).toBeVisible();
    await wechat.getByRole('button', { name: '取消' }).click();
    await app.pressBack();
  }
});

test('likes and favourites show on all pages of their item, and on no other item', async ({ app, page, sandbox }) => {
  const COLLECT = '/Item/ItemHandler/CollectItem';
  const { ID } = articleWith(sandbox);
  const [first, second] = newsOf(sandbox, 'video');
  await app.signIn();
  await app.open('hotDetailScreen', { ID, num: 1 });
  await page.getByRole('region', { name: '事件詳情' }).getByRole('button').click();
  await actionButton(page, '點贊').click();
  await actionButton(page, '收藏').click();
  await expect(page.getByText('收藏成功')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByRole('toolbar').getByRole('button', { name: /^取消/ })).toHaveCount(2);

  sandbox.answer(GET_ITEMS, { Code: 1000, List: [first, second] });
  await app.open('VideoDetail', { ID: first!.ID });
  const finishCollecting = holdAnswers(sandbox, COLLECT);
  await actionButton(page, '收藏').click();
  await expect.poll(() => sandbox.requests(COLLECT).length).toBe(2);
  const showSecond = holdAnswers(sandbox, GET_ITEM);
  await page.getByRole('region', { name: '更多推薦' }).getByRole('button').click();
  await expect(page.getByRole('heading', { name: second!.Title })).toBeVisible();
  // The first video's favourite is confirmed while the second video is still loading.
  finishCollecting();
  await expect.poll(() => behaviourOf(sandbox).filter((type) => type === 'collect')).toHaveLength(2);
  showSecond();
  await expect.poll(app.awaited).toBeUndefined();
  await expect(actionButton(page, '收藏')).toBeVisible();
});

test('a hot item shows its rank and related content, and leads to its own page', async ({ app, page, sandbox }) => {
  const { ID, Title } = articleWith(sandbox, { Keywrods: '渡輪' });
  const related = newsOf(sandbox, 'article')[1];
  sandbox.answer(GET_ITEMS, ({ body }) => {
    const { Offset } = body as { Offset: number };
    return { Code: 1000, List: [{ ...related, ID: 9000 + Offset, Title: `相關${Offset}` }] };
  });
  await app.open('hotDetailScreen', { ID, num: 4 });
  await expect(page.getByText('热榜第4名')).toBeVisible();
  for (const number of [2, 3]) {
    await press(page, '展開更多');
    await expect(page.getByText(`相關${number}`)).toBeVisible();
  }
  // The third page is the last, though the service has more.
  await expect(page.getByText('展開更多')).toBeHidden();
  await expect(page.getByRole('heading', { name: Title })).toHaveCount(2);
  expect(bodiesOf(sandbox, GET_ITEMS).at(-1)).toEqual({
    Offset: 3,
    Limit: 10,
    Conditions: { SortType: 1, Status: 2, CategoryType: 1, Keywrods: '渡輪', NotIDs: [ID] },
  });

  await page.getByText('相關3').click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'ArticleDetail', params: { ID: 9003 } });
  await app.pressBack();

  const event = page.getByRole('region', { name: '事件詳情' }).getByRole('button');
  await event.click();
  await expect(page.getByText('正文')).toBeVisible();

  const headline = sandbox.world.items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.headline)!;
  await app.open('hotDetailScreen', { ID: headline.ID, num: 5 });
  await event.click();
  await expect.poll(() => app.routeName()).toBe('microNewsDetail');
});
