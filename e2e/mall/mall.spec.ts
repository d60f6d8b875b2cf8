import type { Page } from '@playwright/test';
import { DAY } from '../../sandbox/durations';
import { STATUS } from '../../sandbox/live/samples';
import { type App, expect, test } from '../helpers/app';
import { gate, holdAnswers } from '../helpers/gate';
import { scrollTo } from '../helpers/news';
import { drag, press } from '../helpers/touch';

const ACTIVITIES = 'GET /c/home/activities';
const MIX = 'GET /c/items/gatherMix';

const openMall = (page: Page) => page.getByRole('tab', { name: 'MALL' }).click();
const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name });
const region = (page: Page, name: string) => page.getByRole('region', { name });

async function returnFrom(app: App, name: string, params?: object) {
  await expect.poll(() => app.route()).toMatchObject(params ? { name, params } : { name });
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('HomeShop');
}

/** Three quarters of the pieces are sold. */
const STOCK = { showNumSales: 30, allStock: 10 };
const product = (id: number, more?: object) => ({ id, name: `貨品${id}號`, price: 1999, ...STOCK, ...more });
/** The `openType` of a flash sale. */
const SELLING = 2;
const UPCOMING = 3;
/** A slot of the flash sale or a day of the group buy, some days from now; `autoShow: 1` selects it by default. */
const slot = (days: number, Sitem: object[], more?: { openType?: number; autoShow?: number }) => ({
  startAt: new Date(Date.now() + days * DAY).toISOString(),
  Sitem,
  openType: 0,
  autoShow: 0,
  ...more,
});

// Starts the app also for the tests that use only its page.
test.beforeEach(({ app }) => expect.poll(() => app.routeName()).toBe('HomeNews'));

test('a visitor finds every block, and each leads where it says', async ({ app, page, sandbox }) => {
  await openMall(page);
  await press(page, '點擊搜索商品');
  await returnFrom(app, 'bijiaSearch');
  await press(page, '個人中心');
  await returnFrom(app, 'vendoraCenter');
  await press(page, '購物車');
  await returnFrom(app, 'Login');
  await press(page, '數碼潮品');
  await returnFrom(app, 'productList', { gatherId: '5' });
  await link(page, '新人活動').click();
  await returnFrom(app, 'productList', { gatherId: '1' });
  await page.getByText('更多甄選').click();
  await returnFrom(app, 'productList', { gatherId: '2' });
  await region(page, 'Kestro甄選').getByRole('link').first().click();
  await returnFrom(app, 'productDetailSelf', { itemId: '504', gatherId: '2' });
  await link(page, sandbox.world.products[0]!.name).last().click();
  await returnFrom(app, 'productDetailSelf', { itemId: '501', gatherId: '1' });

  // A press on the open tab scrolls to the top.
  await openMall(page);
  await expect(page.getByText('家居生活')).toBeInViewport();
  await page.getByText('更多直播').click();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
});

test('the badge, the welcome and the earnings follow the login', async ({ app, page, sandbox }) => {
  await openMall(page);
  const buyers = region(page, '團購').getByRole('link').first().getByRole('img', { name: '買家' });
  await expect(link(page, '新人活動')).toBeVisible();
  await expect(buyers).toHaveCount(5);
  await expect(page.getByText('推广预估可赚')).toHaveCount(0);

  // Of the four pieces in the cart, two can no longer be bought.
  sandbox.world.products[4]!.Skus[0]!.stock = 0;
  await app.signIn();
  await expect(page.getByRole('button', { name: '購物車' })).toHaveText('2');
  await expect(link(page, '新人活動')).toBeHidden();
  // Shop owners see fewer buyers, to make room for their earnings.
  await expect(buyers).toHaveCount(4);
  await expect(page.getByText(/^店长推广预估可赚HK\$\d+\.\d\d$/)).toHaveCount(2);
});

test('lives are asked for at each visit and open by their state', async ({ app, page, sandbox }) => {
  const lives = [STATUS.notice, STATUS.living, STATUS.replay, STATUS.resting].map((status, index) => ({
    id: index + 1,
    status,
    theme: `直播${index + 1}`,
    popularValue: 80,
    predictTime: Date.parse('2030-01-01T21:05+08:00'),
  }));
  await app.signIn();
  sandbox.answer('GET /c/livePlayer', { data: lives });
  await openMall(page);
  const cards = region(page, '推薦視頻直播').getByRole('link');
  await expect(cards).toHaveText(['預告21:05开播直播1', '直播中80人直播2', '回放80人看过直播3', '80人直播4']);

  sandbox.answer('GET /c/livePlayer', { data: [] });
  await cards.first().click();
  await returnFrom(app, 'liveNoticeInfo', { id: 1 });
  await expect(page.getByText('推薦視頻直播')).toBeHidden();
});

