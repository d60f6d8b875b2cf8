import type { Page } from '@playwright/test';
import { CLOSED } from '../../sandbox/live/lives';
import { STATUS } from '../../sandbox/live/samples';
import { type App, expect, test } from '../helpers/app';
import { camera, choose, goOnAir, openRoom, OWN, pushed, reply, waitForCamera } from '../helpers/broadcast';
import { holdAnswers } from '../helpers/gate';
import { liveOf } from '../helpers/liveRoom';
import { bodiesOf } from '../helpers/requests';
import { expectToast } from '../helpers/toasts';
import { press } from '../helpers/touch';

const START = 'PUT /c/live/:id/start';
const HEARTBEAT = 'PUT /c/live/:id/heartbeat';
const END = 'PUT /c/live/:id/end';
const PIN = 'POST /c/user/Live/sitems';
const END_QUESTION = '是否結束本次直播？';
const HEARTBEAT_INTERVAL = 30_000;
const MAX_BEAUTY_LEVEL = 9;

async function startLive(app: App, page: Page, kind: 'shop' | 'gift') {
  await openRoom(app, page, kind);
  await goOnAir(page);
}

async function endLive(page: Page) {
  await press(page, '結束直播');
  await reply(page, END_QUESTION, '確認');
}

test.beforeEach(({ app }) => app.signIn());

test('a live starts, and sends heartbeats, only once the service has confirmed it', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await openRoom(app, page, 'gift');
  // An empty answer is no confirmation, even with status 200.
  for (const status of [200, 500]) {
    sandbox.answer(START, {}, { status });
    await press(page, '開始直播');
    await expectToast(page, '開播失敗，請稍後再試');
  }
  await page.clock.fastForward(HEARTBEAT_INTERVAL);
  expect((await pushed(page)).commands).toEqual([]);

  sandbox.answer(START, ({ usual }) => usual());
  await goOnAir(page);
  expect(sandbox.requests(HEARTBEAT)).toEqual([]);
  await page.clock.fastForward(HEARTBEAT_INTERVAL);
  await expect.poll(() => sandbox.requests(HEARTBEAT)).toHaveLength(1);
});

test('a live that started despite an error is noticed, and ended on leaving', async ({ app, page, sandbox }) => {
  await page.route(/\/start$/, async (route) => {
    await route.fetch();
    await route.fulfill({ status: 500, json: { Code: 500, message: 'Internal Server Error' } });
  });
  const live = liveOf(sandbox, OWN.giftNotice);
  await startLive(app, page, 'gift');
  await endLive(page);
  await expect.poll(() => live.status).not.toBe(STATUS.living);

  live.status = STATUS.notice;
  await openRoom(app, page, 'gift');
  // Now the app cannot look up whether the live has started.
  sandbox.answer('GET /c/live/:id', {}, { status: 400 });
  await press(page, '開始直播');
  await expect(page.getByText('開播失敗，請稍後再試')).toBeVisible();
  expect(live.status).toBe(STATUS.living);
  await endLive(page);
  await expect.poll(() => live.status).not.toBe(STATUS.living);
});

test('no live starts without permission for the camera, and leaving sends nothing', async ({ app, page, sandbox }) => {
  const refusal = page.getByText('攝像頭權限申請失敗,請到系統設置允許打開');
  const permit = await page.evaluateHandle(() => {
    const { mediaDevices, permissions } = navigator;
    const ask = mediaDevices.getUserMedia;
    mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'));
    // The full Chromium reports the simulated camera as permitted.
    permissions.query = async () => ({ state: 'denied' }) as PermissionStatus;
    return () => {
      mediaDevices.getUserMedia = ask;
      permissions.query = async () => ({ state: 'granted' }) as PermissionStatus;
    };
  });
  await app.open('livePusherGift', { liveId: OWN.giftNotice });
  await expect(refusal).toBeVisible();
  await expect(refusal).toBeHidden();
  await press(page, '開始直播');
  await expect(refusal).toBeVisible();

  await app.setActive(false);
  await permit.evaluate((change) => change());
  await app.setActive(true);
  await waitForCamera(page);
  await app.pressBack();
  await reply(page, END_QUESTION, '確認');
  await expect.poll(app.depth).toBe(1);
  await expect.poll(app.awaited).toBeUndefined();
  expect([...sandbox.requests(START), ...sandbox.requests(END)]).toEqual([]);
});

