import type { Page } from '@playwright/test';
import type { SelfOrder } from '#/net/contract/orders';
import { moveOrder } from '../../sandbox/orders/progress';
import { KINDS, SHOPS } from '../../sandbox/orders/records';
import { STATUS } from '../../sandbox/orders/status';
import type { Sandbox } from '../../sandbox/server';
import { settle } from '../../sandbox/wallet/payments';
import { expect, test } from '../helpers/app';
import { gate, holdAnswers } from '../helpers/gate';
import { cashier } from '../helpers/payment';
import { bodiesOf } from '../helpers/requests';
import { drag, press } from '../helpers/touch';

const LIST = 'GET /c/orders/self';

const ordersOf = (sandbox: Sandbox) => sandbox.world.users[0]!.orders;
const orderIn = (sandbox: Sandbox, status: number) => ordersOf(sandbox).find((order) => order.status === status)!;
const card = (page: Page, { id }: SelfOrder) => page.getByRole('article').filter({ hasText: `訂單號:${id}` });
const asked = (sandbox: Sandbox) => sandbox.requests(LIST).map(({ query }) => `${query.state}, page ${query.pageNo}`);

test.beforeEach(({ app }) => app.signIn());

test('each tab lists only its own orders, and says why they did not load', async ({ app, page, sandbox }) => {
  const unpaid = orderIn(sandbox, STATUS.unpaid);
  const shipped = orderIn(sandbox, STATUS.shipped);
  sandbox.answer(LIST, { Code: 1001, message: '系統維護中' });
  await app.open('userOrder', { initialPage: 3 });
  await expect(page.getByText('系統維護中')).toBeVisible();
  sandbox.answer(LIST, ({ usual }) => usual());
  await press(page, '重試');
  await expect(card(page, shipped)).toBeVisible();
  expect(new Set(asked(sandbox))).toEqual(new Set(['3, page 1']));

  const allOrders = gate();
  sandbox.answer(LIST, ({ query, usual }) => (query.state === '0' ? allOrders.opened.then(usual) : usual()));
  await page.getByRole('tab', { name: '全部' }).click();
  await page.getByRole('tab', { name: '待付款' }).click();
  await expect(card(page, unpaid)).toBeVisible();
  allOrders.open();
  await page.getByRole('tab', { name: '待收貨' }).click();
  await expect(card(page, shipped)).toBeVisible();
  await expect(card(page, unpaid)).toBeHidden();
  await expect.poll(() => asked(sandbox).at(-1)).toBe('3, page 1');

  sandbox.answer(LIST, { Code: 500, message: 'Error' }, { status: 500 });
  // Retried, because in a busy browser a single pull sometimes has no effect.
  await expect(async () => {
    await drag(page, [200, 250], [200, 600]);
    await expect(page.getByText('服務器異常錯誤')).toBeVisible({ timeout: 2000 });
  }).toPass();
});

test('orders of outside shops open in the app of their shop', async ({ app, page, sandbox }) => {
  const orderFrom = (shop: number) => ordersOf(sandbox).find(({ type }) => type === shop)!;
  const taobao = orderFrom(SHOPS.taobao);
  const jd = orderFrom(SHOPS.jd);
  // Without a readable `extra`, a card shows our own order number. An old unpaid order would have timed out.
  Object.assign(taobao, { status: STATUS.unpaid, extra: '{broken', createdAt: new Date().toISOString() });
  jd.extra = '';
  await app.open('userOrder');
  await expect(card(page, taobao)).toContainText('待支付');
  await expect(card(page, taobao).getByRole('button')).toHaveCount(0);
  await card(page, taobao).click();
  await expect(page.getByText('請前往淘寶應用查看訂單詳情')).toBeVisible();

  await card(page, jd).click();
  await expect(page.getByText('請先安裝京東')).toBeVisible();
  sandbox.world.installedApps.push('openapp.jdmobile');
  const opened = page.evaluate(() => new Promise((resolve) => Object.assign(window, { open: resolve })));
  await card(page, jd).click();
  expect(await opened).toBe('openapp.jdmobile://');
});

