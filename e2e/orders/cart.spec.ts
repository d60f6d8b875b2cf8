import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { confirmPayment, giveUpPayment } from '../helpers/payment';
import { bodiesOf } from '../helpers/requests';
import { press } from '../helpers/touch';

const UPDATE = 'PUT /c/shopCar/update';
const CART = 'GET /c/shopCar/query';
const PRODUCTS = 'POST /c/skus/self';
const PRODUCTS_ADDRESS = '**/c/skus/self';
const ORDER = 'POST /c/orders/self';
const REMOVAL = -9999;

const user = (sandbox: Sandbox) => sandbox.world.users[0]!;
const changes = (sandbox: Sandbox) => bodiesOf(sandbox, UPDATE);
const line = (page: Page, name: string) => page.getByRole('article').filter({ hasText: name });
const plus = (page: Page, name: string) => line(page, name).getByRole('button', { name: '增加數量' });

const mugOf = ({ world }: Sandbox) => world.products[0]!.Skus[0]!;
const lampOf = ({ world }: Sandbox) => world.products[4]!.Skus[0]!;
/** Sold in one variant only, so that one press adds it to the cart. */
const umbrellaOf = ({ world }: Sandbox) => world.products.find(({ Skus }) => Skus.length === 1)!.Skus[0]!;

test.beforeEach(async ({ app, sandbox }) => {
  const mug = Object.assign(mugOf(sandbox), { name: '咖啡杯', price: 1230, stock: 4 });
  const lamp = Object.assign(lampOf(sandbox), { name: '枱燈', price: 500, stock: 9 });
  umbrellaOf(sandbox).name = '雨傘';
  user(sandbox).cart = { [mug.id]: 2, [lamp.id]: 1 };
  await app.signIn();
  await app.open('cart');
});

test('quick presses change the quantity at once, up to the stock, and are all saved', async ({ page, sandbox }) => {
  const { id: skuId } = mugOf(sandbox);
  const count = line(page, '咖啡杯').getByRole('status');
  await line(page, '咖啡杯').getByRole('checkbox').click();
  await expect(page.getByText('HK$24.60')).toBeVisible();

  const release = holdAnswers(sandbox, UPDATE);
  await plus(page, '咖啡杯').click();
  await expect(count).toHaveText('3');
  await plus(page, '咖啡杯').click();
  await expect(count).toHaveText('4');
  await expect(page.getByText('HK$49.20')).toBeVisible();
  await plus(page, '咖啡杯').click();
  await expect(page.getByText('已達最大數量！')).toBeVisible();

  const reloaded = page.waitForResponse(PRODUCTS_ADDRESS);
  release();
  await reloaded;
  await expect(count).toHaveText('4');
  expect(changes(sandbox)).toEqual([
    { skuId, num: 1 },
    { skuId, num: 1 },
  ]);
  await press(page, '结算(1)');
  await expect(page.getByText('小計：HK$49.20')).toBeVisible();
});

test('a quantity that is changed while the cart loads is kept', async ({ page, sandbox }) => {
  await expect(plus(page, '咖啡杯')).toBeVisible();
  const finishLoading = holdAnswers(sandbox, PRODUCTS);
  const reload = page.waitForRequest(PRODUCTS_ADDRESS);
  await plus(page, '咖啡杯').click();
  await reload;

  holdAnswers(sandbox, UPDATE);
  await plus(page, '咖啡杯').click();
  await line(page, '咖啡杯').getByRole('checkbox').click();
  await expect(page.getByText('合計:HK$49.20')).toBeVisible();
  // A new price shows when the cart has loaded.
  mugOf(sandbox).price = 1000;
  finishLoading();
  await expect(page.getByText('合計:HK$40.00')).toBeVisible();
});

test('a cart that is opened while a product is being added shows it', async ({ app, page, sandbox }) => {
  const release = holdAnswers(sandbox, UPDATE);
  await app.open('productDetailSelf', { itemId: String(umbrellaOf(sandbox).sitemId) });
  await press(page, '加購物車');
  await page.getByRole('button', { name: /^購物車，/ }).click();
  await expect.poll(() => app.routeName()).toBe('cart');
  release();
  await expect(line(page, '雨傘')).toBeVisible();
});

