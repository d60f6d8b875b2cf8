import type { Page } from '@playwright/test';
import { signInElsewhere } from '../helpers/account';
import { type App, expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { danmu, enterRoom, liveOf, LIVES, switchGiftsOn } from '../helpers/liveRoom';
import { bodiesOf } from '../helpers/requests';
import { press } from '../helpers/touch';

const ORDER = 'POST /c/orders/gift';
const PAY = 'POST /c/orders/gift/pay';
const COINS = 674;
const BEAR = { id: 3, price: 5 };

const sheet = (page: Page) => page.getByRole('dialog', { name: '禮物' });

async function choose(page: Page, gift: string) {
  const cell = page.getByRole('radio', { name: gift });
  // A press that comes right after scrolling to the gift's page may not count.
  await expect(async () => {
    await cell.click();
    await expect(cell).toBeChecked({ timeout: 2000 });
  }).toPass();
}

/** Restarts the app, which then loads what a test has changed in its code or data, and presses the room's gift button. */
async function restartAndOpenGifts(app: App, page: Page) {
  await app.start();
  await enterRoom(app, page, 'gift');
  await press(page, '禮物');
}

test.beforeEach(async ({ app, page }) => {
  await switchGiftsOn(page);
  await app.signIn();
  await restartAndOpenGifts(app, page);
  await expect(page.getByRole('button', { name: `金幣 ${COINS}` })).toBeVisible();
});
// Code that is still being fetched must not fail the test.
test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }));

test('gifts that did not load at the start load with the sheet', async ({ app, page, sandbox }) => {
  sandbox.answer('GET /c/liveGifts', undefined, { drop: true });
  await restartAndOpenGifts(app, page);
  await expect(page.getByText('禮物加載失敗，請稍後再試')).toBeVisible();
  sandbox.answer('GET /c/liveGifts', ({ usual }) => usual());
  await press(page, '禮物');
  await expect(page.getByRole('radio', { name: '小熊' })).toBeVisible();
});

test('no balance shows before it has loaded', async ({ app, page, sandbox }) => {
  const release = holdAnswers(sandbox, '/UserHandler/AmountStat');
  await restartAndOpenGifts(app, page);
  await expect(page.getByRole('button', { name: '金幣 --' })).toBeVisible();
  release();
  await expect(page.getByRole('button', { name: `金幣 ${COINS}` })).toBeVisible();
});

test('the sheet opens again at the selected gift', async ({ app, page, sandbox }) => {
  // The ninth gift stands on the second page.
  const { liveGifts } = sandbox.world;
  liveGifts.push({ ...liveGifts[0]!, id: 90, name: '城堡' });
  await restartAndOpenGifts(app, page);
  await choose(page, '城堡');
  await app.pressBack();
  await expect(sheet(page)).toBeHidden();
  await press(page, '禮物');
  await expect(page.getByRole('radio', { name: '城堡' })).toBeInViewport();
});

test('a second press while the payment is pending sends no second gift', async ({ page, sandbox }) => {
  const release = holdAnswers(sandbox, PAY);
  await choose(page, '小熊');
  await press(page, '增加');
  await expect(page.getByRole('button', { name: '數量 2' })).toBeVisible();
  await press(page, '贈送');
  await expect.poll(() => sandbox.requests(PAY)).toHaveLength(1);
  await press(page, '贈送');
  // The app handles presses in order, so once this one has an effect, the previous one is finished.
  await choose(page, '香檳');
  release();

  await expect(sheet(page)).toBeHidden();
  await expect(danmu(page)).toContainText(/送出小熊\s+x2/);
  const { id: liveId, userId: followId } = liveOf(sandbox, LIVES.gift);
  expect(bodiesOf(sandbox, ORDER)).toEqual([{ giftId: BEAR.id, num: 2, liveId, followId }]);
  await press(page, '禮物');
  await expect(page.getByRole('button', { name: `金幣 ${COINS - 2 * BEAR.price}` })).toBeVisible();
  await expect(page.getByRole('button', { name: '數量 2' })).toBeVisible();
});

test('a pending gift is not sent again after the viewer has left and come back', async ({ app, page, sandbox }) => {
  const release = holdAnswers(sandbox, ORDER);
  await choose(page, '小熊');
  await press(page, '贈送');
  await expect.poll(() => sandbox.requests(ORDER)).toHaveLength(1);
  await page.evaluate(() => globalThis.workbench.navigate('HomeNews'));
  await enterRoom(app, page, 'gift');
  await press(page, '禮物');
  await choose(page, '小熊');
  await press(page, '贈送');
  await expect(page.getByText('上一筆交易尚未完成，請先完成或稍後再試')).toBeVisible();
  release();
  await expect(danmu(page)).toContainText('送出小熊');
  expect(sandbox.requests(ORDER)).toHaveLength(1);
});