test('the list shows the state of an order however its payment ends', async ({ app, page, sandbox }) => {
  const order = orderIn(sandbox, STATUS.unpaid);
  const payWith = async (way: string) => {
    await card(page, order).getByRole('button', { name: '去支付' }).dblclick();
    await press(page, way);
  };
  await app.open('userOrder');

  await payWith('微信支付');
  await cashier(page).getByRole('button', { name: '放棄支付' }).click();
  await expect(page.getByText('沒有完成支付')).toBeVisible();
  await expect(card(page, order)).toContainText('待支付');

  await payWith('支付寶');
  await press(page, '繼續付款');
  await cashier(page, 'alipay').getByRole('button', { name: '確認支付' }).waitFor();
  settle(sandbox.world, sandbox.world.payments.at(-1)!.id);
  await cashier(page, 'alipay').getByRole('button', { name: '支付處理中' }).click();
  await expect(page.getByText('暫時無法確認支付結果')).toBeVisible();
  await press(page, '知道了');
  await expect(card(page, order)).toContainText('待發貨');
  expect(sandbox.world.payments).toHaveLength(2);

  const other = orderIn(sandbox, STATUS.unpaid);
  other.status = STATUS.timedOut;
  await card(page, other).getByRole('button', { name: '去支付' }).click();
  await press(page, '微信支付');
  await expect(page.getByText('訂單狀態已變更，請刷新後再試')).toBeVisible();
  await expect(card(page, other)).toContainText('訂單超時取消');
});

for (const [problem, cause] of [
  ['the shop has not recorded it', ({ world }: Sandbox) => Object.assign(world.payments.at(-1)!, { deliver() {} })],
  ['the order cannot be reloaded', (sandbox: Sandbox) => sandbox.answer('GET /c/order/:id', {}, { status: 502 })],
] as const)
  test(`an order shows a payment that the payment app confirms, even if ${problem}`, async ({ app, page, sandbox }) => {
    await app.open('selfProductOrderDetail', { id: orderIn(sandbox, STATUS.unpaid).id });
    await press(page, '付款');
    await press(page, '微信支付');
    const confirm = cashier(page).getByRole('button', { name: '確認支付' });
    await confirm.waitFor();
    cause(sandbox);
    await confirm.click();
    await expect(page.getByText('請稍後...')).toBeVisible();
    await expect(page.getByText('支付成功')).toBeVisible();
    await expect(page.getByText('買家已付款')).toBeVisible();
    await expect(page.getByRole('button', { name: '付款' })).toBeHidden();
  });

test('until the list of unpaid orders has reloaded, it shows a paid one as paid', async ({ app, page, sandbox }) => {
  const order = orderIn(sandbox, STATUS.unpaid);
  await app.open('userOrder', { initialPage: 1 });
  await card(page, order).getByRole('button', { name: '去支付' }).click();
  await press(page, '微信支付');
  const confirm = cashier(page).getByRole('button', { name: '確認支付' });
  await confirm.waitFor();
  holdAnswers(sandbox, LIST);
  await confirm.click();
  await expect(card(page, order)).toContainText('待發貨');
});

