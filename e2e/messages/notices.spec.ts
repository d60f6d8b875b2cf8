import { expect, test } from '../helpers/app';
import { gate, holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { buttonBehind, swipeRow } from '../helpers/touch';

test.beforeEach(({ app }) => app.signIn());

test('notices that have been seen lose their badge, and lead to the work', async ({ app, page, sandbox }) => {
  const [, , aboutVideo, aboutArticle] = sandbox.world.users[0]!.notices;
  Object.assign(aboutArticle!, { SourceID: 1001, Name: '渡輪新航線' });
  const unread = () => page.evaluate(() => workbench.state().messageReducer.messageItems[2]?.UnreadCount);
  await expect.poll(unread).toBe(1);
  const late = gate();
  sandbox.answer('/UserHandler/GetUserMessageStat', async ({ usual }) => {
    const counts = structuredClone(await usual());
    await late.opened;
    return counts;
  });
  const counted = () => sandbox.requests('/UserHandler/GetUserMessageStat').length;
  const before = counted();
  await app.open('notification');
  await expect.poll(counted).toBeGreaterThan(before);
  await app.open('messageLikes');
  await expect(page.getByText('贊了你的作品').first()).toBeVisible();
  await expect.poll(() => bodiesOf(sandbox, '/UserHandler/ReadUserMessage')).toEqual([{ Type: 2 }]);
  await expect.poll(unread).toBe(0);
  late.open();
  await expect.poll(app.awaited).toBeUndefined();
  expect(await unread()).toBe(0);
  await page.getByRole('button', { name: '渡輪新航線' }).click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'ArticleDetail', params: { ID: 1001 } });
  await app.pressBack();
  await page.getByRole('button', { name: aboutVideo!.Name }).first().click();
  await expect(page.locator('video').first()).toBeVisible();
});

test('a comment leads to who wrote it, and to its work unless that is gone', async ({ app, page, sandbox }) => {
  const [comment] = sandbox.world.users[0]!.notices;
  comment!.SourceID = 404;
  await app.open('notification');
  await page.getByRole('button', { name: /^評論/ }).click();
  await expect(page.getByText('求背景音樂！')).toBeVisible();
  await page.getByRole('button', { name: comment!.Name }).first().click();
  await expect(page.getByText('內容不存在')).toBeVisible();
  await page.getByRole('button', { name: comment!.RelationUser!.NickName, exact: true }).click();
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: comment!.RelationUserID } });
});

test('a work that is found after its notices were left opens nothing', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.open('messageLikes');
  const find = holdAnswers(sandbox, '/Item/ItemHandler/GetItemByID');
  await page.getByRole('button', { name: sandbox.world.users[0]!.notices[2]!.Name }).first().click();
  await expect.poll(() => sandbox.requests('/Item/ItemHandler/GetItemByID')).toHaveLength(1);
  await app.pressBack();
  await expect.poll(() => app.routeName()).not.toBe('messageLikes');
  find();
  await app.letTimePass();
  await expect(page.locator('video')).toHaveCount(0);
});

test('a notice is deleted by a swipe, and stays when the service refuses', async ({ app, page, sandbox }) => {
  let isRefusing = true;
  sandbox.answer('/UserHandler/DeleteUserMessage', ({ usual }) => (isRefusing ? { Code: 1999 } : usual()));
  await app.open('messageSystem');
  const notice = page.getByText('VIP 會員權益升級');
  const remove = async () => {
    await swipeRow(page, notice);
    await buttonBehind(page, '刪除').click();
  };
  await remove();
  await expect(page.getByText('刪除失敗，請稍後再試')).toBeVisible();
  isRefusing = false;
  await remove();
  await expect(notice).toHaveCount(0);
});

test('fans are found by name, and followed back', async ({ app, page, sandbox }) => {
  const [fan] = sandbox.world.users[0]!.notices.filter(({ Type }) => Type === 3);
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