test('an activity without a link opens its own page; only three tiles show', async ({ app, page, sandbox }) => {
  const image = `${sandbox.url}/pictures/activityTile/sound.webp`;
  sandbox.answer(ACTIVITIES, {
    activityCapsule: [{ id: 12, image, href: '' }],
    activityTile: [1, 2, 3, 4].map((id) => ({ id, image })),
  });
  await openMall(page);
  await expect(link(page, '專題活動')).toHaveCount(3);
  // The picture keeps its ratio of 375 to 233, and fills the page's width of 390.
  await expect.poll(async () => (await link(page, '推廣活動').boundingBox())?.height).toBeCloseTo((390 * 233) / 375, 0);
  await link(page, '推廣活動').click();
  await returnFrom(app, 'webview', { source: { uri: `${sandbox.url}/activity/12` } });
});

test('the flash sale shows the state of slots and products; a pull keeps the slot', async ({ app, page, sandbox }) => {
  const listed = product(1, { GatherSitem: { gatherId: 3, sitemId: 1 } });
  const gone = product(2, { showNumSales: 40, allStock: 0 });
  const outside = { itemId: 8, itemTitle: '外店貨', itemPrice: 5000, couponMoney: 1000, showNumSales: 0, allStock: 9 };
  const slots = [
    slot(-1, [product(3)], { openType: UPCOMING }),
    slot(0, [listed, gone, outside], { openType: SELLING, autoShow: 1 }),
    slot(1, [product(4), gone], { openType: UPCOMING }),
  ];
  sandbox.answer(ACTIVITIES, { activitySeckill: slots });
  await openMall(page);
  const sale = region(page, '限時秒殺');
  const cards = sale.getByRole('article');
  await expect(sale.getByRole('tab')).toHaveText([/昨日精選/, /搶購中/, /即將開搶/]);
  // The shop adds 50 points to shares of up to one half: 30 of 40 stay 75%, and 0 of 9 become 50%.
  await expect(cards).toHaveText([
    '貨品1號已售75%限量40件HK$19.99立即搶',
    '貨品2號已售100%40件已抢完HK$19.99已搶完',
    '外店貨已售50%限量9件HK$40.00立即搶',
  ]);
  await cards.first().tap();
  await expect.poll(() => app.route()).toEqual({ name: 'productDetailSelf', params: { itemId: '1' } });
  await app.pressBack();

  await sale.getByRole('tab').last().tap();
  await expect(cards).toHaveText([/^貨品4號限量40件\d\d:\d\d开抢HK\$19.99即將開搶$/, /即將開搶$/]);
  await cards.first().tap();
  await expect(page.getByText('預告商品 即將開搶')).toBeVisible();
  await cards.last().tap();
  await expect(page.getByText('該商品已售罄')).toBeVisible();

  // The service no longer lists yesterday's slot.
  sandbox.answer(ACTIVITIES, { activitySeckill: [slots[1], { ...slots[2], Sitem: [product(5)] }] });
  await openMall(page);
  await expect(page.getByText('推薦視頻直播')).toBeInViewport();
  // Retried, because pull-to-refresh only works once the list has scrolled to its top.
  await expect(async () => {
    await drag(page, [195, 120], [195, 420]);
    await expect(cards).toHaveText([/^貨品5號/], { timeout: 2000 });
  }).toPass();
});

test('a flash sale is updated at each visit, and when a product is pressed too early', async ({ page, sandbox }) => {
  const answer = (openType: number) =>
    sandbox.answer(ACTIVITIES, { activitySeckill: [slot(0, [product(1)], { openType, autoShow: 1 })] });
  const card = region(page, '限時秒殺').getByRole('article');
  answer(UPCOMING);
  await openMall(page);
  await expect(card).toHaveText(/即將開搶$/);
  answer(SELLING);
  await card.tap();
  await expect(card).toHaveText(/立即搶$/);
  await page.getByRole('tab', { name: '首頁' }).click();
  answer(UPCOMING);
  await openMall(page);
  await expect(card).toHaveText(/即將開搶$/);
});

test('a mall that was left while it loaded is not requested twice', async ({ page, sandbox }) => {
  const release = holdAnswers(sandbox, ACTIVITIES);
  await openMall(page);
  await expect.poll(() => sandbox.requests(ACTIVITIES)).toHaveLength(1);
  await page.getByRole('tab', { name: '首頁' }).click();
  await openMall(page);
  release();
  await expect(region(page, '限時秒殺')).toBeVisible();
  expect(sandbox.requests(ACTIVITIES)).toHaveLength(1);
});

