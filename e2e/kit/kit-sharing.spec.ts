import { readFileSync } from 'node:fs';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';

test('a share sheet shows the rows asked for and answers when it has gone', async ({ app, page }) => {
  await app.open('kit', { section: 'Pickers' });
  const example = page.getByRole('region', { name: 'ModalShare.show' });
  const sheet = page.getByRole('dialog');

  await example.getByRole('button', { name: 'targets' }).click();
  await expect(sheet.getByRole('button')).toHaveText(['微信', '朋友圈', 'facebook', 'whatsapp']);
  await page.mouse.click(195, 50);
  await expect(example.getByRole('status')).toHaveText('cancelled');
  await expect(sheet).toBeHidden();

  await example.getByRole('button', { name: 'unknown and repeated types' }).click();
  await expect(sheet.getByRole('button')).toHaveText(['刷新', '復制鏈接']);
  await sheet.getByRole('button', { name: '復制鏈接' }).click();
  await expect(example.getByRole('status')).toHaveText('copylink');
  await expect(sheet).toBeHidden();
});

test('content is shared with its own page and counted, or reported', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('kit', { section: 'Sharing' });
  const example = page.getByRole('region', { name: 'shareAndReport' });
  const wechat = page.frameLocator('iframe[title="wechat/share"]');

  // Only the video has an `item`, so only its share is counted, and that as soon as its target is chosen.
  await example.getByRole('button', { name: 'a page' }).click();
  await page.getByRole('button', { name: '微信' }).click();
  await expect(wechat.getByText('/news/2001?dv=')).toBeVisible();
  await wechat.getByRole('button', { name: '發送' }).click();
  expect(sandbox.requests('/Item/ItemHandler/BhvStat')).toEqual([]);

  await example.getByRole('button', { name: 'a video' }).click();
  await page.getByRole('button', { name: '朋友圈' }).click();
  await expect(wechat.getByText('/video/2001?dv=')).toBeVisible();
  await wechat.getByRole('button', { name: '取消' }).click();
  const share = { ItemID: 2001, BhvType: 'share', ItemType: 'video' };
  expect(bodiesOf(sandbox, '/Item/ItemHandler/BhvStat')).toMatchObject([share]);

  await example.getByRole('button', { name: 'a video' }).click();
  await page.getByRole('button', { name: '內容舉報' }).click();
  await expect.poll(() => app.route()).toEqual({ name: 'reportContent', params: { ID: 2001 } });
});

test('a poster is downloaded where the browser cannot share files', async ({ app, page }) => {
  await app.signIn();
  await app.open('productDetailShare', { itemId: '501' });
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: '分享給好友' }).click();
  const picture = await download;
  expect(picture.suggestedFilename()).toBe('分享圖片.jpg');
  const content = readFileSync(await picture.path());
  expect(content.toString('hex', 0, 3), 'the first bytes of a JPEG').toBe('ffd8ff');
  expect(content.length).toBeGreaterThan(20_000);
});

test('the outside shop opens once the user has authorised it', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('kit', { section: 'Sharing' });
  const example = page.getByRole('region', { name: 'tbAuth' });
  const modal = page.getByRole('dialog', { name: '申請淘寶授權' });
  const authorise = modal.getByRole('button', { name: '確認淘寶授權' });
  const shop = page.frameLocator('iframe[title="shop"]');

  await example.getByRole('button', { name: 'a shop' }).click();
  sandbox.answer('GET /c/auth/top/url', { message: '暫停授權' }, { status: 503 });
  await authorise.click();
  await expect(page.getByText('暫停授權')).toBeVisible();
  await expect(authorise).toBeEnabled();

  // A late response must not open a page after the user has closed the dialog.
  const late = gate();
  sandbox.answer('GET /c/auth/top/url', () => late.opened.then(() => ({ url: 'https://late.example' })));
  await authorise.click();
  await page.mouse.click(195, 50);
  await expect(modal).toBeHidden();
  late.open();
  await app.letTimePass();
  await expect(page.locator('iframe[title="shop"]')).toHaveCount(0);

  sandbox.answer('GET /c/auth/top/url', ({ usual }) => usual());
  await example.getByRole('button', { name: 'an item' }).click();
  await authorise.click();
  await shop.getByRole('button', { name: '同意授權' }).click();
  await expect(modal).toBeHidden();

  await example.getByRole('button', { name: 'an item' }).click();
  await expect(shop.getByText('6301')).toBeVisible();
  await shop.getByRole('button', { name: '返回 Kestro' }).click();

  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await example.getByRole('button', { name: 'its pass-phrase' }).click();
  await expect(page.getByText('復制成功')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    '【有田燒茶壺】点击链接，再选择浏览器打开；或复制这条信息，👉打开手机淘宝👈 ￥6301￥',
  );
});
