import type { WebSocketRoute } from '@playwright/test';
import { userOf } from '../../sandbox/account/users';
import { CLOSED } from '../../sandbox/live/lives';
import { STATUS } from '../../sandbox/live/samples';
import type { Sandbox } from '../../sandbox/server';
import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { joinAs } from '../helpers/chats';
import { gate } from '../helpers/gate';
import { CHAT_PROMPT, danmu, enterRoom, liveOf, LIVES, say } from '../helpers/liveRoom';
import { press } from '../helpers/touch';
import { countWakeLocks, expectMoving, expectStill, videos } from '../helpers/video';

const COUNTS = { likeNum: 40, popularValue: 12345 };
/** Milliseconds after which a line counts as lost. */
const PATIENCE = 10_000;

function writeLines(sandbox: Sandbox, first: number, last = first) {
  for (let line = first; line <= last; line++)
    sandbox.tellRoom(LIVES.gift, 'massSend', { name: '路人', userId: 5, message: `第${line}句`, ...COUNTS });
}

test.beforeEach(({ app }) => app.signIn());

test('the anchor and a viewer chat, and nobody sees a refused line', async ({ app, page, sandbox, browser }) => {
  const anchor = userOf(sandbox.world, liveOf(sandbox, LIVES.gift).userId);
  const { app: anchorApp, page: anchorPage } = await joinAs(browser, sandbox, anchor);
  await enterRoom(anchorApp, anchorPage, 'gift');
  await enterRoom(app, page, 'gift');
  await expect(anchorPage.getByRole('button', { name: /關註$/ })).toBeHidden();

  // The service refuses "spam", also with spaces and capitals.
  await say(page, 'S p\tAM');
  await expect(page.getByText('內容包含敏感詞，發送失敗')).toBeVisible();
  await say(page, 'Hello 貓咪');
  await expect(danmu(anchorPage)).toContainText('@林曉彤 Hello 貓咪');
  await expect(danmu(page).getByText('Hello 貓咪')).toHaveCount(1);
  for (const viewer of [page, anchorPage]) await expect(danmu(viewer)).not.toContainText('AM');

  const badges = danmu(page).getByRole('img', { name: '主播' });
  const before = await badges.count();
  await say(anchorPage, '歡迎你');
  await expect(badges).toHaveCount(before + 1);
  await anchorPage.close();
});

test('a room that still connects does not call its chat unavailable', async ({ app, page, sandbox }) => {
  // The socket's address contains the user's name, but cannot contain half an emoji.
  sandbox.world.users[0]!.info.NickName += '\ud83d';
  const connection = gate();
  await page.routeWebSocket(/\/im\//, async (socket) => {
    await connection.opened;
    socket.connectToServer();
  });
  await app.open('livePlayer', { id: LIVES.shop });
  const pill = page.getByRole('button', { name: CHAT_PROMPT });
  await expect(pill).toBeDisabled();
  connection.open();
  await expect(pill).toBeEnabled();
});

// Packets of Socket.IO: 0 opens the connection, 40 accepts the app, 41 hangs up, and 44 refuses.
for (const [what, packets] of [
  ['hung up', ['40', '41']],
  ['refused', ['44"busy"']],
] as const)
  test(`a room connects again after its server has ${what}`, async ({ app, page }) => {
    await page.clock.install();
    let connections = 0;
    await page.routeWebSocket(/\/im\//, (socket) => {
      connections += 1;
      if (connections > 1) return void socket.connectToServer();
      const opening = '0{"sid":"a","upgrades":[],"pingInterval":25000,"pingTimeout":20000}';
      for (const packet of [opening, ...packets]) socket.send(packet);
    });
    await app.open('livePlayer', { id: LIVES.shop });
    await expect(page.getByText('暫時無法聊天')).toBeAttached();
    // The app waits for five seconds.
    await page.clock.fastForward(6000);
    await expect(page.getByRole('button', { name: CHAT_PROMPT })).toBeEnabled();
    expect(connections).toBe(2);
  });

test('a flood keeps the newest fifty lines in view, and the counts follow', async ({ app, page, sandbox }) => {
  await enterRoom(app, page, 'gift');
  writeLines(sandbox, 1, 300);
  await expect(page.getByText('第300句')).toBeInViewport();
  // The chat also follows once each new line replaces an old one.
  writeLines(sandbox, 301, 310);
  await expect(page.getByText('第310句')).toBeInViewport();
  await expect(danmu(page).getByText(/第\d+句/)).toHaveCount(50);
  await expect(page.getByText('1.23萬人')).toBeVisible();
});