test('a press counts for the pressed product, even if the sale changes meanwhile', async ({ app, page, sandbox }) => {
  const selling = { openType: SELLING, autoShow: 1 };
  sandbox.answer(ACTIVITIES, { activitySeckill: [slot(0, [product(1), product(2), product(3)], selling)] });
  await openMall(page);
  const second = region(page, '限時秒殺').getByRole('article').filter({ hasText: '貨品2號' });
  await expect(second).toBeVisible();
  await page.getByRole('tab', { name: '首頁' }).click();
  const changed = gate();
  const fewer = { activitySeckill: [slot(0, [product(2), product(3)], selling)] };
  sandbox.answer(ACTIVITIES, () => changed.opened.then(() => fewer));
  await openMall(page);
  // Waits until the card no longer moves. The paused clock then delays the action of the press.
  await second.click({ trial: true });
  await app.stopClock();
  await second.click();
  changed.open();
  await expect(page.getByText('貨品1號')).toHaveCount(0);
  await page.clock.runFor(1000);
  await expect.poll(() => app.route()).toMatchObject({ name: 'productDetailSelf', params: { itemId: '2' } });
});

test('the group buy opens the day that is tapped; tomorrow cannot be bought yet', async ({ app, page, sandbox }) => {
  const popular = product(1, { showNumSales: 10, allStock: 30, extra: '{"followNum":12345}' });
  sandbox.answer(ACTIVITIES, { activityGroupBuy: [slot(-1, [popular]), slot(0, []), slot(1, [product(2)])] });
  await openMall(page);
  const tabs = region(page, '團購').getByRole('tab');
  const cards = region(page, '團購').getByRole('link');
  await expect(tabs).toHaveText(['昨日團品爆款返場', '今日團品火爆開團中', '明日預告即將開團']);
  await expect(cards).toHaveCount(0);

  await tabs.last().click();
  await link(page, /貨品2號.*即將開團/).click();
  await expect(page.getByText('預告商品 即將開團')).toBeVisible();
  await tabs.first().click();
  await expect(cards).toHaveText('貨品1號關註人數 1.2萬HK$19.99已搶10件立即購買');
  // A quarter is sold, and the shop adds 50 points.
  await expect(cards.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '75');
  // The tab stays selected when its slot starts at another time than before.
  sandbox.answer(ACTIVITIES, { activityGroupBuy: [slot(-1, [product(3)]), slot(0, [])] });
  await cards.click();
  await returnFrom(app, 'productDetailSelf', { itemId: '1' });
  await expect(cards).toHaveText(/^貨品3號/);
});

test("tomorrow's group can be bought after midnight, once somebody presses it", async ({ app, page, sandbox }) => {
  sandbox.answer(ACTIVITIES, { activityGroupBuy: [slot(1, [product(2)], { autoShow: 1 })] });
  await openMall(page);
  await expect(link(page, /貨品2號.*即將開團/)).toBeVisible();
  await page.clock.setSystemTime(Date.now() + DAY);
  await link(page, /貨品2號.*即將開團/).click();
  await link(page, /貨品2號.*立即購買/).click();
  await returnFrom(app, 'productDetailSelf', { itemId: '2' });
});

test('the best list continues after a failed page, and opens outside items', async ({ page, sandbox }) => {
  const outside = {
    item_basic_info: { title: '外店貨' },
    publish_info: { coupon_share_url: '//shop.example/coupon', click_url: '//shop.example/item' },
  };
  const isBestList = ({ pageSize }: Record<string, string>) => pageSize === '5';
  let isDown = true;
  sandbox.answer(ACTIVITIES, {});
  sandbox.answer(MIX, ({ query }) => {
    if (!isBestList(query)) return [];
    if (query.pageNo === '1') return [product(1), product(2), null, product(4), product(5)];
    return isDown ? { Code: 1001 } : [product(6, { price: 0 }), outside];
  });
  await openMall(page);
  await scrollTo(page, page.getByText('加載失敗，點擊重試'));
  isDown = false;
  await press(page, '加載失敗，點擊重試');
  await scrollTo(page, page.getByText('沒有更多了'));
  await expect(page.getByRole('article').filter({ hasText: '貨品6號' })).toContainText('HK$ 0.00');
  const queries = sandbox.requests(MIX).map(({ query }) => query);
  const bestList = { pageSize: '5', gatherId: '1', needFile: 'allStock' };
  expect(queries.filter(isBestList)).toEqual(['1', '2', '2'].map((pageNo) => ({ pageNo, ...bestList })));

  await page.context().route('https://shop.example/**', (route) => route.fulfill({ body: '' }));
  const opened = page.context().waitForEvent('page');
  const outsideCard = page.getByRole('article').last();
  await expect(outsideCard).toHaveText('外店貨');
  await outsideCard.click();
  await expect(await opened).toHaveURL('https://shop.example/coupon');
});

test('a retry loads the whole mall, also after a start without a network', async ({ page, sandbox }) => {
  for (const path of [ACTIVITIES, MIX, 'GET /c/sysconfigs/all'] as const)
    sandbox.answer(path, undefined, { drop: true });
  await page.reload();
  await openMall(page);
  await expect(page.getByText('加載失敗，請檢查網絡')).toBeVisible();
  sandbox.reset();
  await press(page, '重試');
  for (const title of ['家居生活', 'Kestro甄選', '限時秒殺', '精選好貨'])
    await expect(page.getByText(title, { exact: true })).toBeVisible();
});
