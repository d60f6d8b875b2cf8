import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { gate, holdAnswers, holdOldAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { drag, press } from '../helpers/touch';
import { expectMoving } from '../helpers/video';

const UPDATE = 'PUT /c/shopCar/update';
const CART = 'GET /c/shopCar/query';
const PRODUCT = 'GET /c/items/self/one/:id';
const SHIRT = 501;

const ATTRS = JSON.stringify([
  { name: '1_顏色', values: ['珊瑚紅', '海藍'] },
  { name: '2_尺碼', values: ['S', 'M'] },
]);

/** Turns the first product into a shirt in two colours and two sizes. The blue one in M is sold out. */
function stockShirts(sandbox: Sandbox) {
  const shirt = sandbox.world.products.find(({ id }) => id === SHIRT)!;
  const sku = shirt.Skus[0]!;
  const Skus = [
    { ...sku, id: 1, attrText: '2_尺碼:S,1_顏色:珊瑚紅', price: 9900, stock: 9 },
    { ...sku, id: 2, attrText: '1_顏色:珊瑚紅,2_尺碼:M', price: 10900, stock: 9 },
    { ...sku, id: 3, attrText: '1_顏色:海藍,2_尺碼:S', price: 11950, stock: 2 },
    { ...sku, id: 4, attrText: '1_顏色:海藍,2_尺碼:M', price: 12900, stock: 0 },
  ];
  return Object.assign(shirt, { name: '純棉T恤', price: 9900, attrs: ATTRS, Skus });
}

const sheet = (page: Page) => page.getByRole('dialog', { name: '選擇規格' });
const value = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });

test('the price and the available values follow the choice; it goes into the cart', async ({ app, page, sandbox }) => {
  stockShirts(sandbox);
  sandbox.world.users[0]!.cart = {};
  await app.signIn();
  await app.open('productDetailSelf', { itemId: String(SHIRT) });
  await press(page, '加購物車');
  await expect(sheet(page)).toContainText('HK$99請選擇 顏色 尺碼');
  await sheet(page).getByRole('button', { name: '加購物車' }).click();
  await expect(page.getByText('請選擇 顏色 尺碼'), 'in the sheet and as a toast').toHaveCount(2);

  await value(page, '海藍').click();
  await expect(value(page, 'M')).toBeDisabled();
  await value(page, 'S').click();
  await expect(sheet(page)).toContainText('HK$119.5已選:"海藍""S"');
  await press(page, '增加數量');
  await sheet(page).getByRole('button', { name: '加購物車' }).click();
  await expect(page.getByRole('button', { name: '購物車，2件' })).toBeVisible();
  await expect(sheet(page)).toBeHidden();

  // Only two pieces are in stock.
  await press(page, '加購物車');
  await expect(value(page, '海藍')).toBeChecked();
  await sheet(page).getByRole('button', { name: '加購物車' }).click();
  await expect(page.getByText('庫存不足')).toBeVisible();
  await expect(page.getByRole('button', { name: '購物車，2件' })).toBeVisible();
  expect(bodiesOf(sandbox, UPDATE)).toEqual(Array(2).fill({ skuId: 3, num: 2 }));

  await press(page, '購物車，2件');
  await expect(page.getByText('顏色:海藍')).toBeVisible();
  await expect(page.getByText('119.50').first()).toBeVisible();
  await page.getByText('顏色:海藍').click();
  await expect.poll(() => app.routeName()).toBe('productDetailSelf');
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('cart');
});

test('the chosen SKU is ordered; a return resets everything but the quantity', async ({ app, page, sandbox }) => {
  const shirt = stockShirts(sandbox);
  await app.signIn();
  await app.open('productDetailSelf', { id: String(SHIRT), anchorId: '77' });
  await press(page, '立即購買');
  await value(page, 'M').click();
  await expect(value(page, '海藍')).toBeDisabled();
  await value(page, '珊瑚紅').click();
  await press(page, '增加數量');
  await press(page, '確 定');
  const params = { spuId: '501', skuId: '2', qty: '2', receiptRegion: shirt.receiptRegion, anchorId: '77' };
  await expect.poll(() => app.route()).toEqual({ name: 'selfProductOrder', params });
  await expect(page.getByText('HK$109').first()).toBeVisible();
  await expect(page.getByText('尺碼:M')).toBeVisible();

  shirt.price = 8800;
  await app.pressBack();
  await expect(page.getByText('HK$88').first()).toBeVisible();
  await press(page, '立即購買');
  await expect(value(page, '珊瑚紅')).not.toBeChecked();
  await expect(sheet(page).getByRole('status')).toHaveText('2');
});

test('a product that loads anew while the buyer chooses leaves the choice alone', async ({ app, page, sandbox }) => {
  const shirt = stockShirts(sandbox);
  await app.signIn();
  await app.open('productDetailSelf', { itemId: String(SHIRT) });
  await expect(page.getByText('HK$99').first()).toBeVisible();
  await app.open('about');
  shirt.price = 8800;
  const release = holdAnswers(sandbox, PRODUCT);
  await app.pressBack();
  await press(page, '立即購買');
  await value(page, 'M').click();
  release();
  await expect(page.getByText('HK$88').first()).toBeVisible();
  await expect(value(page, 'M')).toBeChecked();
});