test('the chat follows new lines, except while the viewer reads earlier ones', async ({ app, page, sandbox }) => {
  await enterRoom(app, page, 'gift');
  writeLines(sandbox, 1, 30);
  await expect(page.getByText('第30句')).toBeInViewport();
  await danmu(page).hover();
  await page.mouse.wheel(0, -400);
  await expect(page.getByText('第30句')).not.toBeInViewport();
  writeLines(sandbox, 31);
  await expect(page.getByText('第31句')).toBeAttached();
  // The chat would follow within two frames.
  await page.waitForFunction(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
  await expect(page.getByText('第31句')).not.toBeInViewport();

  await page.mouse.wheel(0, 2000);
  await expect(page.getByText('第31句')).toBeInViewport();
  writeLines(sandbox, 32, 40);
  await expect(page.getByText('第40句')).toBeInViewport();

  await page.mouse.wheel(0, -400);
  await expect(page.getByText('第40句')).not.toBeInViewport();
  await say(page, '我也在');
  await expect(page.getByText('我也在')).toBeInViewport();
});

test.describe('in a small window', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('the chat shows whole lines only', async ({ app, page, sandbox }) => {
    await enterRoom(app, page, 'gift');
    writeLines(sandbox, 1, 12);
    await expect(page.getByText('第12句')).toBeInViewport();
    // Above zero only if the upper edge runs through a line.
    const cut = () =>
      danmu(page).evaluate((list) => {
        const { top } = list.getBoundingClientRect();
        const lines = [...list.firstElementChild!.children].map((line) => line.getBoundingClientRect());
        return Math.max(...lines.map((line) => Math.min(top - line.top, line.bottom - top)));
      });
    await expect.poll(cut).toBeLessThan(0.5);
  });
});

test('a banner lasts two seconds or until the next one', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await enterRoom(app, page, 'gift');
  await app.stopClock();
  // The room renders at most every 200 ms, so the next change would have to wait.
  await page.clock.runFor(500);

  const content = JSON.stringify({ User: { id: 5, name: '阿傑' }, giftObj: { name: '跑車', num: 2, images: '' } });
  sandbox.tellRoom(LIVES.gift, 'enterNoticeMessage', { name: '甲', ...COUNTS });
  sandbox.tellRoom(LIVES.gift, 'giveGiftNoticeMessage', { content });
  const giftBanner = page.getByRole('status').filter({ hasText: '送出跑車' });
  await expect(giftBanner).toContainText('x2');
  await expect(page.getByText('甲 來了')).toBeVisible();
  // After 1 s, 乙 replaces 甲. The gift's banner then ends at 2 s, and that of 乙 at 3 s.
  await page.clock.runFor(1000);
  sandbox.tellRoom(LIVES.gift, 'enterNoticeMessage', { name: '乙', ...COUNTS });
  await expect(page.getByText('乙 來了')).toBeVisible();
  await page.clock.runFor(1500);
  await expect(giftBanner).toBeHidden();
  await expect(page.getByText('乙 來了')).toBeVisible();
  await page.clock.runFor(1000);
  await expect(page.getByText('來了')).toBeHidden();
  await expect(danmu(page)).toContainText('送出跑車');
});

test('several quick likes are one message', async ({ app, page, sandbox }) => {
  await enterRoom(app, page, 'gift');
  const likes: number[] = [];
  [...sandbox.world.guests][0]!.socket.on('giveLikeNum', ({ num }) => likes.push(num));
  sandbox.tellRoom(LIVES.gift, 'enterNoticeMessage', { name: '甲', ...COUNTS });
  await expect(page.getByText(String(COUNTS.likeNum), { exact: true })).toBeVisible();
  await app.stopClock();
  for (let taps = 1; taps <= 5; taps++) {
    await press(page, '點贊');
    await page.clock.runFor(100);
    await expect(page.getByText(String(COUNTS.likeNum + taps), { exact: true })).toBeVisible();
  }
  await page.clock.runFor(400);
  await expect.poll(() => likes).toEqual([5]);
});

test('a lost connection keeps the typed text, and comes back with what was missed', async ({ app, page, sandbox }) => {
  await enterRoom(app, page, 'shop');
  const live = liveOf(sandbox, LIVES.shop);
  const earlier = live.history[0]!.message;
  const field = page.getByPlaceholder(CHAT_PROMPT);
  await press(page, CHAT_PROMPT);
  await field.fill('還在嗎');

  await page.context().setOffline(true);
  sandbox.hangUp();
  await expect(page.getByText('暫時無法聊天')).toBeAttached();
  await field.press('Enter');
  await expect(page.getByText('暫時無法聊天').filter({ visible: true })).toBeVisible();
  await expect(field).toHaveValue('還在嗎');

  live.history.unshift({ userId: 5, name: '路人', message: '斷線時說的' });
  await page.context().setOffline(false);
  await expect(page.getByText(CHAT_PROMPT)).toBeAttached();
  await field.press('Enter');
  for (const line of ['還在嗎', '斷線時說的', earlier]) await expect(danmu(page).getByText(line)).toHaveCount(1);
  await expect(field).toBeHidden();
});