test('an order without an address gets one before it is paid', async ({ app, page, sandbox }) => {
  const order = ordersOf(sandbox).find(({ status, receiverId }) => status === STATUS.unpaid && receiverId === 0)!;
  const { receivers } = sandbox.world.users[0]!;
  const refused = receivers[0]!;
  const receiver = receivers[1]!;
  await app.open('selfProductOrderDetail', { id: order.id });
  await press(page, '請添加收貨地址');
  await page.getByText(refused.address).click();

  sandbox.answer('PUT /c/orders/receivers', { message: '該地區暫不配送' }, { status: 400 });
  for (const times of [1, 2]) {
    await press(page, '付款');
    await expect.poll(() => sandbox.requests('PUT /c/orders/receivers').length).toBe(times);
    await expect(page.getByText('該地區暫不配送')).toBeVisible();
  }
  sandbox.answer('PUT /c/orders/receivers', ({ usual }) => usual());
  await page.getByText(refused.address).click();
  await page.getByText(receiver.address).click();
  await expect(page.getByText(`香港特別行政區新界沙田區${receiver.address}`)).toBeVisible();

  await press(page, '付款');
  await press(page, '微信支付');
  await cashier(page).getByRole('button', { name: '放棄支付' }).click();
  await expect(page.getByText('沒有完成支付')).toBeVisible();
  await press(page, '付款');
  await press(page, '微信支付');
  await press(page, '繼續付款');
  await cashier(page).getByRole('button', { name: '確認支付' }).click();
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.getByText('買家已付款')).toBeVisible();
  await expect(page.getByRole('button', { name: '付款' })).toBeHidden();
  expect(bodiesOf(sandbox, 'PUT /c/orders/receivers')).toEqual(
    [refused, refused, receiver].map(({ id }) => ({ receiverId: id, orderId: order.id })),
  );
});

test('a paid order without an address gets the chosen one at once, and keeps it', async ({ app, page, sandbox }) => {
  const order = Object.assign(orderIn(sandbox, STATUS.paid), { receiverId: 0, Receiver: undefined });
  const receiver = sandbox.world.users[0]!.receivers[1]!;
  await app.open('selfProductOrderDetail', { id: order.id });
  await press(page, '請添加收貨地址');
  // The page reads the order again before the shop has saved the address.
  const save = holdAnswers(sandbox, 'PUT /c/orders/receivers');
  await page.getByText(receiver.address).click();
  await expect.poll(() => sandbox.requests('GET /c/order/:id').length).toBe(2);
  await expect.poll(app.awaited).toMatch(/receivers$/);
  save();
  await expect(page.getByText(receiver.address)).toBeVisible();
  // A saved address cannot be changed, so it is no button.
  await expect(page.getByRole('button', { name: /請添加收貨地址|沙田/ })).toBeHidden();
  expect(order.receiverId).toBe(receiver.id);
});

test('changes on the page of an order show in the list', async ({ app, page, sandbox }) => {
  const open = async (order: SelfOrder, button: string) => {
    await card(page, order).click();
    await expect(card(page, order)).toBeHidden();
    await press(page, button);
  };
  const unpaid = orderIn(sandbox, STATUS.unpaid);
  const shipped = orderIn(sandbox, STATUS.shipped);
  const closed = orderIn(sandbox, STATUS.cancelled);
  await app.open('userOrder');

  await open(unpaid, '取消訂單');
  sandbox.answer('POST /c/orders/self/cancel', undefined, { drop: true });
  await press(page, '確認');
  await expect(page.getByText('未能確認訂單是否已取消')).toBeVisible();
  sandbox.answer('POST /c/orders/self/cancel', ({ usual }) => usual());
  await press(page, '取消訂單');
  await press(page, '確認');
  await expect(page.getByText('取消訂單成功')).toBeVisible();
  await expect(card(page, unpaid)).toContainText('用戶取消訂單');

  await open(shipped, '確認收貨');
  await press(page, '確認');
  await expect(page.getByText('交易成功')).toBeVisible();
  await app.pressBack();
  await expect(card(page, shipped)).toContainText('已完成');

  await open(closed, '刪除訂單');
  await press(page, '確認');
  await expect(page.getByText('刪除成功')).toBeVisible();
  await expect(card(page, closed)).toHaveCount(0);
  expect(await app.routeName()).toBe('userOrder');
});

