import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { drag } from '../helpers/touch';

const CreateAt = Date.parse('2026-12-20T08:30:05+08:00') / 1000;

test.beforeEach(({ app }) => app.signIn());

test('the income of both currencies, each with its own card', async ({ app, page, sandbox }) => {
  const secondPage = gate();
  sandbox.answer('/UserHandler/GetUserIntegral', async ({ body }) => {
    const { Offset } = body as { Offset: number };
    if (Offset > 1) await secondPage.opened;
    const row = { Describe: `第${Offset}頁`, Type: Offset, Amount: 25, CreateAt };
    return { Code: 1000, List: Array(Offset === 1 ? 10 : 3).fill(row), TodayIntegral: Offset * 111 };
  });
  sandbox.answer('/UserHandler/GetUserOrlvane', {
    Code: 1000,
    List: [{ Describe: '積分兌換', Type: 1, Amount: 1e5, CreateAt }],
    TodayOrlvane: 1e-7,
  });
  await app.open('wallet');
  await expect(page.getByText('2680')).toBeVisible();
  await expect(page.getByText('111', { exact: true })).toBeVisible();
  await expect(page.getByText('+25').first()).toHaveCSS('color', 'rgb(238, 74, 67)');
  await expect(page.getByText('2026-12-20 08:30:05').first()).toBeVisible();
  secondPage.open();
  await page.getByText('第1頁').first().hover();
  await page.mouse.wheel(0, 2000);
  await expect(page.getByText('222', { exact: true })).toBeVisible();
  await expect(page.getByText('-25').first()).toHaveCSS('color', 'rgb(25, 135, 211)');

  await drag(page, [340, 600], [40, 600]);
  await expect(page.getByText('12.5', { exact: true })).toBeVisible();
  await expect(page.getByText('0.0000001', { exact: true })).toBeVisible();
  await expect(page.getByText('+0.0000001', { exact: true })).toBeVisible();

  await page.getByRole('button', { name: 'Orlvane收益' }).click();
  await expect(page.getByRole('dialog', { name: '收益說明' })).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await app.routeName()).toBe('wallet');
});

test('the form of a withdrawal reckons, and sends nothing', async ({ app, page, sandbox }) => {
  await app.open('wallet');
  await page.getByRole('button', { name: '立即提幣' }).click();
  const amount = page.getByLabel('提幣數量');
  const submit = page.getByRole('button', { name: '提幣' });
  const arriving = page.getByText('實際到賬').locator('..');
  await expect(page.getByText('可用12.5 Orlvane')).toBeVisible();
  await expect(page.getByText('最小提币数量为：10 Orlvane')).toBeVisible();
  await expect(arriving).toContainText('0 Orlvane');
  await expect(submit).toHaveCSS('background-color', 'rgb(204, 208, 217)');

  await amount.fill('5');
  await expect(arriving).toContainText('4.5 Orlvane');
  await expect(submit).toHaveCSS('background-color', 'rgb(248, 89, 89)');
  await amount.fill('9999');
  await expect(amount).toHaveValue('12.5');
  await amount.fill('');
  await page.getByRole('button', { name: '全部' }).click();
  await expect(amount).toHaveValue('12.5');
  await submit.click();
  await expect(page.getByText('該功能正在內測中，敬請期待')).toBeVisible();
  await expect.poll(app.awaited).toBeUndefined();
  expect(sandbox.requests('/UserHandler/OrlvaneWithdraw')).toEqual([]);
});

test('the records tell how far each withdrawal has come', async ({ app, context, page, sandbox }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const withdrawal = { Address: '0x71c7656ec7ab', Amount: 1e11, Status: 2, CreateAt, TransferAt: 0 };
  sandbox.answer('/UserHandler/GetOrlvaneWithdraw', { Code: 1000, List: [withdrawal, { ...withdrawal, Status: 5 }] });
  await app.open('wallet');
  await page.getByRole('button', { name: '提現記錄' }).click();
  await expect(page.getByText('審核成功待轉賬')).toHaveCount(1);
  await expect(page.getByText('申请时间: 2026-12-20 08:30:05\n到账时间: -').first()).toBeVisible();
  await expect(page.getByText('-0.1', { exact: true }).first()).toBeVisible();
  await page.getByRole('button', { name: 'Orlvane提现' }).first().click();
  await expect(page.getByText('復制成功')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(withdrawal.Address);
});
