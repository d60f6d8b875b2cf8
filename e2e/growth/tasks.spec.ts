import type { Page } from '@playwright/test';
import { showCode } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { CATEGORY_KIND } from '../helpers/news';
import { currentPage, expectPlaying, pressOnPage, swipeUp } from '../helpers/shortVideo';
import { press } from '../helpers/touch';

const rowOf = (page: Page, text: string) => page.getByRole('listitem').filter({ hasText: text });

test('two follows in the short videos complete a task and earn computing power', async ({ app, page, sandbox }) => {
  const { items, users } = sandbox.world;
  const [user] = users;
  // The recommendations begin with the second newest video, as the newest one comes last.
  const [, first, second] = items.filter(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.microVideo);
  first!.UserID = users.at(-1)!.info.ID;
  second!.UserID = users.at(-2)!.info.ID;
  const before = user!.wallet.totals.TotalHashRate;
  const task = rowOf(page, '关注2个用户');

  await app.signIn();
  await app.open('task');
  await expect(page.getByText('2级合伙人')).toBeVisible();
  await expect(task).toContainText('(0/2)');
  await task.getByRole('button', { name: '去完成' }).click();

  await expectPlaying(page, first!.ID);
  await pressOnPage(page, '關註');
  await swipeUp(page);
  await expectPlaying(page, second!.ID);
  await pressOnPage(page, '關註');
  await press(page, '查看任務');

  await expect(task).toContainText('(2/2)');
  await expect(task.getByRole('button')).toHaveCount(0);
  await expect(task).toContainText('已完成');
  expect(user!.wallet.totals.TotalHashRate).toBe(before + 200);
});

test('a task shows its reward once that is known, and leads to where it is done', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.tasks.first = {};
  const release = holdAnswers(sandbox, '/Util/UtilHandler/GetSysConfig');
  // Restores the channels of the news tab, because one task leads to its live channel.
  sandbox.answer('/UserHandler/GetItemsCategory', ({ usual }) => usual());
  await app.start();
  await app.signIn();
  await app.open('task');
  await expect(page.getByText('首次评论视频(0/1)')).toBeVisible();
  await expect(page.getByText('算力')).toHaveCount(0);
  release();
  await expect(rowOf(page, '首次评论视频')).toContainText('5算力');
  await expect(rowOf(page, '首次打赏直播')).toContainText('8算力');

  const begin = (task: string) => rowOf(page, task).getByRole('button', { name: '去完成' }).click();
  for (const [task, place] of [
    ['成为合伙人', page.getByText('剩余金幣 674')],
    ['观看直播5分钟', currentPage(page).getByText('正在直播')],
    ['首次点赞视频', currentPage(page).getByRole('button', { name: '點贊' })],
    ['评论2次视频', page.getByRole('dialog', { name: '評論' })],
    ['首次上传视频', page.getByRole('dialog', { name: '發布' })],
    ['首次打赏直播', page.getByRole('tab', { name: '電商', selected: true })],
  ] as const) {
    await begin(task);
    await expect(place, task).toBeVisible();
    await app.open('task');
  }

  await begin('首次充值');
  await page.getByRole('radio', { name: '68元' }).click();
  await page.getByRole('radio', { name: '余額支付' }).click();
  await press(page, '立即支付');
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(rowOf(page, '首次充值')).toContainText('(1/1)');
});

test('reservations and tasks ask users without an inviter to scan an invite code', async ({ app, page, sandbox }) => {
  const [user, inviter] = sandbox.world.users;
  user!.info.RecommendInviteCode = '';
  await app.signIn();
  await app.open('purchaseNode');
  await page.getByRole('button', { name: '立即預約' }).first().click();
  await expect(page.getByText('請先去個人設置綁定邀請碼')).toBeVisible();
  await press(page, '確定');
  await expect.poll(() => app.routeName()).toBe('scanQR');
  await app.pressBack();

  await app.open('task');
  await press(page, '綁定邀請碼');
  // The page offers the next level before the user's record is loaded again.
  holdAnswers(sandbox, '/UserHandler/GetUserInfo');
  await showCode(app, page, `https://kestro.example/?invitecode=${inviter!.info.InviteCode}`);
  await expect(page.getByText('綁定推薦碼成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '去升級' })).toBeVisible();
});
