import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { type App, expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { cashier, confirmPayment, giveUpPayment } from '../helpers/payment';
import { bodiesOf } from '../helpers/requests';
import { press } from '../helpers/touch';

const ORDER = 'POST /c/orders/self';
const PAY = 'POST /c/orders/self/pay';

const user = (sandbox: Sandbox) => sandbox.world.users[0]!;

/** Opens the order confirmation for two pieces of a product, each at HK$25 with HK$5 for its delivery. */
async function confirmTwo(app: App, sandbox: Sandbox, receiptRegion?: string) {
  const product = sandbox.world.products[0]!;
  const sku = product.Skus[1]!;
  Object.assign(sku, { price: 2500, freight: 500, freightType: 2, stock: 3, award: [{ returnDeduction: 150 }] });
  await app.open('selfProductOrder', { spuId: `${product.id}`, skuId: `${sku.id}`, qty: '2', receiptRegion });
  return sku;
}

/** Pays after a cancelled payment. The app warns that the first one may have succeeded after all. */
async function payAgain(app: App, page: Page) {
  await press(page, '去支付');
  await expect(page.getByText('若你已付款，請稍候再查看')).toBeVisible();
  await press(page, '繼續付款');
  await confirmPayment(app, page);
  await expect.poll(() => app.routeName()).toBe('userOrder');
}

test.beforeEach(async ({ app, page }) => {
  await page.clock.install();
  await app.signIn();
});

test('a double press orders a product once, and the paid order is in the list', async ({ app, page, sandbox }) => {
  const { deduction } = user(sandbox);
  const sku = await confirmTwo(app, sandbox);
  await expect(page.getByText('總抵扣金300,剩余290元，可下次抵扣')).toBeVisible();
  await page.getByRole('checkbox', { name: '使用現金紅包' }).click();
  // The price, the delivery, the red packet and the reward.
  for (const text of ['HK$50', 'HK$10', '-HK$10', 'HK$3.00'])
    await expect(page.getByText(text, { exact: true }).first()).toBeVisible();
  await page.getByLabel('訂單備註').fill('放在門口');
  await page.getByRole('button', { name: '去支付' }).dblclick();

  await cashier(page).getByText('HK$ 50.00').waitFor();
  // The order list fails to load after the payment; its error must not cover the success message.
  sandbox.answer('GET /c/orders/self', { Code: 500, message: 'Error' }, { status: 500 });
  await confirmPayment(app, page);
  await expect.poll(() => app.routeName()).toBe('userOrder');
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.getByText('加載失敗，請檢查網絡')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  sandbox.answer('GET /c/orders/self', ({ usual }) => usual());
  await press(page, '重試');
  await expect(page.getByText('訂單金額：HK$50').first()).toBeVisible();
  expect(bodiesOf(sandbox, ORDER)).toEqual([
    { skus: [{ num: 2, id: sku.id, gatherId: 1, deduction: 1000 }], receiverId: 1, note: '放在門口' },
  ]);
  expect(sku.stock).toBe(1);
  expect(user(sandbox).deduction).toBe(deduction - 1000);
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
});

test('an order whose payment was cancelled is paid by the next press, not repeated', async ({ app, page, sandbox }) => {
  const sku = await confirmTwo(app, sandbox);
  await expect(page.getByText('合計：HK$60')).toBeVisible();
  // The page learns of the new price only after the order.
  sku.price = 3000;
  await press(page, '去支付');
  await cashier(page).getByText('HK$ 70.00').waitFor();
  await giveUpPayment(app, page);
  expect(await app.routeName()).toBe('selfProductOrder');
  await expect(page.getByText('合計：HK$70')).toBeVisible();
  await expect(page.getByText('訂單已保留，可在待付款中支付')).toBeVisible();

  await payAgain(app, page);
  expect(sandbox.requests(ORDER)).toHaveLength(1);
  expect(sandbox.requests(PAY)).toHaveLength(2);
});

test('an order whose payment fails is kept, and the page says so', async ({ app, page, sandbox }) => {
  await confirmTwo(app, sandbox);
  sandbox.answer(PAY, {}, { status: 502 });
  await press(page, '去支付');
  await expect(page.getByText('訂單已保留，可在待付款中支付')).toBeVisible();
  sandbox.answer(PAY, ({ usual }) => usual());
  await press(page, '去支付');
  await confirmPayment(app, page);
  await expect.poll(() => app.routeName()).toBe('userOrder');
  expect(sandbox.requests(ORDER)).toHaveLength(1);
});

test('an order that is changed after a cancelled payment replaces the first one', async ({ app, page, sandbox }) => {
  // The stock is too small for both orders.
  const sku = await confirmTwo(app, sandbox);
  await press(page, '去支付');
  await giveUpPayment(app, page);
  await page.getByLabel('訂單備註').fill('放在門口');
  await payAgain(app, page);
  expect(sku.stock).toBe(1);
});

test('a red packet that is no longer wanted after a cancelled payment is not used', async ({ app, page, sandbox }) => {
  const { deduction } = user(sandbox);
  await confirmTwo(app, sandbox);
  const packet = page.getByRole('checkbox', { name: '使用現金紅包' });
  await packet.click();
  await press(page, '去支付');
  await giveUpPayment(app, page);
  await packet.click();
  await payAgain(app, page);
  expect(user(sandbox).deduction).toBe(deduction);
});

test('the order of a variant that has left the shop can still be paid', async ({ app, page, sandbox }) => {
  const sku = await confirmTwo(app, sandbox);
  await press(page, '去支付');
  await cashier(page).getByRole('button', { name: '放棄支付' }).waitFor();
  const { Skus } = sandbox.world.products[0]!;
  Skus.splice(Skus.indexOf(sku), 1);
  await giveUpPayment(app, page);
  await expect(page.getByText('商品已下架')).toBeVisible();
  await expect(page.getByText('合計：HK$60')).toBeVisible();
  await payAgain(app, page);
  expect(sandbox.requests(ORDER)).toHaveLength(1);
});

test('an order that was paid although the payment app denies it is not paid again', async ({ app, page, sandbox }) => {
  await confirmTwo(app, sandbox);
  await press(page, '去支付');
  await cashier(page).getByRole('button', { name: '放棄支付' }).waitFor();
  sandbox.world.payments.at(-1)!.deliver();
  await giveUpPayment(app, page);
  // A changed order would normally replace the unpaid one.
  await page.getByLabel('訂單備註').fill('放在門口');
  await press(page, '去支付');
  await expect(page.getByText('上次的支付已到賬')).toBeVisible();
  await expect.poll(() => app.routeName()).toBe('userOrder');
  expect(sandbox.requests(ORDER)).toHaveLength(1);
});

test('an order that can no longer be paid makes way for a new one', async ({ app, page, sandbox }) => {
  const sku = await confirmTwo(app, sandbox);
  // Enough for both orders.
  sku.stock = 4;
  sandbox.answer(PAY, { message: '訂單狀態已變更' }, { status: 400 });
  await press(page, '去支付');
  await expect(page.getByText('訂單狀態已變更')).toBeVisible();
  await press(page, '去支付');
  await expect.poll(() => sandbox.requests(PAY)).toHaveLength(2);
  expect(sandbox.requests(ORDER)).toHaveLength(2);
});

test('a payment whose outcome is unknown leads to the orders', async ({ app, page, sandbox }) => {
  await confirmTwo(app, sandbox);
  await page.getByRole('button', { name: '支付方式' }).click();
  const ways = page.getByRole('dialog');
  await expect(ways).toHaveText('微信支付支付寶取消');
  await page.getByText('支付寶', { exact: true }).click();
  await expect(ways).toBeHidden();
  await press(page, '去支付');
  await cashier(page, 'alipay').getByRole('button', { name: '支付處理中' }).click();
  await expect(page.getByText('暫時無法確認支付結果')).toBeVisible();
  await press(page, '知道了');
  await expect.poll(() => app.routeName()).toBe('userOrder');
});

test('a refused order says why; one without an answer says that it is uncertain', async ({ app, page, sandbox }) => {
  const sku = await confirmTwo(app, sandbox);
  await expect(page.getByRole('button', { name: '去支付' })).toBeEnabled();
  sku.stock = 1;
  await press(page, '去支付');
  await expect(page.getByText(`「${sku.name}」庫存不足`)).toBeVisible();
  sandbox.answer(ORDER, undefined, { drop: true });
  await press(page, '去支付');
  await expect(page.getByText('暫時無法確認是否成功')).toBeVisible();
  expect(await app.routeName()).toBe('selfProductOrder');
  expect(sandbox.requests(PAY)).toHaveLength(0);
});

test('an order whose answer was lost is repeated only if the shop does not have it', async ({ app, page, sandbox }) => {
  const { orders } = user(sandbox);
  orders.splice(0);
  await confirmTwo(app, sandbox);
  sandbox.answer(ORDER, undefined, { drop: true });
  await press(page, '去支付');
  await expect(page.getByText('暫時無法確認是否成功')).toBeVisible();

  // For 25 seconds, the app assumes that a slow shop may still place the first order.
  await page.clock.fastForward(30_000);
  // The shop places the order, but does not send its ID.
  sandbox.answer(ORDER, async ({ usual }) => void (await usual()));
  await press(page, '去支付');
  await expect(page.getByText('訂單可能已提交，請先查看待付款訂單')).toBeVisible();
  await expect(page.getByRole('tab', { name: '待付款' })).toHaveAttribute('aria-selected', 'true');
  expect(orders).toHaveLength(1);
});

test('a product without a price cannot be ordered', async ({ app, page, sandbox }) => {
  const product = sandbox.world.products[0]!;
  for (const sku of product.Skus) sku.price = null as never;
  await app.open('selfProductOrder', { spuId: `${product.id}`, skuId: '', qty: '1' });
  await expect(page.getByText('商品已下架')).toBeVisible();
  await expect(page.getByRole('button', { name: '去支付' })).toBeHidden();
});

test('only regions that are served can order; the picked address stays', async ({ app, page, sandbox }) => {
  const notice = page.getByText('該商品在該地區暫不支持銷售');
  const pay = page.getByRole('button', { name: '去支付' });
  // The shop may list the default address last.
  user(sandbox).receivers.reverse();
  // The product is sent to Macao and Guangdong only.
  await confirmTwo(app, sandbox, '82,44');
  await expect(notice).toBeVisible();
  await expect(pay).toBeDisabled();

  await page.getByRole('button', { name: /林曉彤/ }).click();
  const release = holdAnswers(sandbox, 'GET /c/receivers');
  await page.getByRole('button', { name: /深圳市/ }).click();
  await expect.poll(() => app.routeName()).toBe('selfProductOrder');
  release();
  await expect(notice).toBeHidden();
  await expect(pay).toBeEnabled();
  await expect(page.getByText(/深圳市南山區/)).toBeVisible();
});

test('who has no address yet is asked for one', async ({ app, page, sandbox }) => {
  user(sandbox).receivers = [];
  await confirmTwo(app, sandbox);
  await expect(page.getByText('請填寫地址')).toBeVisible();
});

test('addresses and freight can be loaded again, and outdated ones are not used', async ({ app, page, sandbox }) => {
  const ADDRESSES = 'GET /c/receivers';
  const FREIGHT = 'GET /c/freight/query';
  for (const path of [ADDRESSES, FREIGHT] as const) sandbox.answer(path, undefined, { drop: true });
  const sku = sandbox.world.products[0]!.Skus[0]!;
  sku.price = 1000;
  const line = { ...sku, number: 1, checked: true };
  await app.open('selfProductOrderCart', { carts: [line], amount: '10.00', pieces: 1 });
  await expect(page.getByText('添加收貨地址')).toBeHidden();
  await expect(page.getByText('未含運費', { exact: true })).toBeVisible();
  sandbox.answer(ADDRESSES, ({ usual }) => usual());
  // The shop may send figures as texts.
  sandbox.answer(FREIGHT, { totoalMoneyDelivery: '3000' });
  await press(page, '收貨地址加載失敗，點擊重試');
  await page.getByRole('button', { name: '訂單運費' }).click();
  await expect(page.getByText(user(sandbox).receivers[0]!.address)).toBeVisible();
  await expect(page.getByText('合計：HK$40')).toBeVisible();
  await expect(page.getByText('未含運費')).toHaveCount(0);

  // A new default address may have been saved, so no order goes to the former one until the list has loaded.
  for (const path of [ADDRESSES, 'POST /c/receivers'] as const) sandbox.answer(path, undefined, { drop: true });
  await app.open('selfProductAddressEdit', { isEdit: false, ...user(sandbox).receivers[0]!, isDefault: 0 });
  await page.getByRole('switch', { name: '設置為默認地址' }).click();
  await press(page, '保存');
  await expect(page.getByText(/^未能確認地址是否已保存/)).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('收貨地址加載失敗，點擊重試')).toBeVisible();
  await expect(page.getByRole('button', { name: '去支付' })).toBeDisabled();
  // Until then, a further address does not become the default by itself either.
  await app.open('selfProductAddressEdit', { isEdit: false });
  await expect(page.getByRole('switch', { name: '設置為默認地址' })).not.toBeChecked();
});
