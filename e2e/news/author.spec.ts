import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { CATEGORY_KIND, ITEM_TYPE } from '../helpers/news';
import { press } from '../helpers/touch';

const group = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

test('an account stays unfollowed when the next page loads, which skips nobody', async ({ app, page, sandbox }) => {
  const [user, ...others] = sandbox.world.users;
  user!.following = others.map(({ info }) => info.ID);
  // The last account of the first page, and the first two of the second.
  const [last, moved, next] = others.slice(9, 12).map(({ info }) => info.NickName);
  const secondPage = gate();
  await page.route('**/GetAttentions', async (route) => {
    if (route.request().postDataJSON().Offset === 2) await secondPage.opened;
    await route.continue();
  });
  await app.signIn();
  await app.open('MySubscription', { type: '1' });
  await group(page, '陳志遠').getByRole('button', { name: '已關註' }).tap();
  await expect(page.getByText('取消成功')).toBeVisible();
  expect(sandbox.requests('/UserHandler/CancelAttentionUser')[0]?.body).toEqual({ AttentionUserID: 10002, Kind: '1' });
  secondPage.open();
  await group(page, last!).scrollIntoViewIfNeeded();
  await expect(group(page, next!)).toBeAttached();
  // The press has moved this account to the first page, which was loaded earlier.
  await expect(group(page, moved!)).toBeAttached();

  sandbox.answer('/UserHandler/AttentionUser', { Code: 1202 });
  // By mouse, since a second touch so soon would be part of a double tap.
  await group(page, '陳志遠').getByRole('button', { name: '關註', exact: true }).click();
  await expect(page.getByText('賬號不存在')).toBeVisible();
  await expect(group(page, '陳志遠').getByText('已關註')).toBeHidden();
});

test("the card of a followed account leads to a chat; the user's own is not listed", async ({ app, page, sandbox }) => {
  const friend = { ID: 7, NickName: '阿樂', Portrait: '/a.png', ChatUserID: 'le', Fans: 15320, FansFlag: '2' };
  const AttentionsList = [{ ...friend, AttentionStatus: 2 }, sandbox.world.users[0]!.info];
  sandbox.answer('/UserHandler/GetAttentions', { Code: 1000, AttentionsList });
  await app.signIn();
  await app.open('MySubscription');
  await expect(group(page, '阿樂')).toContainText('1.53萬粉絲');
  await expect(group(page, '林曉彤')).toBeHidden();
  await press(page, '阿樂的主頁');
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: 7 } });
  await app.pressBack();
  await press(page, '更多');
  await press(page, '發私信');
  const params = { avatar: { uri: '/a.png' }, nickName: '阿樂', userId: 7, chatUserId: 'le' };
  await expect
    .poll(() => app.route())
    .toEqual({ name: 'messagePrivateLetter', params: { ...params, isGoBack: true, isInterrelation: true } });
});

test("a visitor sees an author's profile and works, and signs in to follow", async ({ app, page, sandbox }) => {
  const { items, users } = sandbox.world;
  const news = items.filter(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.news);
  const video = news.find(({ ItemType }) => ItemType === ITEM_TYPE.video)!;
  const article = news.find(({ ItemType }) => ItemType === ITEM_TYPE.article)!;
  const { ID, NickName, Detail } = users.at(-1)!.info;
  video.UserID = article.UserID = ID;
  await app.open('Ip', { id: String(ID), userName: '舊名字' });
  await expect(page.getByRole('heading', { name: NickName })).toBeVisible();
  await expect(page.getByText(`簡介：${Detail}`)).toBeVisible();
  await page.getByText(article.Title).click();
  await expect.poll(() => app.route()).toEqual({ name: 'ArticleDetail', params: { ID: article.ID } });
  await app.pressBack();
  await page.getByRole('tab', { name: '視頻' }).click();
  await expect(page.getByText(video.Title)).toBeVisible();
  await expect(page.getByText(article.Title)).toBeHidden();
  const Conditions = { UserIDs: [ID], ItemType: ITEM_TYPE.video };
  expect(sandbox.requests('/Item/ItemHandler/GetItems').at(-1)?.body).toMatchObject({ Offset: 1, Conditions });
  await page.getByText(video.Title).click();
  await expect.poll(() => app.route()).toEqual({ name: 'VideoDetail', params: { ID: video.ID } });
  await app.pressBack();
  await press(page, '+ 關註');
  await expect.poll(() => app.routeName()).toBe('Login');
});

test('a follow shows on the button and in the count', async ({ app, page, sandbox }) => {
  const { ID, Fans } = sandbox.world.users.at(-1)!.info;
  await app.signIn();
  await app.open('Ip', { id: ID });
  await expect(group(page, '訂閱')).toHaveText(`${Fans}訂閱`);
  await press(page, '+ 關註');
  await expect(group(page, '訂閱')).toHaveText(`${Fans + 1}訂閱`);
  await press(page, '已關註');
  await expect(group(page, '訂閱')).toHaveText(`${Fans}訂閱`);
});

test("the user's own profile shows what they have edited", async ({ app, page, sandbox }) => {
  const { info } = sandbox.world.users[0]!;
  await app.signIn();
  await app.open('Ip', { id: String(info.ID) });
  await press(page, '編輯資料');
  await expect.poll(() => app.routeName()).toBe('UserSetting');
  info.Detail = '剛剛改好';
  await app.pressBack();
  await expect(page.getByText('簡介：剛剛改好')).toBeVisible();
});