test('a second press that is handled just after the payment sends nothing', async ({ app, page, sandbox }) => {
  const release = holdAnswers(sandbox, PAY);
  await choose(page, '小熊');
  await press(page, '贈送');
  await expect.poll(() => sandbox.requests(PAY)).toHaveLength(1);

  // A press takes 100 ms of debounce, which pass here, and a frame, which comes only when the clock resumes.
  await app.stopClock();
  await press(page, '贈送');
  await page.clock.runFor(100);
  release();
  const hundredthsLeft = () => page.evaluate(() => globalThis.workbench.state().microReducer.walletBalance.TotalHoney);
  await expect.poll(hundredthsLeft).toBe((COINS - BEAR.price) * 100);
  await page.clock.resume();
  await expect(sheet(page)).toBeHidden();

  await press(page, '禮物');
  await choose(page, '玫瑰');
  await press(page, '贈送');
  await expect(danmu(page)).toContainText('送出玫瑰');
  expect(sandbox.requests(ORDER)).toHaveLength(2);
});

test('a gift that the chat does not show is confirmed', async ({ page, sandbox }) => {
  // The room no longer sends anything to the app, though the connection stays open.
  sandbox.world.guests.clear();
  await choose(page, '小熊');
  await press(page, '贈送');
  await expect(page.getByText('贈送成功')).toBeVisible();
  await expect(sheet(page)).toBeHidden();
});

test('nothing is ordered for an invalid quantity or without enough coins', async ({ app, page, sandbox }) => {
  await choose(page, '火箭');
  await press(page, '贈送');
  await expect(page.getByText('您賬戶金幣余額不足')).toBeVisible();
  await press(page, '購買金幣');
  await expect.poll(() => app.routeName()).toBe('purchaseHoney');
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('livePlayerGift');

  await choose(page, '玫瑰');
  const field = page.getByPlaceholder('請輸入數量~');
  async function send(count: string) {
    await page.getByRole('button', { name: /^數量/ }).click();
    await field.fill(count);
    await field.press('Enter');
    await expect(field).toBeHidden();
    await press(page, '贈送');
  }
  for (const count of ['1.5', '-2']) {
    await send(count);
    await expect(page.getByText('請輸入數字')).toBeVisible();
    await expect(page.getByText('請輸入數字')).toBeHidden();
  }
  await send('900');
  await expect(page.getByText('您賬戶金幣余額不足')).toBeVisible();
  expect(sandbox.requests(ORDER)).toEqual([]);
});

test('every failure shows a message and enables the button again', async ({ page, sandbox }) => {
  await choose(page, '玫瑰');
  sandbox.answer(ORDER, undefined);
  await press(page, '贈送');
  await expect(page.getByText('贈送失敗，請稍後再試')).toBeVisible();
  sandbox.answer(ORDER, {});
  await press(page, '贈送');
  await expect(page.getByText('暫無訂單ID')).toBeVisible();

  sandbox.answer(ORDER, ({ usual }) => usual());
  sandbox.answer(PAY, undefined, { drop: true });
  await press(page, '贈送');
  await expect(page.getByText('暫時無法確認支付結果')).toBeVisible();
  await press(page, '知道了');

  sandbox.answer(PAY, { payState: 0 });
  await press(page, '贈送');
  await expect(page.getByText('支付異常，請稍後再試')).toBeVisible();
  await expect(sheet(page)).toBeHidden();
});

test('an order that is pending when the login ends is paid by nobody', async ({ app, page, sandbox }) => {
  const release = holdAnswers(sandbox, ORDER);
  await choose(page, '香檳');
  await press(page, '增加');
  await press(page, '贈送');
  await expect.poll(() => sandbox.requests(ORDER)).toHaveLength(1);

  await signInElsewhere(app, sandbox);
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  // This user has no coins.
  await app.signIn(sandbox.world.users[10]);
  await enterRoom(app, page, 'gift');
  const arrival = page.waitForEvent('requestfinished', (request) => request.url().endsWith(ORDER.replace('POST ', '')));
  release();
  await arrival;
  await press(page, '禮物');
  await expect(page.getByRole('button', { name: '金幣 0' })).toBeVisible();
  await expect(page.getByRole('radio', { name: '玫瑰' })).toBeChecked();
  await expect(page.getByRole('button', { name: '數量 1' })).toBeVisible();
  expect(sandbox.requests(PAY)).toEqual([]);
});

test.describe('in a small window', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('long names stay on their line', async ({ app, page, sandbox }) => {
    const [gift] = sandbox.world.liveGifts;
    gift!.name = '超級無敵宇宙大火箭與星星';
    await restartAndOpenGifts(app, page);
    const price = (name: string) => page.getByRole('radio', { name }).getByText(/^\d+$/);
    const priceTop = async (name: string) => (await price(name).boundingBox())!.y;
    await expect.poll(async () => (await priceTop(gift!.name)) - (await priceTop('小熊'))).toBeCloseTo(0, 0);
  });
});
