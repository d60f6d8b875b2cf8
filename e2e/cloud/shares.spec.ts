import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';

const copied = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

test.beforeEach(({ app }) => app.signIn());

test('a share can be renewed until it lasts over a year, copied and cancelled', async ({ app, page, sandbox }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const [share] = sandbox.world.users[0]!.shares;
  await app.open('Cloud');
  await page.getByRole('button', { name: '雲分享' }).click();
  await page.getByRole('button', { name: /27天后过期/ }).click();
  await page.getByRole('button', { name: '續期' }).click();
  await page.getByRole('radio', { name: '90天內有效' }).click();
  sandbox.answer('/UserHandler/UpdateMyNetworkDiskShare', { Code: 1999 });
  await page.getByText('確定').click();
  await expect(page.getByText('續期失敗，請稍後再試')).toBeVisible();
  sandbox.answer('/UserHandler/UpdateMyNetworkDiskShare', ({ usual }) => usual());
  await page.getByRole('button', { name: '續期' }).click();
  await page.getByText('確定').click();
  await expect(page.getByText('成功续期90天')).toBeVisible();
  // The list below the page shows the new date, too.
  await expect(page.getByText('117天后过期')).toHaveCount(2);
  await page.getByText('復制鏈接').click();
  await expect(page.getByText('復制成功')).toBeVisible();
  const address = `/netdisk/extract/${share!.ID}/${share!.ExpireTime} 提取码：${share!.SharePassword}`;
  expect(await copied(page)).toContain(address);
  await page.getByText('復制', { exact: true }).click();
  await expect.poll(() => copied(page)).toBe(share!.SharePassword);

  await page.getByRole('button', { name: '續期' }).click();
  await page.getByRole('radio', { name: '360天內有效' }).click();
  await page.getByText('確定').click();
  await expect(page.getByText('成功续期360天')).toBeVisible();
  await expect(page.getByText('1年112天后过期')).toHaveCount(2);
  await page.getByRole('button', { name: '續期' }).click();
  await expect(page.getByText('抱歉，不支持超過一年保存時間的文件續期')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);

  sandbox.answer('/UserHandler/DeleteMyNetworkDiskShare', { Code: 1999 });
  await page.getByRole('button', { name: '取消分享' }).click();
  await expect(page.getByText('取消分享失敗，請稍後再試')).toBeVisible();
  sandbox.answer('/UserHandler/DeleteMyNetworkDiskShare', ({ usual }) => usual());
  await page.getByRole('button', { name: '取消分享' }).click();
  await expect(page.getByText('1年112天后过期')).toHaveCount(0);
  await expect.poll(() => app.routeName()).toBe('cloudShare');
});

test('selected shares can be copied and cancelled', async ({ app, page, sandbox }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const [, expired] = sandbox.world.users[0]!.shares;
  await app.open('cloudShare');
  await page.getByText('編輯').click();
  await page.getByRole('checkbox').last().click();
  await expect(page.getByText('已选中1条记录')).toBeVisible();
  await page.getByRole('button', { name: '復制鏈接' }).click();
  await expect.poll(() => copied(page)).toContain(`/netdisk/extract/${expired!.ID}/`);
  sandbox.answer('/UserHandler/DeleteMyNetworkDiskShare', { Code: 1999 });
  await page.getByRole('button', { name: '取消分享' }).click();
  await expect(page.getByText('取消分享失敗，請稍後再試')).toBeVisible();
  sandbox.answer('/UserHandler/DeleteMyNetworkDiskShare', ({ usual }) => usual());
  await page.getByText('編輯').click();
  await page.getByText('全選', { exact: true }).click();
  await page.getByRole('button', { name: '取消分享' }).click();
  await expect(page.getByText('空空如也').filter({ visible: true })).toBeVisible();
});

test('an expired share is renewed from today on', async ({ app, page, sandbox }) => {
  const [, expired] = sandbox.world.users[0]!.shares;
  await app.open('cloudShareDetail', { id: expired!.ID });
  await page.getByRole('button', { name: '續期' }).click();
  await page.getByRole('radio', { name: '90天內有效' }).click();
  await page.getByText('確定').click();
  // A moment later, only 89 whole days are left.
  await expect(page.getByText(/^(89|90)天后过期$/)).toBeVisible();
});
