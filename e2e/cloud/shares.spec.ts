import { expect, test } from '../helpers/app';

test.beforeEach(({ app }) => app.signIn());

test('a share can be renewed until it lasts over a year, copied and cancelled', async ({ app, page, sandbox }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const [share, expired] = sandbox.world.users[0]!.shares;
  await app.open('Cloud');
  await page.getByRole('button', { name: '雲分享' }).click();
  await page.getByRole('button', { name: /27天后过期/ }).click();
  await page.getByText('續期').click();
  await page.getByRole('radio', { name: '90天內有效' }).click();
  sandbox.answer('/UserHandler/UpdateMyNetworkDiskShare', { Code: 1999 });
  await page.getByText('確定').click();
  await expect(page.getByText('續期失敗，請稍後再試')).toBeVisible();
  sandbox.answer('/UserHandler/UpdateMyNetworkDiskShare', ({ usual }) => usual());
  await page.getByText('續期', { exact: true }).click();
  await page.getByText('確定').click();
  await expect(page.getByText('成功续期90天')).toBeVisible();
  await expect(page.getByText('117天后过期')).toHaveCount(2);
  await page.getByText('復制鏈接').click();
  await expect(page.getByText('復制成功')).toBeVisible();
  const address = `/netdisk/extract/${share!.ID}/${share!.ExpireTime} 提取码：${share!.SharePassword}`;
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  expect(await copied()).toContain(address);
  await page.getByText('復制', { exact: true }).click();
  await expect.poll(copied).toBe(share!.SharePassword);

  await page.getByText('續期').click();
  await page.getByRole('radio', { name: '360天內有效' }).click();
  await page.getByText('確定').click();
  await expect(page.getByText('成功续期360天')).toBeVisible();
  await expect(page.getByText('1年112天后过期')).toHaveCount(2);
  await page.getByText('續期').click();
  await expect(page.getByText('抱歉，不支持超過一年保存時間的文件續期')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);

  sandbox.answer('/UserHandler/DeleteMyNetworkDiskShare', { Code: 0 });
  await page.getByRole('button', { name: '取消分享' }).click();
  await expect(page.getByText('取消分享失敗，請稍後再試')).toBeVisible();
  sandbox.answer('/UserHandler/DeleteMyNetworkDiskShare', ({ usual }) => usual());
  await page.getByRole('button', { name: '取消分享' }).click();
  await expect(page.getByText('1年112天后过期')).toHaveCount(0);
  await expect.poll(() => app.routeName()).toBe('cloudShare');
  await page.getByText('編輯').click();
  await page.getByText('全選', { exact: true }).click();
  await expect(page.getByText('已选中1条记录')).toBeVisible();
  await page.getByRole('button', { name: '復制鏈接' }).click();
  await expect.poll(copied).toContain(`/netdisk/extract/${expired!.ID}/`);
  sandbox.answer('/UserHandler/DeleteMyNetworkDiskShare', { Code: 0 });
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
  await page.getByText('續期').click();
  await page.getByRole('radio', { name: '90天內有效' }).click();
  await page.getByText('確定').click();
  await expect(page.getByText(/^(89|90)天后过期$/)).toBeVisible();
});

test('files of one type can be renamed and deleted while the drive still loads', async ({ app, page, sandbox }) => {
  await app.open('Cloud');
  await page.getByRole('button', { name: '圖片' }).click();
  await expect(page.getByRole('button', { name: /盲盒/ })).toBeVisible();
  await app.pressBack();
  await page.getByRole('button', { name: '視頻' }).click();
  await expect(page.getByRole('button', { name: /離島日出/ })).toBeVisible();
  sandbox.answer('/UserHandler/GetNetworkDiskFile', ({ body, usual }) =>
    (body as { FileType?: string }).FileType ? usual() : new Promise(() => {}),
  );
  await page.getByText('編輯').click();
  await page.getByRole('checkbox', { name: /離島日出/ }).click();
  await page.getByRole('button', { name: '重命名' }).click();
  await page.getByRole('textbox').fill(' ');
  await page.getByText('確定').click();
  await expect(page.getByText('請輸入文件名')).toBeVisible();
  await page.getByRole('textbox').fill('清晨');
  await page.getByText('確定').click();
  await expect(page.getByText('重命名成功')).toBeVisible();
  await expect(page.getByRole('button', { name: /清晨/ }).locator('img')).toBeVisible();
  await page.getByText('編輯').click();
  await page.getByRole('checkbox', { name: /清晨/ }).click();
  await page.getByRole('button', { name: '刪除' }).click();
  await page.getByText('刪除', { exact: true }).last().click();
  await page.getByRole('button', { name: '確認' }).click();
  await expect(page.getByText('空空如也').filter({ visible: true })).toBeVisible();
});
