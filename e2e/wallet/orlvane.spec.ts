import { UNITS } from '../../sandbox/tokens/orlvane';
import { expect, test } from '../helpers/app';
import { drag } from '../helpers/touch';

const CreateAt = Date.parse('2026-12-20T08:30:05+08:00') / 1000;

/** The values of a record's `Type`. */
const INCOME = 1;
const EXPENSE = 2;

test.beforeEach(({ app }) => app.signIn());

test('points and Orlvane each show their total, today’s income and the records', async ({ app, page, sandbox }) => {
  const row = { Describe: '獎勵', Amount: 25, CreateAt };
  // The first page is longer than the screen, so the second one loads when the user scrolls.
  sandbox.answer('/UserHandler/GetUserIntegral', ({ body }) =>
    (body as { Offset: number }).Offset === 1
      ? { Code: 1000, List: Array(30).fill({ ...row, Type: INCOME }), TodayIntegral: 111 }
      : { Code: 1000, List: [{ ...row, Type: EXPENSE }], TodayIntegral: 222 },
  );
  const List = [{ Describe: '積分兌換', Type: INCOME, Amount: 1e-7 * UNITS, CreateAt }];
  sandbox.answer('/UserHandler/GetUserOrlvane', { Code: 1000, List, TodayOrlvane: 1e-7 });
  await app.open('wallet');
  await expect(page.getByText('2680')).toBeVisible();
  await expect(page.getByText('111', { exact: true })).toBeVisible();
  await expect(page.getByText('+25').first()).toHaveCSS('color', 'rgb(238, 74, 67)');
  await expect(page.getByText('2026-12-20 08:30:05').first()).toBeVisible();
  await page.getByText('獎勵').first().hover();
  await page.mouse.wheel(0, 5000);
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

test('the withdrawal form shows the amount after the fee, and sends nothing yet', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.open('wallet');
  await page.getByRole('button', { name: '立即提幣' }).click();
  const amount = page.getByLabel('提幣數量');
  const submit = page.getByRole('button', { name: '提幣' });
  const [grey, red] = ['rgb(204, 208, 217)', 'rgb(248, 89, 89)'];
  const arriving = page.getByText('實際到賬').locator('..');
  await expect(page.getByText('可用12.5 Orlvane')).toBeVisible();
  await expect(page.getByText('最小提币数量为：10 Orlvane')).toBeVisible();
  await expect(arriving).toHaveText('實際到賬0 Orlvane');
  await expect(submit).toHaveCSS('background-color', grey);

  await amount.fill('5');
  await expect(arriving).toHaveText('實際到賬4.5 Orlvane');
  await expect(submit).toHaveCSS('background-color', red);
  await amount.fill('9999');
  await expect(amount).toHaveValue('12.5');
  await amount.fill('');
  await page.getByRole('button', { name: '全部' }).click();
  await expect(amount).toHaveValue('12.5');
  await submit.click();
  await expect(page.getByText('該功能正在內測中，敬請期待')).toBeVisible();
  await app.letTimePass();
  expect(sandbox.requests('/UserHandler/OrlvaneWithdraw')).toEqual([]);
});

test('the records tell how far each withdrawal has come', async ({ app, context, page, sandbox }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  // The app knows no status 5, and shows none.
  const withdrawal = { Address: '0x71c7656ec7ab', Amount: 0.1 * UNITS, Status: 2, CreateAt, TransferAt: 0 };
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
