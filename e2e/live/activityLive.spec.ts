import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { showChannel } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import { lines, members, message, say, tab } from '../helpers/roomChat';
import { drag, press } from '../helpers/touch';
import { expectMoving, expectStill } from '../helpers/video';

const HISTORY = '/CommentHandler/GetLiveComment';

const field = (page: Page) => page.getByPlaceholder('跟大家聊聊唄');
const spoken = (...texts: string[]) => texts.map((text) => `阿明：${text}`);
const numbered = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => `第${from + index}句`);

test.describe('a room', () => {
  test.beforeEach(({ app, sandbox }) => {
    sandbox.world.roomMessages.clear();
    return app.signIn();
  });

  test('plays, tells of itself and its anchor, and is shared', async ({ app, page, sandbox }) => {
    const room = sandbox.world.liveRooms[1]!;
    // Without a description, the introduction shows the title.
    room.Content = '';
    sandbox.world.users[0]!.following = [];
    await app.start();
    await app.open('LiveDetail', { ID: String(room.ID) });
    await expectMoving(page);
    expect(sandbox.requests('/LiveHandler/GetLiveByID')[0]?.body).toEqual({ ID: room.ID, Aes: 1 });

    await press(page, '+ 關註');
    await expect(page.getByRole('button', { name: '已關註' })).toBeVisible();
    expect(sandbox.requests('/UserHandler/AttentionUser')[0]?.body).toEqual({ AttentionUserID: room.UserID });

    await page.getByRole('button', { name: /粉絲$/ }).click();
    await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: room.UserID } });
    await expectStill(page);
    await app.pressBack();
    await expectMoving(page);

    await tab(page, '簡介').click();
    await expect(page.getByText(room.Title)).toBeVisible();
    await tab(page, '聊天室').click();
    await press(page, '分享');
    await press(page, '微信');
    await expect(page.frameLocator('iframe[title="wechat/share"]').getByText('/activeLive/2?dv=')).toBeVisible();
  });

  test('shows each line once and in order, even if the history arrives late', async ({ app, page, sandbox }) => {
    sandbox.world.roomMessages.set('live_1', [message('早到')]);
    const release = holdAnswers(sandbox, HISTORY);
    await app.open('LiveDetail', { ID: 1 });
    await expect.poll(() => members(sandbox, 'live_1')).toBe(1);

    for (const text of ['一', '二', '二']) say(sandbox, 'live_1', text);
    await expect(lines(page)).toHaveText(spoken('一', '二'));
    release();
    await expect(lines(page)).toHaveText(spoken('早到', '一', '二'));

    for (const payload of ['不是 JSON', 'null', '{"Text":{}}']) sandbox.publish('live_1', payload);
    say(sandbox, 'live_1', '三');
    await expect(lines(page)).toHaveText(spoken('早到', '一', '二', '三'));
  });

  test('shows older lines after a pull, and none twice', async ({ app, page, sandbox }) => {
    sandbox.world.roomMessages.set('live_1', numbered(1, 12).map(message).reverse());
    // A chat that opens before the broker is connected requests its newest messages twice.
    await page.waitForFunction(async () => (await workbench.services()).broker.getClient()?.connected);
    await app.open('LiveDetail', { ID: 1 });
    await expect(lines(page)).toHaveText(spoken(...numbered(3, 12)));
    await expect.poll(() => members(sandbox, 'live_1')).toBe(1);
    await tab(page, '簡介').click();
    numbered(13, 24).forEach((text) => say(sandbox, 'live_1', text));
    await tab(page, '聊天室').click();
    await expect(page.getByText('第24句')).toBeInViewport();

    // A late message may scroll the chat to its end again, which undoes the first drag.
    await expect(async () => {
      await page.getByRole('log').evaluate((list) => (list.scrollTop = 0));
      await drag(page, [200, 480], [200, 760]);
      await expect(lines(page)).toHaveCount(24, { timeout: 2000 });
    }).toPass();
    await expect(lines(page)).toHaveText(spoken(...numbered(1, 24)));
    await expect(page.getByText('第1句')).toBeInViewport();
    say(sandbox, 'live_1', '第25句');
    await expect(lines(page)).toHaveCount(25);
    await expect(page.getByText('第1句')).toBeInViewport();
    // The new lines have shifted the pages: the second has only known ones, so the app goes on to the third by itself.
    const room = { Limit: 10, Condition: { LiveRoom: 'live_1' } };
    expect(bodiesOf(sandbox, HISTORY)).toEqual([1, 2, 3].map((Offset) => ({ Offset, ...room })));
  });

  test('keeps up with a flood of lines without drawing them all', async ({ app, page, sandbox }) => {
    await app.open('LiveDetail', { ID: 1 });
    await expect.poll(() => members(sandbox, 'live_1')).toBe(1);
    numbered(1, 1000).forEach((text) => say(sandbox, 'live_1', text));
    await expect(page.getByText('第1000句')).toBeInViewport();
    await expect(lines(page)).toHaveCount(100);
  });

  test('keeps what is typed while it is disconnected, and sends it afterwards', async ({ app, page, sandbox }) => {
    await app.open('LiveDetail', { ID: 1 });
    await expect.poll(() => members(sandbox, 'live_1')).toBe(1);
    await press(page, '跟大家聊聊唄');
    await field(page).fill(' 大家好');
    const broker = await page.evaluateHandle(async () => (await workbench.services()).broker);
    await broker.evaluate((mqtt) => void mqtt.getClient()?.end(true));
    await expect.poll(() => members(sandbox, 'live_1')).toBe(0);
    await page.waitForFunction((mqtt) => !mqtt.getClient()?.connected, broker);
    await press(page, '發佈');
    await expect(page.getByText('連接異常，請退出重試')).toBeVisible();

    await broker.evaluate((mqtt) => mqtt.init());
    await expect.poll(() => members(sandbox, 'live_1')).toBe(1);
    await press(page, '發佈');
    const { ID, NickName } = sandbox.world.users[0]!.info;
    await expect(lines(page)).toHaveText([`${NickName}： 大家好`]);
    await expect(field(page)).toHaveCount(0);
    // The time is in seconds; the precision of -3 tolerates a difference of 500.
    expect(sandbox.world.roomMessages.get('live_1')).toEqual([
      { UserID: ID, UserName: NickName, Text: ' 大家好', CreatedAt: expect.closeTo(Date.now() / 1000, -3) },
    ]);
  });

  test('returns a lost line to the field, after the next one was sent', async ({ app, page, sandbox }) => {
    await app.open('LiveDetail', { ID: 1 });
    await expect.poll(() => members(sandbox, 'live_1')).toBe(1);
    await press(page, '跟大家聊聊唄');
    await field(page).fill('大家好');
    // Loses what the app publishes, until `repair` is called.
    const lostSending = await page.evaluateHandle(async () => {
      const client = (await workbench.services()).broker.getClient()!;
      const { publish } = client;
      Object.assign(client, { publish: () => client });
      return { repair: () => void (client.publish = publish) };
    });
    await page.clock.install();
    await press(page, '發佈');
    await press(page, '跟大家聊聊唄');
    await expect(field(page)).toHaveValue('');
    await field(page).fill('還在嗎');
    await lostSending.evaluate(({ repair }) => repair());
    await press(page, '發佈');
    await expect(lines(page)).toHaveText([/還在嗎$/]);

    await page.clock.runFor(10_000);
    await expect(page.getByText('消息可能未發出，請重試')).toBeVisible();
    await press(page, '跟大家聊聊唄');
    await expect(field(page)).toHaveValue('大家好');
    await press(page, '發佈');
    await expect(lines(page)).toHaveText([/還在嗎$/, /大家好$/]);
  });

  test('keeps a line until it is known who has written it', async ({ app, page, sandbox }) => {
    sandbox.answer('/UserHandler/GetUserInfo', {}, { status: 503 });
    await app.start();
    await app.open('LiveDetail', { ID: 1 });
    await expect.poll(() => members(sandbox, 'live_1')).toBe(1);
    await press(page, '跟大家聊聊唄');
    await field(page).fill('大家好');
    await press(page, '發佈');
    await expect(page.getByText('加載失敗，請稍後再試')).toBeVisible();
    await expect(field(page)).toHaveValue('大家好');
    await expect(lines(page)).toHaveCount(0);
    sandbox.answer('/UserHandler/GetUserInfo', ({ usual }) => usual());
    await press(page, '發佈');
    await expect(lines(page)).toHaveText([`${sandbox.world.users[0]!.info.NickName}：大家好`]);
  });

  test('shows only its own chat, with what was said while it was disconnected', async ({ app, page, sandbox }) => {
    const listeners = () => [members(sandbox, 'live_1'), members(sandbox, 'live_2')];
    // Each room is open twice: closing one of its screens must not end the chat of the other.
    for (const ID of [1, 2, 1, 2]) await app.open('LiveDetail', { ID });
    await expect.poll(listeners).toEqual([1, 1]);
    say(sandbox, 'live_1', '樓下');
    say(sandbox, 'live_2', '樓上');
    await expect(lines(page)).toHaveText(spoken('樓上'));

    sandbox.hangUp();
    say(sandbox, 'live_1', '斷線時說的');
    for (const left of [3, 2, 1]) {
      await app.pressBack();
      await expect(page.getByRole('log', { includeHidden: true })).toHaveCount(left);
    }
    await expect.poll(listeners).toEqual([1, 0]);
    say(sandbox, 'live_1', '還在');
    await expect(lines(page)).toHaveText(spoken('樓下', '斷線時說的', '還在'));
  });

  test('counts towards the daily task', async ({ app, page, sandbox }) => {
    const DailyTaskReward = { WatchLive: 0, WatchLiveTotal: 1 };
    sandbox.answer('/UserHandler/TaskReward', { Code: 1000, Data: { DailyTaskReward } });
    const threeSeconds = String(3 / 60);
    sandbox.world.sysConfig.find(({ Key }) => Key === 'watchLiveDuration')!.Value = threeSeconds;
    await page.clock.install();
    await app.start();
    await app.open('LiveDetail', { ID: 1 });
    await expectMoving(page);
    await page.clock.runFor(10_000);
    await expect.poll(() => bodiesOf(sandbox, '/UserHandler/Behavior')).toMatchObject([{ BhvType: 'WatchLive' }]);
  });
});

test.describe('the lists', () => {
  test.use({ hasNews: true });

  test('follow anchors and open rooms, or the membership page for a VIP room', async ({ app, page, sandbox }) => {
    const { liveRooms, users } = sandbox.world;
    const free = liveRooms[0]!;
    const forVips = liveRooms.find(({ Permission }) => Permission === 2)!;
    // The user is no VIP, follows nobody, and has the channel of the rooms in the news tab.
    users[0]!.info.Level = 1;
    Object.assign(users[0]!, { following: [], categoryIDs: [1, 8] });
    await app.signIn();
    await app.start();
    const card = page.getByRole('group', { name: free.Title });

    await showChannel(page, '活動');
    await card.getByRole('button', { name: '關註' }).click();
    await expect(card.getByRole('button', { name: '已關註' })).toBeDisabled();
    await page.getByRole('button', { name: forVips.Title }).click();
    await expect.poll(() => app.routeName()).toBe('vip');

    await app.open('activityLive');
    await expect(page.getByText('沒有更多了').last()).toBeVisible();
    await card.getByText('直播中').click();
    await expect.poll(() => app.route()).toEqual({ name: 'LiveDetail', params: { ID: free.ID } });
  });
});
