import type { Page } from '@playwright/test';
import { pin } from '../../sandbox/live/lives';
import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { enterRoom, liveOf, LIVES } from '../helpers/liveRoom';
import { press } from '../helpers/touch';

const SHELF = 'GET /c/user/Live/sitems';
const PRODUCT = 'GET /c/items/self/one/:id';

const tiles = (page: Page) => page.getByRole('group', { name: '講解中的商品' }).getByRole('button');

const shelfProduct = (sandbox: Sandbox, index: number) =>
  sandbox.world.products.find(({ id }) => id === liveOf(sandbox, LIVES.shop).sitemIds[index])!;

test.beforeEach(({ app }) => app.signIn());

test('pins follow the anchor; one of an unknown product reloads the shelf once', async ({ app, page, sandbox }) => {
  const tell = (content: string) => sandbox.tellRoom(LIVES.shop, 'productChangeNoticeMessage', { content });
  await enterRoom(app, page, 'shop');
  await expect(tiles(page)).toHaveCount(2);

  const missingId = 99999;
  const added = sandbox.world.products[40]!;
  const live = liveOf(sandbox, LIVES.shop);
  live.sitemIds.push(added.id);
  pin(sandbox.world, live, { current: missingId, next: added.id });
  tell('{broken');
  await expect(tiles(page)).toHaveCount(1);
  await expect(tiles(page)).toHaveAccessibleName(new RegExp(added.name));
  expect(sandbox.requests(SHELF)).toHaveLength(2);

  await press(page, '商品');
  const sheet = page.getByRole('dialog', { name: '商品列表' });
  await expect(sheet).toContainText('全部7个商品');
  await expect(sheet.getByRole('button', { name: /講解中/ })).toContainText(added.name);
  live.pins = {};
  tell('');
  await expect(sheet.getByText('講解中')).toBeHidden();
  await expect(tiles(page)).toHaveCount(0);
});

test('the product list opens once it has loaded, and stays after a failed reload', async ({ app, page, sandbox }) => {
  sandbox.answer(SHELF, undefined, { drop: true });
  await enterRoom(app, page, 'shop');
  await press(page, '商品');
  await expect(page.getByText('加載失敗，請稍後再試')).toBeVisible();
  sandbox.answer(SHELF, ({ usual }) => usual());
  await press(page, '商品');
  await expect(page.getByRole('dialog', { name: '商品列表' })).toContainText('全部6个商品');

  await app.pressBack();
  const asked = sandbox.requests(SHELF).length;
  sandbox.answer(SHELF, { Code: 500, message: 'Too many connections' }, { status: 500 });
  await press(page, '商品');
  await expect.poll(() => sandbox.requests(SHELF).length).toBeGreaterThan(asked);
  await expect.poll(app.awaited).toBeUndefined();
  await expect(page.getByRole('dialog')).toHaveText(/^全部6个商品/);
});

test('a large price fits on its pin', async ({ app, page, sandbox }) => {
  shelfProduct(sandbox, 0).price = 765_432_199;
  await enterRoom(app, page, 'shop');
  const heightOf = async (price: string) => (await tiles(page).getByText(price).first().boundingBox())!.height;
  const usual = await heightOf('HK$859');
  await expect.poll(() => heightOf('HK$7654321.99')).toBeLessThanOrEqual(usual);
});

test('pins that changed while the room was disconnected show afterwards', async ({ app, page, sandbox }) => {
  await enterRoom(app, page, 'shop');
  sandbox.tellRoom(LIVES.shop, 'productChangeNoticeMessage', { content: '' });
  await expect(tiles(page)).toHaveCount(0);
  const { id, name } = shelfProduct(sandbox, 3);
  liveOf(sandbox, LIVES.shop).pins = { current: id };
  sandbox.hangUp();
  await expect(tiles(page)).toHaveAccessibleName(new RegExp(name));
});