test('an added product stays in the cart when an older answer arrives late', async ({ app, page, sandbox }) => {
  // With a single SKU, the button adds the product without a sheet.
  stockShirts(sandbox).Skus!.length = 1;
  sandbox.world.users[0]!.cart = { [sandbox.world.products[4]!.Skus[0]!.id]: 1 };
  await app.signIn();
  const release = holdOldAnswers(sandbox, CART);
  await app.open('productDetailSelf', { itemId: String(SHIRT) });
  await press(page, '加購物車');
  await expect(page.getByRole('button', { name: '購物車，2件' })).toBeVisible();
  release();
  // The first response is outdated by the change, so the app requests the cart again.
  await expect.poll(() => sandbox.requests(CART)).toHaveLength(2);
  await page.getByRole('button', { name: /^購物車，/ }).click();
  await expect(page.getByText('尺碼:S,顏色:珊瑚紅')).toBeVisible();
});

test('a double press adds one piece, even if the new cart cannot be loaded', async ({ app, page, sandbox }) => {
  const product = sandbox.world.products.find(({ Skus }) => Skus.length === 1)!;
  await page.clock.install();
  await app.signIn();
  await app.open('productDetailSelf', { itemId: String(product.id) });
  await expect(page.getByRole('button', { name: '購物車，4件' })).toBeVisible();
  // The shop may answer with plain text instead of the new cart. The app then requests the cart, which fails here.
  const { open, opened } = gate();
  sandbox.answer(UPDATE, ({ usual }) => opened.then(usual).then(() => 'OK'));
  sandbox.answer(CART, { Code: 500, Msg: 'panic' } as never, { status: 500 });
  const add = page.getByRole('button', { name: '加購物車' });
  await add.dblclick();
  await expect(add).toHaveAttribute('aria-busy', 'true');
  open();
  await expect(page.getByRole('button', { name: '購物車，5件' })).toBeVisible();
  await app.letTimePass();
  expect(bodiesOf(sandbox, UPDATE)).toEqual([{ skuId: product.Skus[0]!.id, num: 1 }]);
});

test('a product with one SKU needs no sheet, and cannot be bought when sold out', async ({ app, page, sandbox }) => {
  const product = sandbox.world.products.find(({ Skus }) => Skus.length === 1)!;
  const sku = product.Skus[0]!;
  sku.stock = 1;
  await app.signIn();
  await app.open('productDetailSelf', { itemId: String(product.id) });
  await press(page, '立即購買');
  const params = { skuId: String(sku.id), qty: '1' };
  await expect.poll(() => app.route()).toMatchObject({ name: 'selfProductOrder', params });

  sku.stock = 0;
  product.price = 8800;
  await app.pressBack();
  await expect(page.getByText('HK$88').first()).toBeVisible();
  await press(page, '立即購買');
  await expect(page.getByText('商品庫存不足')).toBeVisible();
  expect(sandbox.requests(UPDATE)).toEqual([]);
});

test('a visitor sees the product, and signs in for everything else', async ({ app, page }) => {
  await app.open('productDetailSelf', { itemId: String(SHIRT) });
  for (const name of ['好物推薦', '加購物車', '立即購買', '購物車，0件']) {
    await press(page, name);
    await expect.poll(() => app.routeName()).toBe('Login');
    await app.pressBack();
    await expect.poll(() => app.routeName()).toBe('productDetailSelf');
  }
  await press(page, '首頁');
  await expect.poll(() => app.routeName()).toBe('HomeShop');
});

test('the videos stand before the pictures, which open at the one that was tapped', async ({ app, page, sandbox }) => {
  const picture = (number: number) => ({ u: `${sandbox.url}/pictures/productShot/501-${number}.jpg` });
  const unsupported = { u: `${sandbox.url}/a.webp` };
  sandbox.world.products[0]!.medias = JSON.stringify([picture(1), unsupported, picture(2)]);
  await app.open('productDetailSelf', { itemId: String(SHIRT) });
  const media = page.getByRole('group', { name: '商品圖片' });
  await expect(media).toContainText('1/3');
  await press(page, '播放視頻');
  await expectMoving(page);
  await press(page, '關閉');
  await expect(page.getByRole('dialog')).toBeHidden();

  for (const place of ['2/3', '3/3']) {
    await drag(page, [330, 300], [60, 300]);
    await expect(media).toContainText(place);
  }
  await media.getByRole('button', { name: '查看大圖' }).last().click();
  await expect(page.getByRole('dialog', { name: '圖片' })).toContainText('2 / 2');
});

test('a product that could not be loaded says so and comes at a tap', async ({ app, page, sandbox }) => {
  sandbox.answer(PRODUCT, undefined, { drop: true });
  await app.open('productDetailSelf', { itemId: String(SHIRT) });
  await expect(page.getByText('商品加載失敗')).toBeVisible();
  sandbox.reset();
  await press(page, '重試');
  await expect(page.getByRole('heading', { name: '商品詳情' })).toBeVisible();
  await expect(page.getByText('商品加載失敗')).toBeHidden();
});
