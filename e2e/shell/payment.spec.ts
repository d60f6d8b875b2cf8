import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { cashier } from '../helpers/payment';
import { expectNoToast, expectToast } from '../helpers/toasts';
import { awaitWebPage } from '../helpers/touch';

const example = (page: Page) => page.getByRole('region', { name: 'handlePay' });
const pay = (page: Page, button: string) => example(page).getByRole('button', { name: button }).click();
const outcome = (page: Page) => example(page).getByRole('status');

test.beforeEach(async ({ app }) => {
  await app.signIn();
  await app.open('kit', { section: 'Payments' });
});

test('a payment runs from the order over the cashier to its outcome', async ({ app, page, sandbox }) => {
  await pay(page, 'WeChat');
  await cashier(page).getByRole('button', { name: '放棄支付' }).click();
  await expect(page.getByText('沒有完成支付')).toBeVisible();
  await expect(outcome(page)).toContainText('cancelled');

  await pay(page, 'WeChat');
  await page.getByRole('button', { name: '繼續付款' }).click();
  await cashier(page).getByRole('button', { name: '確認支付' }).click();
  await expect(outcome(page)).toContainText('paid');
  expect(sandbox.world.payments.map(({ isPaid }) => isPaid)).toEqual([false, true]);
});

test('a cashier that is unreachable or left by the back key counts as given up', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await pay(page, 'WeChat');
  await cashier(page).getByRole('button', { name: '確認支付' }).waitFor();
  await app.pressBack();
  await expectToast(page, '沒有完成支付');

  sandbox.answer('GET /outside/alipay/pay', undefined, { drop: true });
  await pay(page, 'Alipay');
  await page.getByRole('button', { name: '繼續付款' }).click();
  await expect(page.getByText('沒有完成支付')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
  expect(await app.routeName()).toBe('kit');
});

test('the sixth digit ends the password, and a press on a way to pay selects it', async ({ app, page }) => {
  const passwords = page.getByRole('region', { name: 'ModalPayPassword' });
  await passwords.getByRole('button', { name: 'open' }).click();
  await expect(page.getByLabel('請輸入安全密碼').getByRole('textbox')).toBeFocused();
  await page.keyboard.type('12345');
  await page.keyboard.press('Backspace');
  await page.keyboard.type('67');
  await expect(passwords.getByRole('status')).toHaveText('123467');

  const ways = page.getByRole('region', { name: 'ActionSheetPay' });
  await ways.getByRole('button', { name: 'open' }).click();
  await page.getByText('PayPal支付').click();
  await expect(ways.getByRole('status')).toHaveText('3');
});

test('a video is paid on the PayPal page, which tells how it went', async ({ app, page, sandbox }) => {
  await pay(page, 'video');
  await page.getByText('PayPal支付').click();

  const payPage = page.frameLocator('iframe');
  await awaitWebPage(page);
  // The payment counts although the new balance cannot be loaded.
  sandbox.answer('/UserHandler/AmountStat', { Code: 500, Msg: '服務器異常錯誤' });
  const balanceRequest = page.waitForEvent('requestfinished', (request) => request.url().endsWith('/AmountStat'));
  await payPage.getByRole('button', { name: '立即付款' }).click();
  await balanceRequest;
  await expect(page.getByText('支付成功')).toBeVisible();
  await page.getByRole('button', { name: '關閉' }).click();
  await expect(outcome(page)).toContainText('paid');
  expect(sandbox.world.payments.map(({ isPaid }) => isPaid)).toEqual([true]);
  expect(sandbox.requests('/UserHandler/Payment')[0]?.body).toEqual({ Kind: 2, VideoID: 1, Channel: 'paypal' });
});

test('a lost answer is neither success nor failure, and reloads the balance', async ({ app, page, sandbox }) => {
  const balance = () => page.evaluate(() => workbench.state().microReducer.walletBalance.TotalAmount ?? 0);
  await expect.poll(balance).toBeGreaterThan(0);
  const before = await balance();
  await page.route('**/UserHandler/Payment', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await pay(page, 'balance');
  await expect(page.getByText('暫時無法確認支付結果')).toBeVisible();
  await expectNoToast(page, '支付失敗');
  await expect.poll(balance).toBeLessThan(before);
  await page.getByRole('button', { name: '知道了' }).click();
  await expect(outcome(page)).toContainText('unknown');
  expect(sandbox.requests('/UserHandler/Payment')).toHaveLength(1);
});

test('leaving the PayPal page cancels the payment and reloads the balance', async ({ app, page, sandbox }) => {
  await pay(page, 'video');
  await page.getByText('PayPal支付').click();
  await page.frameLocator('iframe').getByRole('button', { name: '立即付款' }).waitFor();
  const reloads = () => sandbox.requests('/UserHandler/AmountStat').length;
  const before = reloads();
  await app.pressBack();
  await expect(outcome(page)).toContainText('cancelled');
  // The balance is reloaded, because the payment may have succeeded.
  await expect.poll(reloads).toBeGreaterThan(before);
});

test('a payment whose sheet gives way to another ends as cancelled', async ({ app, page }) => {
  const other = page.getByRole('region', { name: 'ActionSheetPay' });
  await pay(page, 'video');
  await expect(page.getByText('PayPal支付')).toBeVisible();
  // Dispatched, because the first sheet covers the button.
  await other.getByRole('button', { name: 'open' }).dispatchEvent('click');
  await expect(outcome(page)).toContainText('cancelled');
  await page.getByText('PayPal支付').click();
  await expect(other.getByRole('status')).toHaveText('3');
});