test('a lost line returns to the field, and leaves it if it arrives after all', async ({ app, page }) => {
  const field = page.getByPlaceholder(CHAT_PROMPT);
  let socket!: WebSocketRoute;
  let server!: WebSocketRoute;
  await page.routeWebSocket(/\/im\//, (opened) => {
    socket = opened;
    server = opened.connectToServer();
  });
  await page.clock.install();
  await enterRoom(app, page, 'shop');
  await say(page, '六六六');
  await expect(danmu(page).getByText('六六六')).toHaveCount(1);

  // The same text again, which the line above must not confirm.
  const held: (string | Buffer)[] = [];
  socket.onMessage((packet) => void held.push(packet));
  await say(page, '六六六');
  await expect(field).toBeHidden();
  await page.clock.runFor(PATIENCE);
  await expect(page.getByText('消息可能未發出，請重試')).toBeVisible();
  await press(page, CHAT_PROMPT);
  await expect(field).toHaveValue('六六六');
  await field.press('Enter');
  await page.clock.runFor(PATIENCE);
  // Both attempts arrive.
  for (const packet of held) server.send(packet);
  await expect(danmu(page).getByText('六六六')).toHaveCount(3);
  await press(page, CHAT_PROMPT);
  await expect(field).toHaveValue('');
});

test('a line counts as sent if only the history shows it after a reconnection', async ({ app, page, sandbox }) => {
  let server!: WebSocketRoute;
  await page.routeWebSocket(/\/im\//, (socket) => {
    server = socket.connectToServer();
  });
  await page.clock.install();
  await enterRoom(app, page, 'shop');
  // Nothing more arrives through this connection.
  server.onMessage(() => {});
  await say(page, '聽得到嗎');
  await expect.poll(() => liveOf(sandbox, LIVES.shop).history[0]?.message).toBe('聽得到嗎');
  sandbox.hangUp();
  await expect(danmu(page)).toContainText('聽得到嗎');
  await app.letTimePass(PATIENCE);
  await press(page, CHAT_PROMPT);
  await expect(page.getByPlaceholder(CHAT_PROMPT)).toHaveValue('');
});

test('a room reconnects with the current shop login', async ({ app, page, sandbox }) => {
  const tokens = () => [...sandbox.world.guests].map(({ socket }) => socket.handshake.query.token);
  await enterRoom(app, page, 'shop');
  // The first reconnection loads the products, whose refusal renews the login. The second one uses the new login.
  sandbox.answer('GET /c/user/Live/sitems', {}, { status: 401 });
  sandbox.answer('POST /c/tt/token2token', { token: 'renewed' });
  sandbox.hangUp();
  // The first request came from the sign-in, the second renews the login.
  await expect.poll(() => sandbox.requests('POST /c/tt/token2token')).toHaveLength(2);
  sandbox.hangUp();
  await expect.poll(tokens).toEqual(['renewed']);
});

test('the player pauses out of sight, and leaving ends everything of the room', async ({ app, page, sandbox }) => {
  const wakeLocks = await countWakeLocks(page);
  await enterRoom(app, page, 'gift');
  await expectMoving(page);
  await expect.poll(wakeLocks).toBe(1);
  await app.setActive(false);
  await expectStill(page);
  await app.setActive(true);
  await expectMoving(page);

  await app.open('giftLive');
  await expectStill(page);
  await expect.poll(wakeLocks).toBe(0);
  await app.pressBack();
  await expectMoving(page);
  expect(sandbox.requests('GET /c/livePlayer/info/:id')).toHaveLength(2);
  expect(sandbox.world.guests.size).toBe(1);

  await press(page, '返回');
  await expect.poll(() => sandbox.world.guests.size).toBe(0);
  await expect.poll(() => videos(page)).toEqual([]);
  await expect.poll(wakeLocks).toBe(0);
});

test('a viewer whose login has ended leaves the room and is told why', async ({ app, page, sandbox }) => {
  await enterRoom(app, page, 'gift');
  await signInElsewhere(app, sandbox);
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await expect.poll(() => sandbox.world.guests.size).toBe(0);
  expect(await videos(page)).toEqual([]);
});

