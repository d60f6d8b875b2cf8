import type { Page } from '@playwright/test';
import { type App, expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { scrollTo } from '../helpers/news';
import { press } from '../helpers/touch';

const SEARCH = 'GET /c/items/search';
const MIX = 'GET /c/items/gatherMix';
const TOP = 'GET /c/items/top';
const PRODUCT = 'GET /c/items/self/one/:id';

const field = (page: Page) => page.getByPlaceholder('輸入商品信息').last();
const product = (id: number) => ({ id, name: `貨品${id}號`, price: 1999 });
const productsFrom = (first: number, count = 10) => Array.from({ length: count }, (_, index) => product(first + index));
const cards = (page: Page) => page.getByRole('article');

async function search(page: Page, text: string) {
  await field(page).fill(text);
  await field(page).press('Enter');
}

async function returnFromResults(app: App, word: string) {
  await expect.poll(() => app.route()).toEqual({ name: 'bijiaSearchResult', params: { search: word } });
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('bijiaSearch');
}

test('the last ten searches are remembered, newest first, until they are cleared', async ({ app, page }) => {
  await app.open('bijiaSearch');
  const history = page.getByRole('region', { name: '搜索結果' });
  await search(page, '  ');
  await expect(page.getByText('搜索內容不能為空')).toBeVisible();
  await search(page, '口紅😀');
  await expect(page.getByText('搜索內容不能包含非法字符')).toBeVisible();
  await expect(history).toBeHidden();

  const words = Array.from({ length: 11 }, (_, index) => `杯 ${index}`);
  for (const word of words) {
    await search(page, ` ${word} `);
    await returnFromResults(app, word);
  }
  // Popular searches, unlike earlier ones, are not remembered.
  await press(page, '口紅');
  await returnFromResults(app, '口紅');
  await press(page, '杯 5');
  await returnFromResults(app, '杯 5');
  await app.start();
  await app.open('bijiaSearch');
  await expect(history).toHaveText('搜索結果杯 5杯 10杯 9杯 8杯 7杯 6杯 4杯 3杯 2杯 1');

  await press(page, '清除歷史記錄');
  await press(page, '確認');
  await expect(page.getByText('清除成功！')).toBeVisible();
  await expect(history).toBeHidden();
});

test('a page that still loads for the old keyword does not show under the new one', async ({ app, page, sandbox }) => {
  const old = gate();
  sandbox.answer(SEARCH, async ({ query: { keyword, pageNo } }) => {
    if (keyword === '新') return productsFrom(901, 2);
    if (pageNo === '1') return productsFrom(1);
    await old.opened;
    return productsFrom(11);
  });
  await app.open('bijiaSearchResult', { search: '舊' });
  await expect(cards(page).first()).toContainText('貨品1號');
  // The same keyword is not requested again.
  await press(page, '搜索');
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 3000);
  await expect.poll(() => sandbox.requests(SEARCH).length).toBe(2);
  await search(page, '新');
  await expect(cards(page)).toHaveText([/貨品901號/, /貨品902號/]);
  await page.clock.install();
  old.open();
  await app.letTimePass();
  await expect(page.getByText('沒有更多了')).toBeVisible();
  await expect(cards(page)).toHaveCount(2);
  expect(sandbox.requests(SEARCH).map(({ query }) => query)).toEqual([
    { pageNo: '1', pageSize: '10', keyword: '舊', type: '1' },
    { pageNo: '2', pageSize: '10', keyword: '舊', type: '1' },
    { pageNo: '1', pageSize: '10', keyword: '新', type: '1' },
  ]);
});

test("a gather's own products come first, then the outside shop's, page by page", async ({ app, page, sandbox }) => {
  const outside = (first: number, count: number) =>
    Array.from({ length: count }, (_, index) => ({ item_basic_info: { title: `外店貨${first + index}號` } }));
  sandbox.answer(MIX, productsFrom(1, 3));
  sandbox.answer(TOP, ({ query }) =>
    query.minId === '1' ? { data: outside(1, 10), minId: 555 } : { data: outside(11, 1), minId: 777 },
  );
  await app.open('productList', { gatherId: '5', hdkCid: '104' });
  await expect(page.getByRole('heading', { name: '數碼潮品' })).toBeVisible();
  await expect(cards(page).nth(3)).toContainText('外店貨1號');
  await scrollTo(page, page.getByText('沒有更多了'));
  await expect(cards(page).last()).toContainText('外店貨11號');
  const wanted = { nav: '3', back: '10', sort: '0', cId: '104', pageSize: '10' };
  expect(sandbox.requests(TOP).map(({ query }) => query)).toEqual([
    { ...wanted, pageNo: '1', minId: '1' },
    { ...wanted, pageNo: '2', minId: '555' },
  ]);
});

test('the poster shows who recommends what, and is saved as a picture', async ({ app, page, sandbox }) => {
  await app.signIn();
  sandbox.answer(PRODUCT, undefined, { drop: true });
  await app.open('productDetailShare', { itemId: '501' });
  await expect(page.getByText('網絡錯誤')).toBeVisible();
  // `extraPrice` contains the market price, which the poster leaves out if there is none.
  sandbox.answer(PRODUCT, async ({ usual }) => ({ ...((await usual()) as object), price: 990, extraPrice: '' }));
  await press(page, '重試');
  const sharer = sandbox.world.users[0]!.info.NickName;
  const poster = page.getByRole('figure', { name: '海報' });
  await expect(poster).toHaveText(`${sharer}HK$9.9${sandbox.world.products[0]!.name}`);
  const saved = page.waitForEvent('download');
  await press(page, '保存到相冊');
  expect((await saved).suggestedFilename()).toMatch(/\.jpg$/);
  await expect(page.getByText('圖片保存成功')).toBeVisible();
});
