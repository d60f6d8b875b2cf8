import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { type App, expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { cashier, confirmPayment, giveUpPayment } from '../helpers/payment';
import { bodiesOf } from '../helpers/requests';
import { awaitWebPage, centreOf, press, tapAt } from '../helpers/touch';

const PAYMENT = '/UserHandler/Payment';
const EXPIRY = /\d{4}\.\d\d\.\d\d 到期/;
const payPal = (page: Page) => page.frameLocator('iframe[src*="/paypal"]');

/** Selects an option and waits until the app has handled the press. */
async function choose(page: Page, name: string) {
  const choice = page.getByRole('radio', { name });
  await choice.click();
  await expect(choice).toBeChecked();
}

async function buy(page: Page, offer: string, way: string, button = '立即支付') {
  await choose(page, offer);
  await choose(page, way);
  await press(page, button);
}

/** Delays the booking of the current payment. The returned function books it, and waits until the app has noticed. */
async function holdBooking(app: App, page: Page, sandbox: Sandbox) {
  await cashier(page).getByRole('button', { name: '確認支付' }).waitFor();
  const payment = sandbox.world.payments.at(-1)!;
  const { deliver } = payment;
  payment.deliver = () => {};
  return async () => {
    deliver();
    // The app asks for the first time after five seconds.
    await app.letTimePass(5000);
  };
}

const storedBalances = (page: Page) => page.evaluate(() => globalThis.workbench.state().microReducer.walletBalance);

test('a membership is paid once for many presses, and shows its new end', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await expect.poll(() => page.evaluate(() => globalThis.workbench.state().omuReducer.userInfo.VipExpire)).toBeTruthy();
  // The page has to load the end of the membership again.
  sandbox.world.users[0]!.info.VipExpire = '2021-03-01 08:00:00';
  await app.open('vip');
  await expect(page.getByText('超級會員：已過期')).toBeVisible();
  await choose(page, '年卡');

  await press(page, '立即續費');
  await giveUpPayment(app, page);
  await expect(page.getByText('會員已過期')).toBeVisible();

  const button = page.getByRole('button', { name: '立即續費' });
  await expect(button).toBeEnabled();
  const place = await centreOf(button);
  // Slower than a button's debounce, which would make one press of these taps.
  for (let taps = 1; taps <= 3; taps += 1) {
    await tapAt(page, place, 'finger');
    await page.waitForTimeout(130);
  }
  await press(page, '繼續付款');
  await confirmPayment(app, page);
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.getByText(EXPIRY)).toBeVisible();
  const order = { Channel: 'eft_wechat_hk', Kind: 1, VipConfigID: 3 };
  // The payment that was given up, and a single one for all the taps.
  expect(bodiesOf(sandbox, PAYMENT)).toEqual([order, order]);
});

test('a membership that is booked late shows its new end only then', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('vip');
  const end = page.getByText(EXPIRY);
  const former = await end.textContent();
  await press(page, '立即續費');
  const bookPayment = await holdBooking(app, page, sandbox);
  await confirmPayment(app, page);
  await expect(page.getByText('支付成功，會員狀態稍後更新')).toBeVisible();
  await expect(end).toHaveText(former!);
  await bookPayment();
  await expect(end).not.toHaveText(former!);
});

test('a membership paid on the PayPal page leads back to the screen that has asked for it', async ({ app, page }) => {
  await app.signIn();
  await app.open('about');
  await page.evaluate(() => globalThis.workbench.push('vip', { callback: () => (document.title = 'called back') }));
  await choose(page, 'PayPal支付');
  await press(page, '立即續費');
  await awaitWebPage(page);
  await payPal(page).getByRole('button', { name: '立即付款' }).click();
  await expect(page.getByText('支付成功')).toBeVisible();
  await press(page, '關閉');
  await expect.poll(() => app.routeName()).toBe('about');
  expect(await page.title()).toBe('called back');
});