test('a room closes only when the service says so, and leaving it disconnects', async ({ app, page, sandbox }) => {
  await enterRoom(app, page, 'shop');
  // Other failures do not close the room.
  sandbox.tellRoom(LIVES.shop, 'failureMessage', { state: -1 });
  await expectMoving(page);
  sandbox.tellRoom(LIVES.shop, 'failureMessage', CLOSED);
  await expect(page.getByText('直播間已關閉')).toBeVisible();
  expect(await videos(page)).toEqual([]);
  await press(page, '返回');
  await expect.poll(() => sandbox.world.guests.size).toBe(0);
});

test('the room of a live that is over never connects', async ({ app, page, sandbox }) => {
  liveOf(sandbox, LIVES.gift).status = STATUS.ended;
  await page.clock.install();
  await app.open('livePlayerGift', { id: LIVES.gift });
  await expect(page.getByRole('button', { name: /^貓咪郵局/ })).toBeVisible();
  await expect(page.getByText('直播間已關閉')).toBeVisible();
  await expect(page.getByRole('button', { name: '暫時無法聊天' })).toBeDisabled();
  await app.letTimePass();
  expect(sandbox.world.guests.size).toBe(0);
});

test('the anchor is followed from the pill and the card, visited and shared', async ({ app, page, sandbox }) => {
  const anchorId = liveOf(sandbox, LIVES.gift).userId;
  await enterRoom(app, page, 'gift');
  await expect(page.getByRole('button', { name: '禮物' }), 'gifts, which the release disables').toBeHidden();
  await press(page, '未關註');
  await expect(page.getByText('已添加關註')).toBeVisible();
  expect(sandbox.requests('/UserHandler/AttentionUser')[0]?.body).toEqual({ AttentionUserID: anchorId, Kind: 1 });

  await press(page, '分享');
  await press(page, '微信');
  const wechat = page.frameLocator('iframe[title="wechat/share"]');
  await expect(wechat.getByText(`/live/${LIVES.gift}?dv=`)).toBeVisible();
  await wechat.getByRole('button', { name: '取消' }).click();

  await page.getByRole('button', { name: /^貓咪郵局/ }).click();
  const card = page.getByRole('dialog', { name: '主播名片' });
  await card.getByRole('button', { name: '已關註' }).click();
  await expect(card.getByRole('button', { name: '+ 關註' })).toBeVisible();
  await press(page, 'TA的主頁');
  await expect.poll(() => app.route()).toEqual({ name: 'liveAnchorInfo', params: { userId: anchorId } });
  await app.pressBack();
  await expect(page.getByRole('button', { name: '未關註' })).toBeVisible();
  await expect(card).toBeHidden();
});

test('a replay repeats its recordings, and continues after a visit to the anchor', async ({ app, page, sandbox }) => {
  const replay = liveOf(sandbox, LIVES.shopReplay);
  replay.popularValue = 10_000;
  await app.open('livePlayerRecord', { id: LIVES.shopReplay });
  // The recordings are numbered from the live's own ID.
  const first = LIVES.shopReplay;
  for (const part of [first, first + 1, first + 2, first]) {
    const recording = { address: expect.stringContaining(`v=${part}`), isPrepared: true };
    await expect.poll(() => videos(page)).toMatchObject([recording]);
    await page.locator('video').evaluate((video: HTMLVideoElement) => (video.currentTime = video.duration - 1));
  }
  await expect.poll(() => videos(page)).toMatchObject([{ address: expect.stringContaining(`v=${first + 1}`) }]);
  await expect(page.getByRole('button', { name: '點贊' })).toBeDisabled();
  await page.getByRole('button', { name: /10000人/ }).click();
  await expect(page.getByRole('dialog', { name: '主播名片' })).toContainText('1.0萬直播熱度');
  await app.pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await app.routeName()).toBe('livePlayerRecord');
  expect(sandbox.world.guests.size).toBe(0);
  await page.getByRole('button', { name: /10000人/ }).click();
  await press(page, '進店逛一逛');
  await expect.poll(() => app.route()).toEqual({ name: 'liveAnchorInfo', params: { userId: replay.userId } });
  replay.popularValue = 20_000;
  await app.pressBack();
  await expect(page.getByRole('button', { name: /20000人/ })).toBeVisible();
  expect((await videos(page))[0]?.address, 'not the first recording again').not.toContain(`v=${first}`);
});

test("a replay of one's own has no buttons for products, sharing or following", async ({ app, page }) => {
  await app.open('livePlayerRecord', { id: LIVES.ownReplay });
  await expect(page.getByRole('button', { name: /^林曉彤/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^(商品|分享|關註)$/ })).toHaveCount(0);
});
