import type { Page } from '@playwright/test';
import { conversationsOf, groupRoom, say, textOf, viewOf } from '../../sandbox/messages/rooms';
import type { User } from '../../sandbox/world';
import { expect, test } from '../helpers/app';
import { openChatWith, write } from '../helpers/chats';
import { buttonBehind, centreOf, swipeRow, tapAt } from '../helpers/touch';

/** The rows of the conversations. The notices' rows above them show no time. */
const rowsOf = (page: Page) => page.getByRole('button').filter({ hasText: /分钟前|剛剛|[上下]午/ });

test.beforeEach(({ app }) => app.signIn());

test('the My tab leads to notices and chats, and new messages reorder the chats', async ({ app, page, sandbox }) => {
  const [user, , mei] = sandbox.world.users as [User, User, User];
  await page.getByRole('tab', { name: /我的/ }).click();
  // Three notices and seven messages are unread.
  await expect(page.getByRole('button', { name: /消息通知/ })).toHaveText(/10/);
  await page.getByRole('button', { name: /消息通知/ }).click();
  await expect(page.getByRole('button', { name: /^評論/ })).toHaveText('評論這個方法試過了，真的有效。1');

  const row = rowsOf(page).filter({ hasText: mei.info.NickName }).first();
  await expect(row.getByLabel('2 則未讀')).toBeVisible();
  await row.click();
  await expect.poll(() => app.routeName()).toBe('messagePrivateLetter');
  await app.pressBack();
  await expect(row.getByLabel('2 則未讀')).toBeHidden();

  // The list still follows new messages after the return from a chat.
  sandbox.sendChat(mei, user, '蘿蔔糕好了');
  await expect(row).toHaveText(/蘿蔔糕好了剛剛1$/);
  const group = groupRoom(sandbox.world, 'group-1')!;
  say(sandbox.world, group, group.members[1]!, textOf('集合！'));
  await expect(rowsOf(page).nth(1)).toHaveText(/週末行山黃子軒: 集合！/);
});

test('more than 100 conversations are listed, each once, also when one moves up', async ({ app, page, sandbox }) => {
  const { world } = sandbox;
  const members = world.users.slice(0, 3).map(({ info }) => info.ChatUserID);
  const names = Array.from({ length: 130 }, (_, index) => `第${index}群`);
  const greeting = { ...textOf('早'), seq: 1, sender: members[1]! };
  world.chatRooms = names.map((groupName, index) => ({
    members,
    group: { groupID: `group-${index}`, groupName, groupType: 'Work' },
    messages: [{ ...greeting, msgID: `m${index}`, timestamp: world.now() / 1000 - index }],
    views: new Map(),
  }));
  const listed = () =>
    page.evaluate(() => workbench.state().messageReducer.conversations.map(({ showName }) => showName));
  await app.open('notification');
  await page.getByText('第0群').hover();
  const last = page.getByText('第129群');
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(last).toBeInViewport({ timeout: 100 });
  }).toPass();
  expect(await listed()).toEqual(names);
  say(world, groupRoom(world, 'group-120')!, members[1]!, textOf('集合！'));
  await expect.poll(listed).toEqual(['第120群', ...names.filter((name) => name !== '第120群')]);
});

test('a swiped row can be pinned, read and deleted, and the swipe opens nothing', async ({ app, page, sandbox }) => {
  const own = sandbox.world.users[0]!.info.ChatUserID;
  const pinned = () => conversationsOf(sandbox.world, own).filter((room) => viewOf(room, own).pinnedAt);
  const rows = rowsOf(page).filter({ hasText: /^(黃子軒|阿梅的廚房|週末行山|何詠詩)/ });
  await app.open('notification');
  await expect(rows).toHaveText([/^黃子軒/, /^阿梅的廚房/, /^週末行山/, /^何詠詩/]);

  const group = rowsOf(page).filter({ hasText: '週末行山' });
  await swipeRow(page, group);
  await buttonBehind(page, '置頂消息').click();
  await expect(rows).toHaveText([/^週末行山/, /^黃子軒/, /^阿梅的廚房/, /^何詠詩/]);
  expect(pinned()).toHaveLength(2);

  await swipeRow(page, group);
  await buttonBehind(page, '標為已讀').click();
  await expect(group.getByLabel('3 則未讀')).toBeHidden();

  await swipeRow(page, group);
  await buttonBehind(page, '刪除').click();
  await expect(rows).toHaveText([/^黃子軒/, /^阿梅的廚房/, /^何詠詩/]);

  await swipeRow(page, rows.first());
  await buttonBehind(page, '取消置頂').click();
  await swipeRow(page, rows.first());
  await expect(buttonBehind(page, '置頂消息')).toBeVisible();
  expect(pinned()).toEqual([]);
  expect(await app.routeName()).toBe('notification');
});

