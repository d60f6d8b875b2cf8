import type { StoredItem } from '../../sandbox/content/items';
import { filmFile } from '../../sandbox/film';
import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { rowOf, setComments } from '../helpers/comments';
import { CATEGORY_KIND, ITEM_TYPE } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import { press, pressTogether } from '../helpers/touch';
import { playingVideo } from '../helpers/video';

const GET_ITEM = '/Item/ItemHandler/GetItemByID';
const LIKE_ITEM = '/Item/ItemHandler/LikeItem';

/** A headline that the sample user has not liked, by an author without other works whom they do not follow. */
function headlineWith({ world }: Sandbox, fields: Partial<StoredItem> = {}) {
  const author = world.users[3]!.info;
  Object.assign(world.users[0]!, { following: [], likes: new Set() });
  const headline = world.items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.headline)!;
  world.items = world.items.filter((item) => item === headline || item.UserID !== author.ID);
  Object.assign(headline, { UserID: author.ID, Title: '山上風大', Content: '山上風大', LikeNum: 5 }, fields);
  return { headline, author, target: { TargetType: 6, TargetID: headline.ID } };
}

test("a headline's card and author's page show likes, comments and follows at once", async ({ app, page, sandbox }) => {
  const { headline, author, target } = headlineWith(sandbox);
  const fans = author.Fans;
  setComments(sandbox, target, 2);
  await app.signIn();
  await app.open('microNewsSelf', { ItemInfo: { ID: String(author.ID) } });
  await expect(page.getByRole('heading', { name: author.NickName })).toBeVisible();
  await expect(page.getByText(`粉絲 ${fans}`)).toBeVisible();
  await page.getByText('山上風大').click();

  await expect(page.getByText('評論 2')).toBeVisible();
  await page.getByRole('toolbar').getByRole('button', { name: '點贊' }).click();
  await press(page, '關註');
  await expect(page.getByText('關註成功')).toBeVisible();
  await press(page, '寫評論...');
  await page.getByRole('textbox').fill('下週也去');
  await press(page, '發佈');
  await expect(rowOf(page, '下週也去')).toBeVisible();
  await expect(page.getByText('評論 3')).toBeVisible();
  expect(bodiesOf(sandbox, LIKE_ITEM)).toEqual([{ ItemID: headline.ID, LikeType: 1 }]);

  await app.pressBack();
  await expect(page.getByRole('button', { name: '取消點贊' })).toHaveText('6');
  await expect(page.getByRole('button', { name: '評論' })).toHaveText('3');
  await expect(page.getByText(`粉絲 ${fans + 1}`)).toBeVisible();
  await press(page, '已關註');
  await expect(page.getByText(`粉絲 ${fans}`)).toBeVisible();
});

test("a headline's pictures, blocks or video open from its card and from its page", async ({ app, page, sandbox }) => {
  const { headline, author } = headlineWith(sandbox);
  const Resources = Array.from({ length: 11 }, (_, index) => `${sandbox.url}/pictures/peaks/${index + 1}.webp`);
  const [CoverURL] = Resources;
  const contentList = [{ type: 'TEXT', content: '開頭一段' }, { type: 'IMAGE' }, { type: 'TEXT', content: '結尾一段' }];
  sandbox.world.items.push(
    { ...headline, ID: 9001, Title: '分段寫的', Content: JSON.stringify({ isSelfMedia: true, contentList }) },
    { ...headline, ID: 9002, Title: '拍下來的', ItemType: ITEM_TYPE.video, Content: filmFile(sandbox.url), CoverURL },
  );
  headline.Resources = Resources;
  const viewer = page.getByRole('dialog', { name: '圖片' });
  await app.signIn();
  await app.open('SelfMedia', { ID: author.ID });
  await press(page, '圖片 3');
  await expect(viewer).toHaveText('3 / 9');
  await press(page, '關閉');
  await expect(viewer).toBeHidden();
  await press(page, '還有 2 張圖片');
  await press(page, '圖片 11');
  await expect(viewer).toHaveText('11 / 11');
  await press(page, '關閉');
  await expect(viewer).toBeHidden();
  await app.pressBack();

  await expect(page.getByText('結尾一段')).toHaveCount(0);
  await page.getByText('開頭一段').click();
  await expect(page.getByText('結尾一段')).toBeVisible();
  await press(page, `${author.NickName}的主頁`);
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: author.ID } });

  const playAndReturn = async () => {
    await page.getByRole('button', { name: '播放視頻' }).click();
    await expect.poll(async () => (await playingVideo(page))?.address).toBe(filmFile(sandbox.url));
    await app.pressBack();
  };
  await playAndReturn();
  await page.getByText('拍下來的').click();
  await expect.poll(() => app.routeName()).toBe('microNewsDetail');
  await playAndReturn();
});

test("a headline's comment button leads to the comments again after scrolling up", async ({ app, page, sandbox }) => {
  const { headline, target } = headlineWith(sandbox);
  setComments(sandbox, target, 14);
  await app.open('microNewsDetail', { ID: headline.ID });
  await expect(page.getByText('評論 14')).toBeVisible();
  const text = page.getByText('山上風大');
  await press(page, '查看評論');
  await expect(text).not.toBeInViewport();
  await page.mouse.move(150, 300);
  await expect(async () => {
    await page.mouse.wheel(0, -9000);
    await expect(text).toBeInViewport({ timeout: 500 });
  }).toPass();
  await press(page, '查看評論');
  await expect(text).not.toBeInViewport();
});

test('two quick presses like a headline once; only a refusal undoes a change', async ({ app, page, sandbox }) => {
  const { ID } = headlineWith(sandbox).headline;
  await app.signIn();
  await page.clock.install();
  await app.open('microNewsDetail', { ID: String(ID) });
  const bar = page.getByRole('toolbar');
  const like = bar.getByRole('button', { name: '點贊', exact: true });
  const unlike = bar.getByRole('button', { name: '取消點贊' });
  await pressTogether(like, like);
  await app.letTimePass();
  expect(bodiesOf(sandbox, LIKE_ITEM)).toEqual([{ ItemID: ID, LikeType: 1 }]);

  sandbox.answer(LIKE_ITEM, { Code: 1202, Msg: '稍後再試' });
  await unlike.click();
  await expect(page.getByText('稍後再試')).toBeVisible();
  await expect(unlike).toBeVisible();

  sandbox.answer(LIKE_ITEM, undefined, { drop: true });
  // A quick second press would not take the like back.
  await app.letTimePass();
  await unlike.click();
  await expect.poll(() => sandbox.requests(LIKE_ITEM).length).toBeGreaterThan(2);
  await app.letTimePass();
  await expect(like).toBeVisible();
});

test('a visitor reads a headline after a retry, and signs in to take part', async ({ app, page, sandbox }) => {
  const broken = '{"isSelfMedia":true,"contentList":';
  const { ID } = headlineWith(sandbox, { Content: broken }).headline;
  sandbox.answer(GET_ITEM, undefined, { drop: true });
  await app.open('microNewsDetail', { ID });
  await expect(page.getByRole('button', { name: '重試' })).toBeVisible();
  sandbox.answer(GET_ITEM, ({ usual }) => usual());
  await press(page, '重試');
  await expect(page.getByText(broken)).toBeVisible();
  for (const name of ['關註', '寫評論...', '點贊']) {
    await page.getByRole('button', { name, exact: true }).click();
    await expect.poll(() => app.routeName(), name).toBe('Login');
    await app.pressBack();
    await expect.poll(() => app.routeName()).toBe('microNewsDetail');
  }
});