test('a live whose start is answered after the anchor has left is ended', async ({ app, page, sandbox }) => {
  const answer = holdAnswers(sandbox, START);
  await openRoom(app, page, 'gift');
  await press(page, '開始直播');
  await expect.poll(() => sandbox.requests(START)).toHaveLength(1);
  await app.pressBack();
  await reply(page, END_QUESTION, '確認');
  await expect.poll(app.depth).toBe(1);
  answer();
  await expect.poll(() => sandbox.requests(END)).toHaveLength(1);
});

test('a resumed live needs no start, and can be shared', async ({ app, page, sandbox }) => {
  liveOf(sandbox, OWN.giftNotice).status = STATUS.living;
  // The room also takes the ID as a text.
  await app.open('livePusherGift', { liveId: String(OWN.giftNotice), isContinue: true });
  await goOnAir(page);
  expect(sandbox.requests(START)).toEqual([]);

  await press(page, '分享');
  await expect.poll(() => app.route()).toEqual({ name: 'liveShare', params: { id: OWN.giftNotice } });
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('livePusherGift');
});

test('a live goes on until the service closes it, and then the camera stops', async ({ app, page, sandbox }) => {
  await startLive(app, page, 'gift');
  const stream = await camera(page).evaluateHandle(({ srcObject }: HTMLVideoElement) => srcObject as MediaStream);
  // Only the failure `CLOSED` ends a live.
  sandbox.tellRoom(OWN.giftNotice, 'failureMessage', { state: -1 });
  sandbox.tellRoom(OWN.giftNotice, 'conn', { popularValue: 12_345, likeNum: 7 });
  await expect(page.getByText('1.23萬人')).toBeVisible();
  await expect(page.getByText('7贊')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();

  sandbox.answer(END, { Code: 404, message: '直播不存在' }, { status: 404 });
  sandbox.tellRoom(OWN.giftNotice, 'failureMessage', CLOSED);
  await expect.poll(() => sandbox.requests(END)).toHaveLength(1);
  await reply(page, '直播間已關閉', '我知道了');
  await expect.poll(app.depth).toBe(1);
  await expect.poll(() => stream.evaluate(({ active }) => active)).toBe(false);
  expect(sandbox.requests(END)).toHaveLength(1);
});

test('a live that runs already can be ended without starting the camera', async ({ app, page, sandbox }) => {
  const live = liveOf(sandbox, OWN.giftNotice);
  live.status = STATUS.living;
  await app.open('livePusherGift', { liveId: OWN.giftNotice, isContinue: true });
  await endLive(page);
  await expect.poll(() => live.status).not.toBe(STATUS.living);
});

test('an end that did not reach the service is reported, and can be sent again', async ({ app, page, sandbox }) => {
  await startLive(app, page, 'gift');
  // An error with a message is reported at once, others only after further attempts.
  sandbox.answer(END, { message: 'Bad Gateway' }, { status: 502 });
  await endLive(page);
  await expect(page.getByText('觀眾可能仍會看到此直播')).toBeVisible();
  sandbox.answer(END, ({ usual }) => usual());
  await press(page, '重試');
  await expect.poll(() => liveOf(sandbox, OWN.giftNotice).status).not.toBe(STATUS.living);
});

test('a refused end shows the message of the service', async ({ app, page, sandbox }) => {
  await startLive(app, page, 'gift');
  sandbox.answer(END, { message: '系統繁忙' }, { status: 400 });
  await endLive(page);
  await expect(page.getByText('系統繁忙')).toBeVisible();
});

test('a closed room can be left when another alert has replaced its notice', async ({ app, page, sandbox }) => {
  await startLive(app, page, 'gift');
  sandbox.tellRoom(OWN.giftNotice, 'failureMessage', CLOSED);
  await expect(page.getByText('直播間已關閉')).toBeVisible();
  liveOf(sandbox, OWN.shopNotice).status = STATUS.living;
  await app.open('liveCreate');
  await reply(page, '是否繼續上次的直播？', '取消');
  await app.pressBack();
  await press(page, '結束直播');
  await expect.poll(app.depth).toBe(1);
});

test('a room that closes just as the anchor confirms the end shows its notice', async ({ app, page, sandbox }) => {
  await startLive(app, page, 'gift');
  await press(page, '結束直播');
  await expect(page.getByRole('button', { name: '確認' })).toBeEnabled();
  // The stopped clock holds the press back until the notice has replaced its dialog.
  await app.stopClock();
  await press(page, '確認');
  sandbox.tellRoom(OWN.giftNotice, 'failureMessage', CLOSED);
  await expect(page.getByText('直播間已關閉')).toBeVisible();
  await page.clock.resume();
  await reply(page, '直播間已關閉', '我知道了');
  await expect.poll(app.depth).toBe(1);
});

test('the camera stops when the login ends', async ({ app, page, sandbox }) => {
  await startLive(app, page, 'gift');
  // The app reloads the account on another network, and learns that the login has ended.
  sandbox.answer('/UserHandler/GetUserInfo', { Code: 20202 });
  await app.setNetwork('cellular');
  await expect.poll(async () => (await pushed(page)).commands).toEqual(['startPusher', 'stopPusher', 'destroyView']);
  expect(sandbox.requests(END)).toEqual([]);
});

test('a product shows as pinned once the service has confirmed it', async ({ app, page, sandbox }) => {
  const { sitemIds } = liveOf(sandbox, OWN.shopNotice);
  const [first, soldOut] = sandbox.world.products.filter(({ id }) => sitemIds.includes(id));
  for (const sku of soldOut!.Skus) sku.stock = 0;
  const strip = page.getByRole('group', { name: '講解中的商品' });
  const sheet = page.getByRole('dialog', { name: '商品列表' });
  const answer = holdAnswers(sandbox, PIN);
  await startLive(app, page, 'shop');

  await press(page, '商品');
  await sheet.getByText(soldOut!.name).click();
  await expect(page.getByText('該商品已售罄')).toBeVisible();
  await sheet.getByText(first!.name).click();
  await expect(sheet).toBeHidden();
  const pinned = { liveId: OWN.shopNotice, current: { sitemId: first!.id, cancel: 0 }, next: { cancel: 1 } };
  expect(bodiesOf(sandbox, PIN)).toEqual([pinned]);
  await expect(strip.getByLabel('添加商品')).toBeVisible();

  await press(page, '隱藏');
  await expect(strip.getByLabel('添加商品')).toBeHidden();
  answer();
  await expect(strip.getByLabel(first!.name)).toBeVisible();
  await press(page, '更換');
  await sheet.getByText('已選擇').click();
  await expect(strip.getByLabel('添加商品')).toBeVisible();
});

test('without the chat connection the anchor is warned, and can still end the live', async ({ app, page, sandbox }) => {
  const warning = page.getByText('連接異常，請退出重試');
  await page.route(/\/im\//, (route) => route.abort());
  await page.routeWebSocket(/\/im\//, (socket) => socket.close());
  await app.start();
  await startLive(app, page, 'shop');
  await press(page, '對話');
  await expect(warning).toBeVisible();
  await expect(warning).toBeHidden();
  await press(page, '商品');
  await page.getByText('選擇', { exact: true }).first().click();
  await expect(warning).toBeVisible();
  await endLive(page);
  await expect.poll(() => sandbox.requests(END)).toHaveLength(1);
  expect(sandbox.requests(PIN)).toEqual([]);
});

/** Replaces the camera's picture by one that is grey on the left and black on the right. */
const replaceCamera = (page: Page) =>
  page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 100, height: 200 });
    const context = canvas.getContext('2d', { alpha: false })!;
    context.fillStyle = '#808080';
    // The stream sends a frame whenever something is drawn.
    setInterval(() => context.fillRect(0, 0, 50, 200), 200);
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream();
  });