test('an order shows its real state after a refused change and after a lost answer', async ({ app, page, sandbox }) => {
  const [refused, lost] = ordersOf(sandbox).filter(({ status }) => status === STATUS.shipped);
  await app.open('userOrder');
  await expect(card(page, refused!)).toContainText('待收貨');
  refused!.status = STATUS.done;
  await card(page, refused!).getByRole('button', { name: '確認收貨' }).click();
  await press(page, '確認');
  await expect(card(page, refused!)).toContainText('已完成');

  sandbox.answer('POST /c/orders/self/sign', ({ usual }) => usual(), { status: 504 });
  await card(page, lost!).getByRole('button', { name: '確認收貨' }).click();
  await press(page, '確認');
  await expect(page.getByText('未能確認是否已收貨')).toBeVisible();
  await expect(card(page, lost!)).toContainText('已完成');
});

test('the page of an order shows its number, its product and a topped-up phone', async ({ app, page, sandbox }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const { id, Skus } = orderIn(sandbox, STATUS.paid);
  const { itemId, name } = Skus![0]!;
  await app.open('selfProductOrderDetail', { id });
  await press(page, '復制訂單編號');
  await expect(page.getByText('復制成功')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(String(id));
  await page.getByRole('link', { name }).click();
  await expect.poll(() => app.route()).toEqual({ name: 'productDetailSelf', params: { itemId: String(itemId) } });

  await app.open('selfProductOrderDetail', { id: ordersOf(sandbox).find(({ kind }) => kind === KINDS.topUp)!.id });
  await expect(page.getByText('充值號碼：61234567', { exact: true })).toBeVisible();
  await expect(page.getByText('充值面額：100元')).toBeVisible();
});

test('an order leads to the journey of its parcel', async ({ app, page, sandbox }) => {
  const order = orderIn(sandbox, STATUS.paid);
  const advance = () => moveOrder(sandbox.world, sandbox.world.users[0]!, order);
  const steps = page.getByRole('listitem');
  advance();
  await app.open('selfProductOrderDetail', { id: order.id });
  await page.getByRole('link', { name: '已發貨' }).click();
  await expect(steps).toHaveText([/已發貨/]);

  advance();
  advance();
  await app.pressBack();
  await page.getByRole('link', { name: '青衣中轉場' }).click();
  await expect(page.getByText(/^順豐：SF\d+$/)).toBeVisible();
  await expect(page.getByText('[收貨地址]香港特別行政區 香港島 灣仔區')).toBeVisible();
  await expect(steps).toHaveText([/青衣中轉場/, /葵涌倉庫/]);

  // After a change of the order, its parcel is asked for anew, too.
  await app.pressBack();
  advance();
  await press(page, '確認收貨');
  await press(page, '確認');
  await expect(page.getByRole('link', { name: '快件已離開' })).toBeVisible();

  sandbox.answer('GET /c/order/:id/delivery', { brand: 'PIGEON', status: 9, no: 'P-1' });
  await app.open('selfProductOrderExpressDetail', { id: order.id, regionId: '1', address: '海邊' });
  await expect(page.getByText('P-1', { exact: true })).toBeVisible();
  await expect(page.getByText('[收貨地址] 海邊', { exact: true })).toBeVisible();
  await expect(steps.filter({ visible: true })).toHaveCount(0);
});

test('the page after a payment leads on, and not back to itself', async ({ app, page, sandbox }) => {
  await app.open('selfProductOrderSuccess');
  await page.getByRole('button', { name: '日常線' }).first().click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'productDetailSelf', params: { gatherId: '2' } });
  await app.pressBack();
  await press(page, '查看訂單');
  await expect.poll(() => app.route()).toEqual({ name: 'userOrder', params: { initialPage: 0 } });
  // Only the first page of recommendations is loaded.
  expect(sandbox.requests('GET /c/items/gather')).toHaveLength(1);
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await app.open('selfProductOrderSuccess');
  await press(page, '返回首頁');
  await expect.poll(() => app.routeName()).toBe('HomeNews');
});
