import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { gate, holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { buttonBehind, swipeRow } from '../helpers/touch';

/** Values of a notice's `Type`. */
const TYPE = { comment: 1, like: 2, fan: 3 } as const;

const noticesOf = ({ world }: Sandbox, type: number) => world.users[0]!.notices.filter(({ Type }) => Type === type);

test.beforeEach(({ app }) => app.signIn());

test('seen likes lose their badge, and an older count does not bring it back', async ({ app, page, sandbox }) => {
  const unread = () =>
    page.evaluate((type) => workbench.state().messageReducer.messageItems[type]?.UnreadCount, TYPE.like);
  await page.clock.install();
  await expect.poll(unread).toBe(1);
  const counted = gate();
  const late = gate();
  sandbox.answer('/UserHandler/GetUserMessageStat', async ({ usual }) => {
    const counts = await usual();
    counted.open();
    await late.opened;
    return counts;
  });
  await app.open('notification');
  await counted.opened;
  await app.open('messageLikes');
  await expect.poll(() => bodiesOf(sandbox, '/UserHandler/ReadUserMessage')).toEqual([{ Type: TYPE.like }]);
  await expect.poll(unread).toBe(0);
  late.open();
  await app.letTimePass();
  expect(await unread()).toBe(0);
});

test('likes lead to the article or video', async ({ app, page, sandbox }) => {
  const [aboutVideo, aboutArticle] = noticesOf(sandbox, TYPE.like);
  const article = { SourceID: 1001, Name: '渡輪新航線' };
  Object.assign(aboutArticle!, article);
  await app.open('messageLikes');
  await expect(page.getByText('贊了你的作品')).toHaveCount(3);
  await page.getByRole('button', { name: article.Name }).click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'ArticleDetail', params: { ID: article.SourceID } });
  await app.pressBack();
  await page.getByRole('button', { name: aboutVideo!.Name }).first().click();
  await expect(page.locator('video').first()).toBeVisible();
});

test('a comment leads to its author; if its work is gone, a message says so', async ({ app, page, sandbox }) => {
  const [comment] = noticesOf(sandbox, TYPE.comment);
  comment!.SourceID = 404;
  await app.open('notification');
  await page.getByRole('button', { name: /^評論/ }).click();
  await expect(page.getByText('求背景音樂！')).toBeVisible();
  await page.getByRole('button', { name: comment!.Name }).first().click();
  await expect(page.getByText('內容不存在')).toBeVisible();
  await page.getByRole('button', { name: comment!.RelationUser!.NickName, exact: true }).click();
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: comment!.RelationUserID } });
});

test('a work that loads after the user has left the notices is not opened', async ({ app, page, sandbox }) => {
  const [like] = noticesOf(sandbox, TYPE.like);
  await page.clock.install();
  await app.open('messageLikes');
  const sendWork = holdAnswers(sandbox, '/Item/ItemHandler/GetItemByID');
  await page.getByRole('button', { name: like!.Name }).first().click();
  await expect.poll(() => sandbox.requests('/Item/ItemHandler/GetItemByID')).toHaveLength(1);
  await app.pressBack();
  await expect.poll(() => app.routeName()).not.toBe('messageLikes');
  sendWork();
  await app.letTimePass();
  await expect(page.locator('video')).toHaveCount(0);
});

test('a notice is deleted by a swipe, and stays when the service refuses', async ({ app, page, sandbox }) => {
  await app.open('messageSystem');
  const notice = page.getByText('VIP 會員權益升級');
  const remove = async () => {
    await swipeRow(page, notice);
    await buttonBehind(page, '刪除').click();
  };
  sandbox.answer('/UserHandler/DeleteUserMessage', { Code: 1999 });
  await remove();
  await expect(page.getByText('刪除失敗，請稍後再試')).toBeVisible();
  sandbox.answer('/UserHandler/DeleteUserMessage', ({ usual }) => usual());
  await remove();
  await expect(notice).toHaveCount(0);
});

test('fans are found by name, and followed back', async ({ app, page, sandbox }) => {
  const [fan] = noticesOf(sandbox, TYPE.fan);
  await app.open('messageFans');
  await expect(page.getByText('關註了你')).toHaveCount(2);
  await page.getByPlaceholder('請輸入用戶名').fill(fan!.RelationUser!.NickName);
  await page.getByRole('button', { name: '搜索' }).click();
  await expect(page.getByText('關註了你')).toHaveCount(1);
  await page.getByRole('button', { name: '回關', exact: true }).click();
  await expect(page.getByRole('button', { name: '已回關' })).toBeVisible();
  await page.getByRole('button', { name: fan!.RelationUser!.NickName, exact: true }).click();
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: fan!.RelationUserID } });
  await app.pressBack();

  await page.getByPlaceholder('請輸入用戶名').fill('沒有這個人');
  await page.getByRole('button', { name: '搜索' }).click();
  await expect(page.getByText('空空如也')).toBeVisible();
  await expect(page.getByText('沒有更多了')).toBeVisible();
});