test('coins are paid from the balance, and the form is empty afterwards', async ({ app, page, sandbox }) => {
  await app.signIn();
  await expect.poll(async () => (await storedBalances(page)).TotalAmount).toBeGreaterThan(0);
  const { TotalHoney = 0, TotalAmount = 0 } = await storedBalances(page);
  await app.open('purchaseHoney');
  // The typed amount replaces the chosen one.
  await choose(page, '128元');
  await page.getByRole('textbox', { name: '充值金額' }).fill('20.5');
  await expect(page.getByText('充值205金幣')).toBeVisible();
  await press(page, '立即支付');
  await expect(page.getByText('請選擇支付方式')).toBeVisible();
  await choose(page, '余額支付');
  await press(page, '立即支付');
  await expect(page.getByText('充值成功')).toBeVisible();
  await expect.poll(async () => (await storedBalances(page)).TotalHoney).toBe(TotalHoney + 20500);
  expect((await storedBalances(page)).TotalAmount).toBe(TotalAmount - 2050);
  expect(bodiesOf(sandbox, PAYMENT)).toEqual([{ Channel: 'balance', Kind: 11, Device: 1, HoneyPrice: 2050 }]);

  await press(page, '繼續充值');
  await expect(page.getByText('充值0金幣')).toBeVisible();
  await press(page, '立即支付');
  await expect(page.getByText('请选择充值金额')).toBeVisible();
});

test('coins that are booked late appear on the page that the buyer has returned to', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('walletMaxDetail', { type: 2, name: '金幣' });
  await press(page, '充值金幣');
  await buy(page, '6元', '微信支付');
  const bookPayment = await holdBooking(app, page, sandbox);
  await confirmPayment(app, page);
  await press(page, '繼續充值');
  await press(page, '返回');
  await expect(page.getByText('當前金幣：674')).toBeVisible();
  await bookPayment();
  await expect(page.getByText('當前金幣：734')).toBeVisible();
  await expect(page.getByText('+60 金幣')).toBeVisible();
});

test('coins that PayPal refused can be paid there again, and are among the recharges then', async ({ app, page }) => {
  await app.signIn();
  await app.open('purchaseHoney');
  // The chosen amount replaces the typed one.
  await page.getByRole('textbox', { name: '充值金額' }).fill('20.5');
  await buy(page, '6元', 'PayPal支付');
  await awaitWebPage(page);
  await payPal(page).getByRole('button', { name: '付款失敗' }).click();
  await expect(page.getByText('支付失敗')).toBeVisible();
  await press(page, '關閉');
  await press(page, '立即支付');
  await press(page, '繼續付款');
  await awaitWebPage(page);
  await payPal(page).getByRole('button', { name: '立即付款' }).click();
  await expect(page.getByText('支付成功')).toBeVisible();
  await press(page, '關閉');
  await press(page, '充值記錄');
  await expect(page.getByText(/^\d+ 金幣$/)).toHaveText(['60 金幣', '680 金幣']);
});

test('too small a balance is refused at once; a lost answer is no success', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.wallet.totals.TotalAmount = 5000;
  await app.signIn();
  await expect.poll(async () => (await storedBalances(page)).TotalAmount).toBe(5000);
  await app.open('purchaseHoney');
  await buy(page, '68元', '余額支付');
  await expect(page.getByText('当前账户余额为50，不能继续支付。')).toBeVisible();
  await press(page, '取消');

  sandbox.answer(PAYMENT, ({ usual }) => usual(), { status: 502 });
  await choose(page, '30元');
  await press(page, '立即支付');
  await expect(page.getByText('暫時無法確認支付結果')).toBeVisible();
  await expect.poll(async () => (await storedBalances(page)).TotalAmount).toBe(2000);
  await expect(page.getByText('充值成功')).toBeHidden();
});

for (const { route, offer, button } of [
  { route: 'vip', offer: '年卡', button: '立即續費' },
  { route: 'purchaseHoney', offer: '30元', button: '立即支付' },
] as const)
  test(`a payment on ${route} that wrongly counts as given up is not repeated`, async ({ app, page, sandbox }) => {
    await app.signIn();
    await app.open(route);
    await buy(page, offer, '微信支付', button);
    await cashier(page).getByRole('button', { name: '放棄支付' }).waitFor();
    // The money arrives, although the payment app reports that it was given up.
    sandbox.world.payments.at(-1)!.deliver();
    await cashier(page).getByRole('button', { name: '放棄支付' }).click();
    await expect(page.getByText('沒有完成支付')).toBeVisible();

    await press(page, button);
    await expect(page.getByText('上次的支付已到賬')).toBeVisible();
    expect(sandbox.requests(PAYMENT)).toHaveLength(1);
  });