test('a cart that lacks what was just added says that it could not be loaded', async ({ app, page, sandbox }) => {
  await expect(line(page, '枱燈')).toBeVisible();
  await app.open('productDetailSelf', { itemId: String(umbrellaOf(sandbox).sitemId) });
  await press(page, '加購物車');
  await expect.poll(() => changes(sandbox)).toHaveLength(1);
  sandbox.answer(PRODUCTS, undefined, { drop: true });
  await app.pressBack();
  await page.getByText('加載失敗，點擊重試').waitFor();
  sandbox.answer(PRODUCTS, ({ usual }) => usual());
  await press(page, '加載失敗，點擊重試');
  await expect(line(page, '雨傘')).toBeVisible();
});

test('a product that left the cart is not selected when it comes back', async ({ app, page, sandbox }) => {
  await line(page, '咖啡杯').getByRole('checkbox').click();
  await expect(page.getByRole('button', { name: '结算(1)' })).toBeVisible();
  await app.open('productDetailSelf', { itemId: String(umbrellaOf(sandbox).sitemId) });
  // The mug has left the cart, which the app learns from the next press.
  user(sandbox).cart = {};
  await press(page, '加購物車');
  await expect(page.getByRole('button', { name: '購物車，1件' })).toBeVisible();
  user(sandbox).cart = { [mugOf(sandbox).id]: 1 };
  await app.pressBack();
  await expect(line(page, '枱燈')).toBeHidden();
  await expect(line(page, '咖啡杯').getByRole('checkbox')).not.toBeChecked();
});

test('chosen lines are cleared after a question, and come back when that fails', async ({ page, sandbox }) => {
  await press(page, '管理');
  await page.getByRole('checkbox', { name: '全選' }).click();
  await press(page, '清空所選');
  await press(page, '再想想');
  await expect(page.getByRole('button', { name: '结算(0)' })).toBeVisible();
  expect(changes(sandbox)).toEqual([]);

  await press(page, '管理');
  await page.getByRole('checkbox', { name: '全選' }).click();
  sandbox.answer(UPDATE, undefined, { drop: true });
  await press(page, '清空所選');
  await expect(page.getByText('是否清空所选2件商品')).toBeVisible();
  await press(page, '立即清空');
  await expect(page.getByText('未能確認商品是否已刪除')).toBeVisible();
  await expect(line(page, '咖啡杯')).toBeVisible();

  sandbox.answer(UPDATE, ({ usual }) => usual());
  await press(page, '清空所選');
  await press(page, '立即清空');
  await expect(page.getByText('空空如也')).toBeVisible();
  await expect.poll(() => user(sandbox).cart).toEqual({});
});

test('after a lost answer the cart is what the service has', async ({ page, sandbox }) => {
  sandbox.answer(UPDATE, ({ usual }) => usual(), { status: 504 });
  await plus(page, '枱燈').click();
  await expect(page.getByText('未能確認數量是否已保存')).toBeVisible();
  await expect(line(page, '枱燈').getByRole('status')).toHaveText('2');

  await line(page, '咖啡杯').getByRole('checkbox').click();
  await press(page, '管理');
  await press(page, '清空所選');
  await press(page, '立即清空');
  await expect(page.getByText('未能確認商品是否已刪除')).toBeVisible();
  await expect(line(page, '咖啡杯')).toBeHidden();
  expect(user(sandbox).cart).toEqual({ [lampOf(sandbox).id]: 2 });
  expect(changes(sandbox)).toContainEqual({ skuId: mugOf(sandbox).id, num: REMOVAL });
});

test('with answers of null, the cart is empty and the mall still opens', async ({ app, page, sandbox }) => {
  await expect(line(page, '枱燈')).toBeVisible();
  sandbox.answer(CART, () => null);
  sandbox.answer(UPDATE, () => null);
  sandbox.answer(PRODUCTS, () => null);
  await plus(page, '枱燈').click();
  await expect(page.getByText('空空如也')).toBeVisible();
  await app.pressBack();
  await page.getByRole('tab', { name: 'MALL' }).click();
  await expect(page.getByRole('region', { name: 'Kestro甄選' })).toBeVisible();
});

