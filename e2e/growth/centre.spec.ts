import { expect, test } from '../helpers/app';
import { bodiesOf } from '../helpers/requests';
import { drag, press } from '../helpers/touch';

test('the second centre can be reserved, and the form asks for what is missing', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('purchaseNode');
  await expect(page.getByText('區級運營中心')).toBeInViewport();
  await drag(page, [320, 300], [60, 300]);
  await expect(page.getByText('城市運營中心')).toBeInViewport({ ratio: 1 });
  await press(page, '上一頁');
  await expect(page.getByText('區級運營中心')).toBeInViewport({ ratio: 1 });
  await press(page, '下一頁');
  await expect(page.getByText('城市運營中心')).toBeInViewport({ ratio: 1 });
  await page.getByRole('button', { name: '立即預約' }).last().click();

  await page.getByRole('textbox', { name: '預約人' }).fill('  ');
  await press(page, '確定');
  await expect(page.getByText('預約人不能為空')).toBeVisible();
  await page.getByRole('textbox', { name: '預約人' }).fill(' 林曉彤 ');
  await page.getByRole('textbox', { name: '手機號' }).fill('61234567');
  await page.getByRole('textbox', { name: '詳細地址' }).fill('銅鑼灣道 88 號');
  await press(page, '確定');
  await expect(page.getByText('所在地址不能為空')).toBeVisible();
  await press(page, '請選擇 省-市-區');
  await page.getByRole('radio', { name: '南區', exact: true }).click();
  await page.getByRole('button', { name: '確定' }).last().click();
  await expect(page.getByText('香港特別行政區-香港島-南區')).toBeVisible();

  sandbox.answer('/UserHandler/ApplyNodeVIP', { Code: 1001, Msg: '名額已滿' });
  await press(page, '確定');
  await expect(page.getByText('名額已滿')).toBeVisible();
  sandbox.answer('/UserHandler/ApplyNodeVIP', ({ usual }) => usual());
  await press(page, '確定');
  await expect(page.getByText('下單成功')).toBeVisible();
  const reservation = { Kind: 2, Name: '林曉彤', Phone: '61234567', Region: 810104, Address: '銅鑼灣道 88 號' };
  expect(bodiesOf(sandbox, '/UserHandler/ApplyNodeVIP')).toEqual([reservation, reservation]);
  await page.getByRole('dialog', { name: '下單成功' }).getByRole('button', { name: '確定' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeMy');
});

test('contacts that failed to load can be asked for again, and copied', async ({ app, page, sandbox }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const CONFIG = '/Util/UtilHandler/GetSysConfig';
  sandbox.answer(CONFIG, undefined, { drop: true });
  // The contacts belong to the configuration, which loads at the app's start.
  await app.start();
  await app.open('customerService');
  await expect(page.getByText('加載失敗，請檢查網絡')).toBeVisible();
  sandbox.answer(CONFIG, ({ usual }) => usual());
  await press(page, '重試');
  await page.getByRole('button', { name: 'Whatsapp[+852 3000 1234]' }).click();
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe('+852 3000 1234');
});