test('the next user does not pay for what the last one has begun to buy', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('purchaseHoney');
  // The app loads the bills before it pays, to recognise the payment among them later.
  const release = holdAnswers(sandbox, '/UserHandler/HoneyBills');
  await buy(page, '30元', '余額支付');
  await expect.poll(() => sandbox.requests('/UserHandler/HoneyBills')).toHaveLength(1);
  await page.clock.install();
  await app.signIn(sandbox.world.users[1]);
  release();
  await app.letTimePass();
  expect(sandbox.requests(PAYMENT)).toHaveLength(0);
});

test('nobody is refused for a balance that did not load', async ({ app, page, sandbox }) => {
  sandbox.answer('/UserHandler/AmountStat', { Code: 1001 });
  await app.signIn();
  await app.open('purchaseHoney');
  await choose(page, '68元');
  await choose(page, '余額支付');
  await expect.poll(() => sandbox.requests('/UserHandler/AmountStat').length).toBeGreaterThan(0);
  sandbox.answer('/UserHandler/AmountStat', ({ usual }) => usual());
  await press(page, '立即支付');
  await expect(page.getByText('充值成功')).toBeVisible();
  expect(sandbox.requests(PAYMENT)).toHaveLength(1);
});

test('users who came from a task return to it once the coins are paid', async ({ app, page }) => {
  await page.clock.install();
  await app.signIn();
  await app.open('about');
  await app.open('purchaseHoney', { isTaskRecharge: true });
  await buy(page, '6元', '支付寶');
  await confirmPayment(app, page, 'alipay');
  await expect.poll(() => app.routeName()).toBe('about');
  await expect(page.getByText('充值成功')).toBeHidden();
});

test('a balance that did not load is loaded once the app is online again', async ({ app, page, sandbox }) => {
  await page.clock.install();
  sandbox.answer('GET /c/stats/my/data', undefined, { drop: true });
  await app.signIn();
  await app.open('userAccount');
  await expect(page.getByText('--', { exact: true }).first()).toBeVisible();
  await app.letTimePass();
  sandbox.answer('GET /c/stats/my/data', ({ usual }) => usual());
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await expect(page.getByText('HK$1286.5', { exact: true })).toBeVisible();
});

test('a recharge needs the agreement, and its money is on the balance afterwards', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.shopStats.money = 1000_00;
  await page.clock.install();
  await app.signIn();
  await app.open('userAccount');
  await press(page, '充值');
  await press(page, '立即充值');
  await expect(page.getByText('請閱讀並同意《用戶充值協議》')).toBeVisible();
  await page.getByRole('checkbox').click();
  await buy(page, '5000元', '支付寶', '立即充值');
  await confirmPayment(app, page, 'alipay');
  // The new balance is shown on this screen and on the one below.
  await expect(page.getByText('HK$6000', { exact: true })).toHaveCount(2);
  await expect(page.getByText('支付成功')).toBeVisible();
  expect(sandbox.requests('POST /c/recharge/pay')).toHaveLength(1);

  await buy(page, '300元', '微信支付', '立即充值');
  const bookPayment = await holdBooking(app, page, sandbox);
  await confirmPayment(app, page);
  await expect(page.getByText('支付成功，余額稍後更新')).toBeVisible();
  await bookPayment();
  await expect(page.getByText('HK$6300', { exact: true })).toHaveCount(2);

  await press(page, '返回');
  await expect(page.getByText('+5000', { exact: true })).toBeVisible();
  await page.getByRole('tab', { name: '打賞記錄' }).click();
  await expect(page.getByText('煙花x2')).toBeVisible();
  await expect(page.getByText('-60', { exact: true })).toBeVisible();
});

test('a recharge that was given up is not taken for paid, though the shop lists it', async ({ app, page, sandbox }) => {
  await page.clock.install();
  sandbox.answer('GET /c/recharge/list', () => ({ data: sandbox.world.users[0]!.recharges }));
  await app.signIn();
  await app.open('selfRecharge');
  await page.getByRole('checkbox').click();
  await choose(page, '5000元');
  await press(page, '立即充值');
  await giveUpPayment(app, page);
  await press(page, '立即充值');
  await expect(page.getByText('若你已付款，請稍候再查看')).toBeVisible();
});