test('the chosen SKU and quantity are ordered, and not kept for another product', async ({ app, page, sandbox }) => {
  const product = shelfProduct(sandbox, 0);
  const [first] = product.Skus!;
  product.attrs = JSON.stringify([{ name: '顏色', values: ['紅', '藍'] }]);
  product.Skus = ['紅', '藍'].map((colour, index) => ({ ...first!, id: index + 1, attrText: `顏色:${colour}` }));
  await enterRoom(app, page, 'shop');
  await tiles(page).first().click();
  const sheet = page.getByRole('dialog', { name: '選擇規格' });
  await sheet.getByText('藍', { exact: true }).click();
  await expect(sheet.getByText('已選:"藍"')).toBeVisible();
  await app.open('giftLive');
  await expect(sheet).toBeHidden();
  await app.pressBack();
  await press(page, '增加數量');
  await press(page, '確 定');
  const { id, receiptRegion } = product;
  const params = { spuId: `${id}`, skuId: '2', qty: '2', anchorId: '10013', receiptRegion };
  await expect.poll(() => app.route()).toEqual({ name: 'selfProductOrder', params });

  await app.pressBack();
  sandbox.answer(PRODUCT, { ...product, id: 1 });
  await tiles(page).last().click();
  await expect(sheet.getByRole('status')).toHaveText('1');
});

test('the product list refuses what is sold out, and shows when it is back', async ({ app, page, sandbox }) => {
  const { Skus } = shelfProduct(sandbox, 2);
  Skus.forEach((sku) => (sku.stock = 0));
  await enterRoom(app, page, 'shop');
  await press(page, '商品');
  await page.getByRole('button', { name: /商品已失效/ }).click();
  await expect(page.getByText('該商品已售罄')).toBeVisible();
  await app.pressBack();

  Skus[0]!.stock = 1;
  await press(page, '商品');
  // Only products that are in stock show a price.
  await expect(page.getByRole('dialog', { name: '商品列表' }).getByText(/^HK\$/)).toHaveCount(6);
});

test('a product without a choice is ordered at once, unless none is left', async ({ app, page, sandbox }) => {
  const product = shelfProduct(sandbox, 0);
  const sku = product.Skus[0]!;
  await enterRoom(app, page, 'shop');
  for (const Skus of [[], [{ ...sku, stock: 0 }]]) {
    sandbox.answer(PRODUCT, { ...product, Skus });
    await tiles(page).first().click();
    await expect(page.getByText('商品庫存不足')).toBeVisible();
    await expect(page.getByText('商品庫存不足')).toBeHidden();
  }

  // If there is nothing to choose, the service may send `attrs` as an array.
  sandbox.answer(PRODUCT, { ...product, attrs: [{ id: 1 }], Skus: [sku, { ...sku, id: 2 }] });
  await tiles(page).first().click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'selfProductOrder', params: { skuId: `${sku.id}` } });
});

test('a press counts for the pressed product, even if the list changes meanwhile', async ({ app, page, sandbox }) => {
  await enterRoom(app, page, 'shop');
  const { id, name } = shelfProduct(sandbox, 2);
  const release = holdAnswers(sandbox, SHELF);
  liveOf(sandbox, LIVES.shop).sitemIds.shift();
  await press(page, '商品');
  const sheet = page.getByRole('dialog', { name: '商品列表' });
  const row = sheet.getByRole('button', { name: new RegExp(name) });
  // Waits until the sheet has opened. The paused clock then delays the action of the press.
  await row.click({ trial: true });
  await app.stopClock();
  await row.click();
  release();
  await expect(sheet).toContainText('全部5个商品');
  await page.clock.runFor(1000);
  await expect.poll(() => sandbox.requests(PRODUCT).map(({ path }) => path.split('/').pop())).toEqual([`${id}`]);
});

test('a product that arrives after the room was left orders nothing', async ({ app, page, sandbox }) => {
  // With a single SKU, the press leads directly to the order page.
  shelfProduct(sandbox, 0).Skus.length = 1;
  const release = holdAnswers(sandbox, PRODUCT);
  await enterRoom(app, page, 'shop');
  await tiles(page).first().click();
  await expect.poll(() => sandbox.requests(PRODUCT)).toHaveLength(1);
  await app.open('giftLive');
  await page.clock.install();
  release();
  await app.letTimePass();
  expect(await app.routeName()).toBe('giftLive');
});