test('the chosen lines become one order to the first address, and leave the cart', async ({ app, page, sandbox }) => {
  await page.clock.install();
  user(sandbox).receivers = [];
  const mug = mugOf(sandbox);
  await press(page, '结算(0)');
  await expect(page.getByText('您還沒有選擇任何商品！')).toBeVisible();
  await line(page, '枱燈').getByRole('checkbox').click();
  await line(page, '咖啡杯').getByRole('checkbox').click();
  await expect(page.getByRole('button', { name: '结算(2)' })).toBeVisible();
  await line(page, '枱燈').getByRole('checkbox').click();
  await press(page, '结算(1)');

  await expect(page.getByText('共2件 小計：HK$24.60')).toBeVisible();
  await press(page, '去支付');
  await expect(page.getByText('請填寫地址')).toBeVisible();
  await press(page, '添加收貨地址');
  await press(page, '新增地址');
  await page.getByLabel('收貨人').fill('陳大文');
  await page.getByLabel('手機號碼').fill('61234567');
  await page.getByRole('button', { name: '請選擇 省-市-區' }).click();
  await press(page, '確定');
  await page.getByLabel('詳細地址').fill('皇后大道中 1 號');
  await press(page, '保存');
  await page.getByRole('button', { name: /^陳大文/ }).click();
  // The delivery costs HK$30.
  await expect(page.getByText('合計：HK$54.6')).toBeVisible();
  await page.getByLabel('訂單備註').fill('放在門口');
  await page.getByRole('button', { name: '支付方式' }).click();
  await page.getByText('支付寶', { exact: true }).click();
  mug.price = 1500;
  await press(page, '去支付');
  await giveUpPayment(app, page, 'alipay');
  await expect(page.getByText('合計：HK$60')).toBeVisible();
  await press(page, '去支付');
  await press(page, '繼續付款');
  await confirmPayment(app, page, 'alipay');
  await expect.poll(() => app.routeName()).toBe('userOrder');
  expect(bodiesOf(sandbox, ORDER)).toEqual([{ skus: [{ id: mug.id, num: 2 }], receiverId: 1, note: '放在門口' }]);
  await app.pressBack();
  await expect(line(page, '枱燈')).toBeVisible();
  await expect(line(page, '咖啡杯')).toBeHidden();
  expect(user(sandbox).cart).toEqual({ [lampOf(sandbox).id]: 1 });
});

test('no error covers the success of a payment when the cart fails to reload', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await page.getByRole('checkbox', { name: '全選' }).click();
  await press(page, '结算(2)');
  sandbox.answer(CART, { Code: 500, message: 'Error' }, { status: 500 });
  await press(page, '去支付');
  await confirmPayment(app, page);
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.getByText('服務器異常錯誤')).toBeHidden();
});

test('an earlier order whose answer was lost is not taken for that of the cart', async ({ app, page, sandbox }) => {
  const ORDERS = 'GET /c/orders/self';
  await page.clock.install();
  const mug = mugOf(sandbox);
  const lamp = lampOf(sandbox);
  await app.open('selfProductOrder', { spuId: `${sandbox.world.products[0]!.id}`, skuId: `${mug.id}`, qty: '1' });
  // The shop places the order, but does not send its ID, and the app cannot look it up.
  sandbox.answer(ORDER, async ({ usual }) => void (await usual()));
  sandbox.answer(ORDERS, [], { status: 503 });
  const doubt = page.getByText('暫時無法確認是否成功');
  await press(page, '去支付');
  await expect(doubt).toBeVisible();
  await expect(doubt).toBeHidden();
  await app.pressBack();

  await line(page, '枱燈').getByRole('checkbox').click();
  await press(page, '结算(1)');
  // This order is not placed.
  sandbox.answer(ORDER, {}, { status: 504 });
  await press(page, '去支付');
  await expect(doubt).toBeVisible();
  expect(user(sandbox).cart).toHaveProperty(`${lamp.id}`);
  // The list now shows the mug's order, which must not count as the lamp's.
  for (const path of [ORDER, ORDERS] as const) sandbox.answer(path, ({ usual }) => usual());
  await press(page, '去支付');
  await giveUpPayment(app, page);
  const ordered = sandbox.requests(ORDER).map(({ body }) => (body as { skus: { id: number }[] }).skus[0]?.id);
  expect(ordered).toEqual([mug.id, lamp.id, lamp.id]);
  expect(user(sandbox).cart).toEqual({ [mug.id]: 2 });
});
