import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { expect, test } from '../helpers/app';
import { gate, holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { drag, press } from '../helpers/touch';

const GATHER = 'GET /c/items/gather';
const SHELF = 'GET /c/user/shop/sitems';
const CHANGE = 'POST /c/user/shop/sitems';

function fillShelf({ world }: Sandbox, count: number) {
  const products = world.products.slice(0, count);
  const shelf = products.map(({ id }) => ({ sitemId: id, isSale: true }));
  world.anchorShops.set(world.users[0]!.info.ID, shelf);
  return products;
}

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** Opens the product picker. Returns a function that reads the lists of product IDs that it has handed back. */
async function openPicker(page: Page, sitemIds?: number[]) {
  const handedBack = await page.evaluateHandle((chosen) => {
    const lists: number[][] = [];
    const callBackRefresh = (ids: number[]) => lists.push(ids);
    globalThis.workbench.push('liveAddProduct', { sitemIds: chosen, callBackRefresh });
    return lists;
  }, sitemIds);
  return () => handedBack.jsonValue();
}

test.beforeEach(({ app }) => app.signIn());

test('the catalogue shows the chosen category, even if an earlier one answers late', async ({ app, page, sandbox }) => {
  // A category without a picture must not break the bar.
  sandbox.answer('GET /c/categories', async ({ usual }) => {
    const categories = (await usual()) as { category2: { extra: string }[] }[];
    categories[0]!.category2[0]!.extra = '{"image":[null]}';
    return categories;
  });
  await app.open('liveGather', { isAdd: true });
  const first = page.getByRole('group').first();
  await expect(first).toContainText(/枱燈.*店长推广预估可赚/);
  await expect(first).not.toContainText('券後價');
  expect(sandbox.requests(GATHER)[0]?.query).toEqual({
    pageNo: '1',
    pageSize: '10',
    gatherId: '3',
    needFile: 'allStock,avatars,shopSitem',
    categoryId1: '1',
    categoryId2: '105',
  });

  const late = gate();
  sandbox.answer(GATHER, ({ query, usual }) => (query.categoryId2 === '102' ? late.opened.then(usual) : usual()));
  await tab(page, '數碼潮品').click();
  await expect.poll(() => sandbox.requests(GATHER)).toHaveLength(2);
  await tab(page, '相機').click();
  await expect(first).toContainText('相機');
  await page.clock.install();
  late.open();
  await app.letTimePass();
  await expect(page.getByRole('group', { name: '耳機' })).toHaveCount(0);

  await tab(page, '數碼潮品').click();
  await expect(first).toContainText('耳機');
});

test('the catalogue for buyers has the mall’s cards, even without categories', async ({ app, page, sandbox }) => {
  sandbox.answer('GET /c/categories', []);
  sandbox.answer(GATHER, [
    { id: 5, name: '自營貨', price: 1990, extraPrice: '{"bazaar":2990}', GatherSitem: { gatherId: 3 } },
    { itemId: 8, itemTitle: '外店貨', itemPrice: 2500, couponMoney: 500 },
  ]);
  await app.open('liveGather');
  const cards = page.getByRole('article');
  await expect(cards).toHaveText([
    '自營貨HK$19.9 HK$29.9好物推薦立即購買',
    '外店貨返券HK$5券後價HK$20 好物推薦立即購買',
  ]);

  await cards.first().getByRole('button', { name: '好物推薦' }).tap();
  await expect.poll(() => app.route()).toEqual({ name: 'productDetailShare', params: { itemId: '5' } });
  await app.pressBack();
  await cards.first().getByText('自營貨').tap();
  await expect.poll(() => app.route()).toEqual({ name: 'productDetailSelf', params: { itemId: '5', gatherId: '3' } });
});

test('products are added to an empty shelf, taken off sale, put back and deleted', async ({ app, page, sandbox }) => {
  fillShelf(sandbox, 0);
  await app.open('liveMyShop');
  await expect(page.getByText('暫無任何寶貝')).toBeVisible();
  await expect(page.getByRole('button', { name: '添加寶貝' })).toBeHidden();
  await press(page, '前往添加');
  await page.getByRole('button', { name: '立即上架' }).first().dblclick();
  await expect(page.getByText('上架成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '已經上架' })).toBeDisabled();
  await app.pressBack();

  await expect(tab(page, '已上架(1)')).toBeVisible();
  await press(page, '下架');
  await expect(page.getByText('空空如也')).toBeVisible();
  await tab(page, '已下架(1)').click();
  await press(page, '上架');
  await tab(page, '已上架(1)').click();
  await press(page, '刪除');
  await press(page, '取消');
  await press(page, '刪除');
  await press(page, '確認');
  await expect(page.getByText('暫無任何寶貝')).toBeVisible();
  expect(bodiesOf(sandbox, CHANGE)).toEqual([
    { addSitems: [{ sitemId: 505, isSale: 1 }] },
    { updateSitems: [{ sitemId: 505, isSale: 0 }] },
    { updateSitems: [{ sitemId: 505, isSale: 1 }] },
    { removeSitemIds: [505] },
  ]);
});

test('a product shows its change before the lists have loaded again', async ({ app, page, sandbox }) => {
  fillShelf(sandbox, 2);
  await app.open('liveMyShop');
  await expect(page.getByRole('button', { name: '下架' })).toHaveCount(2);
  holdAnswers(sandbox, SHELF);
  await page.getByRole('button', { name: '下架' }).first().click();
  await expect(page.getByRole('button', { name: '下架' })).toHaveCount(1);

  await app.open('liveGather', { isAdd: true });
  const first = page.getByRole('button', { name: '立即上架' }).first();
  await first.waitFor();
  holdAnswers(sandbox, GATHER);
  await first.click();
  await expect(page.getByRole('button', { name: '已經上架' })).toBeDisabled();
});

test('a refused change leaves the shelf as it is', async ({ app, page, sandbox }) => {
  fillShelf(sandbox, 1);
  sandbox.answer(CHANGE, { Code: 1001, message: '商品正在直播中' });
  await app.open('liveMyShop');
  await press(page, '下架');
  await expect(page.getByText('商品正在直播中')).toBeVisible();
  await expect(tab(page, '已上架(1)')).toBeVisible();
});

test('a product that the service refuses changes no selection and reloads nothing', async ({ app, page, sandbox }) => {
  fillShelf(sandbox, 2);
  sandbox.answer(CHANGE, { Code: 1001, message: '商品已下架' });
  await openPicker(page);
  await page.getByRole('checkbox').first().tap();
  await press(page, '新增商品');
  await page.clock.install();
  await page.getByRole('button', { name: '立即上架' }).first().click();
  await expect(page.getByText('商品已下架')).toBeVisible();
  await app.pressBack();
  await app.letTimePass();
  await expect(page.getByText('已选择1件商品')).toBeVisible();
  expect(sandbox.requests(GATHER)).toHaveLength(1);
});

test('the picker hands back products in the order of taps, also after a reload', async ({ app, page, sandbox }) => {
  fillShelf(sandbox, 4);
  const handedBack = await openPicker(page);
  const cards = page.getByRole('checkbox');
  await press(page, '確認');
  await expect(page.getByText('請選擇商品')).toBeVisible();
  await cards.nth(2).tap();
  await drag(page, [195, 120], [195, 420]);
  await expect.poll(() => sandbox.requests(SHELF).length).toBe(2);

  await cards.nth(1).tap();
  await cards.nth(0).tap();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(3);
  // A second tap deselects the product.
  await cards.nth(1).tap();
  await press(page, '确认(2)');
  await expect.poll(handedBack).toEqual([[503, 501]]);
  await expect.poll(() => app.routeName()).not.toBe('liveAddProduct');
});

test('the picker begins with what was chosen before and is still on the shelf', async ({ page, sandbox }) => {
  fillShelf(sandbox, 3);
  const handedBack = await openPicker(page, [502, 509]);
  await page.getByRole('checkbox').first().tap();
  await press(page, '确认(2)');
  await expect.poll(handedBack).toEqual([[502, 501]]);
});

test('the picker loads past deleted products, and tells products of outside shops apart', async ({ page, sandbox }) => {
  const outside = (itemId: number) => ({ Sitem: { itemId, itemTitle: `外店貨${itemId}號`, itemPrice: 900 } });
  const firstPage = [outside(7), ...Array.from({ length: 9 }, () => ({ Sitem: null }))];
  sandbox.answer(SHELF, ({ query }) => ({ data: query.pageNo === '1' ? firstPage : [outside(8)] }));
  const handedBack = await openPicker(page);
  await page.getByText('外店貨8號').tap();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1);
  await press(page, '确认(1)');
  await expect.poll(handedBack).toEqual([[8]]);
});

test('the picker keeps its picks over pages and takes fifty at most', async ({ page, sandbox }) => {
  const products = fillShelf(sandbox, 51);
  const handedBack = await openPicker(page);
  for (const { name } of products) await page.getByText(name).click();
  await press(page, '确认(51)');
  await expect(page.getByText('選擇商品超出50件')).toBeVisible();
  await page.getByRole('checkbox').last().click();
  await press(page, '确认(50)');
  await expect.poll(handedBack).toEqual([products.slice(0, 50).map(({ id }) => id)]);
});