test('a double tap on 取消置頂 does not pin the conversation again', async ({ app, page }) => {
  await app.open('notification');
  const row = rowsOf(page).first();
  await swipeRow(page, row);
  // The row has moved by the width of its three buttons.
  await expect.poll(async () => (await row.boundingBox())?.x).toBe(-270);
  const unpin = buttonBehind(page, '取消置頂');
  const place = await centreOf(unpin);
  // The fake clock delays layout events, without which a row is not swiped correctly.
  await app.stopClock();
  await tapAt(page, place, 'finger');
  await page.clock.runFor(120);
  await expect(unpin).toBeHidden();
  await tapAt(page, place, 'finger');
  await app.letTimePass();
  await expect(page.getByRole('button', { name: '取消置頂' })).toHaveCount(0);
});

test('the Tab key leads from a conversation to the buttons behind it', async ({ app, page }) => {
  await app.open('notification');
  const group = rowsOf(page).filter({ hasText: '週末行山' });
  const buttons = page.getByRole('group').filter({ has: page.locator(':focus') });
  /** How many presses of the Tab key lead from the row to each button. */
  const distances = { read: 1, pin: 2, delete: 3 };
  const pressButton = async (name: keyof typeof distances) => {
    await group.focus();
    for (let tabs = 0; tabs < distances[name]; tabs += 1) await page.keyboard.press('Tab');
    await expect(buttons).toHaveCSS('opacity', '1');
    await page.keyboard.press('Enter');
  };
  await pressButton('read');
  await expect(group.getByLabel('3 則未讀')).toBeHidden();
  // The button's text has changed, but it keeps the focus.
  await expect(buttons).toHaveText(/^消息已讀/);
  await pressButton('pin');
  await expect(rowsOf(page).first()).toHaveText(/^週末行山/);
  await pressButton('delete');
  await expect(group).toHaveCount(0);
  expect(await app.routeName()).toBe('notification');
});

test('a deleted conversation opens without its former messages', async ({ app, page, sandbox }) => {
  const [user, , mei] = sandbox.world.users as [User, User, User];
  sandbox.sendChat(mei, user, '蘿蔔糕好了');
  await openChatWith(app, mei);
  await expect(page.getByText('蘿蔔糕好了')).toBeVisible();
  await app.pressBack();
  await app.open('notification');
  await swipeRow(page, rowsOf(page).filter({ hasText: '蘿蔔糕好了' }));
  await buttonBehind(page, '刪除').click();
  await expect(rowsOf(page).filter({ hasText: mei.info.NickName })).toHaveCount(0);

  await openChatWith(app, mei);
  await write(page, '還有嗎');
  await expect(page.getByText('還有嗎')).toBeVisible();
  await expect(page.getByText('蘿蔔糕好了')).toBeHidden();
});

test('groups are listed with their sizes, and stay when a reload fails', async ({ app, page, sandbox }) => {
  const rows = page.getByRole('button', { name: /\(\d+\)$/ });
  await app.open('notification');
  await page.getByRole('button', { name: '我的群聊' }).click();
  await expect(rows).toHaveText(['週末行山(16)', '阿梅的試菜團(5)', '夜拍小隊(3)']);

  sandbox.failChat('getJoinedGroupList', { code: 10002 });
  await rows.first().click();
  await expect.poll(() => app.routeName()).toBe('messageMultiUserChat');
  await app.pressBack();
  await expect(page.getByRole('button', { name: '加載失敗，點擊重試' })).toBeVisible();
  await expect(rows).toHaveCount(3);
  await page.getByRole('button', { name: '發起群聊' }).click();
  await expect.poll(() => app.route()).toEqual({ name: 'selectContactPerson', params: { isCreate: true } });
});

test('groups are created and dissolved once the user’s own record has loaded', async ({ app, page, sandbox }) => {
  const retry = page.getByRole('button', { name: '重試' });
  await page.clock.install();
  sandbox.answer('/UserHandler/GetUserInfo', { Code: 1001 });
  await app.start();
  await app.open('selectContactPerson', { isCreate: true });
  await expect(retry).toBeVisible();
  await app.open('messageGroupChatSetting', { groupID: 'group-1' });
  await expect.poll(() => app.routeName()).toBe('messageGroupChatSetting');
  await expect(retry).toBeVisible();
  sandbox.answer('/UserHandler/GetUserInfo', ({ usual }) => usual());
  // The app asks for the record again after 15 seconds.
  await app.letTimePass(15_000);
  await expect(page.getByRole('button', { name: '解散群聊' })).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('checkbox', { checked: true })).toBeVisible();
});