/** The colour on the left side of the screen. */
async function colourOnScreen(page: Page) {
  const shot = await page.screenshot({ clip: { x: 100, y: 300, width: 1, height: 1 } });
  return page.evaluate(async (bytes) => {
    const context = new OffscreenCanvas(1, 1).getContext('2d')!;
    context.drawImage(await createImageBitmap(new Blob([new Uint8Array(bytes)])), 0, 0);
    const [red = 0, , blue = 0] = context.getImageData(0, 0, 1, 1).data;
    return { red, blue, warmth: red - blue };
  }, Array.from(shot));
}

async function slideTo(page: Page, share: number) {
  const slider = page.getByRole('slider', { name: '強度' });
  await slider.hover();
  const { width, height } = (await slider.boundingBox())!;
  // Stays one pixel inside, since a tap at the very end misses the slider.
  await slider.tap({ position: { x: 1 + (width - 2) * share, y: height / 2 } });
}

test('beauty, filters and settings reach the push view and show in the picture', async ({ app, page }) => {
  const properties = async () => (await pushed(page)).properties;
  const expectColour = (part: 'red' | 'blue' | 'warmth') => expect.poll(async () => (await colourOnScreen(page))[part]);
  async function pick(name: string) {
    await page.getByRole('radio', { name }).click();
    await expect(page.getByRole('radio', { name })).toBeChecked();
  }
  await replaceCamera(page);
  await startLive(app, page, 'gift');
  expect(await properties()).toMatchObject({ setFilter: null, setBeautyStyle: 0, setBeautyLevel: 4, setMirror: false });
  const plain = await colourOnScreen(page);

  await press(page, '美顏');
  // Selecting an effect only shows its slider; the effect changes when that is released.
  await pick('自然');
  expect(await properties()).toMatchObject({ setBeautyStyle: 0 });
  await slideTo(page, 6 / MAX_BEAUTY_LEVEL);
  await expect(page.getByText('強度: 6')).toBeVisible();
  await pick('光滑');
  await expect(page.getByText('強度: 4')).toBeVisible();
  await pick('美白');
  await slideTo(page, 1);
  await expect
    .poll(properties)
    .toMatchObject({ setBeautyStyle: 1, setBeautyLevel: 6, setWhitenessLevel: MAX_BEAUTY_LEVEL });
  await expectColour('blue').toBeGreaterThan(plain.blue + 10);

  await page.getByRole('tab', { name: '濾鏡' }).click();
  await pick('藍調');
  // The grey picture has a warmth of about 0; a stronger filter makes it bluer.
  await expect(page.getByText('強度: 5')).toBeVisible();
  await expectColour('warmth').toBeLessThan(-15);
  await slideTo(page, 1);
  await expectColour('warmth').toBeLessThan(-50);
  await pick('原圖');
  await expect(page.getByRole('slider')).toBeHidden();
  await expectColour('warmth').toBeGreaterThan(0);
  await app.pressBack();

  await press(page, '直播設置');
  await page.getByText('播放端鏡像').click();
  await expectColour('red').toBeLessThan(20);
  await page.getByRole('switch', { name: '後置閃光燈' }).click();
  await choose(page, '畫質偏好', '超清');
  await app.pressBack();
  await press(page, '切換攝像頭');
  await expect.poll(async () => (await pushed(page)).commands).toEqual(['startPusher', 'switchCamera']);
  const settings = { setMirror: true, turnOnFlashLight: true, setVideoQuality: 2, setReverb: 0 };
  await expect.poll(properties).toMatchObject({ ...settings, setBeautyLevel: 6 });
  await waitForCamera(page);
});
