import type { Page } from '@playwright/test';
import { groupCalls } from '../../sandbox/messages/groups';
import { groupRoom, say, textOf } from '../../sandbox/messages/rooms';
import type { Sandbox } from '../../sandbox/server';
import type { User } from '../../sandbox/world';
import { type App, expect, test } from '../helpers/app';
import { isInChats, joinAs, openChatWith, write } from '../helpers/chats';
import { gate, holdAnswers } from '../helpers/gate';
import { press } from '../helpers/touch';

const GROUP = 'group-1';
const DISSOLVE = '/UserHandler/ChatDestroyGroup';

test.beforeEach(async ({ app, sandbox }) => {
  sandbox.world.chatRooms = [];
  await app.signIn();
  await expect.poll(() => isInChats(sandbox)).toBe(true);
});

const people = (page: Page) => page.getByRole('checkbox');
const person = (page: Page, { info }: User) => people(page).filter({ hasText: info.NickName });
const selectable = (page: Page) => people(page).and(page.locator(':not([aria-disabled="true"])'));

async function select(page: Page, user: User) {
  await person(page, user).click();
  await expect(person(page, user)).toBeChecked();
}

/** Adds a group of the first users, which belongs to the sample user. */
function addGroup({ world }: Sandbox, size: number) {
  const members = world.users.slice(0, size).map(({ info }) => info.ChatUserID);
  const group = { groupID: GROUP, groupName: '週末行山', groupType: 'Work' };
  const room = { members, group, messages: [], views: new Map() };
  world.chatRooms.push(room);
  return room;
}

type Refusal = { button: string; call: Parameters<Sandbox['failChat']>[0]; code: number; error: string };

/** Presses a button while the chat service refuses its request, and expects the error message. */
async function pressInVain(page: Page, sandbox: Sandbox, { button, call, code, error }: Refusal) {
  sandbox.failChat(call, { code });
  await press(page, button);
  await expect(page.getByText(error)).toBeVisible();
}

test('a new group is named after its members, and made only once', async ({ app, page, sandbox }) => {
  const [own, second, third] = sandbox.world.users as [User, User, User];
  await app.open('selectContactPerson', { isCreate: true });
  await expect(person(page, own)).toBeChecked();
  // Does nothing, as nobody else is selected yet.
  await press(page, '完成');
  for (const one of [second, third]) await select(page, one);
  await pressInVain(page, sandbox, { button: '完成', call: 'createGroup', code: 10006, error: '操作頻率限制' });
  sandbox.failChat('createGroup', 'lost');
  await press(page, '完成');
  await expect.poll(() => app.routeName()).toBe('messageMultiUserChat');
  expect(sandbox.world.chatRooms).toHaveLength(1);
  // The group's name begins with these two; a long one is cut.
  const name = `${own.info.NickName}, ${second.info.NickName}`;
  await expect(page.getByText(name)).toBeVisible();

  // The back buttons lead to the user's groups and to the message centre, which lists the new one.
  for (const screen of ['messageGroupChat', 'notification']) {
    await page.getByRole('button', { name: '返回' }).first().click();
    await expect.poll(() => app.routeName()).toBe(screen);
  }
  await page.getByRole('button', { name }).first().click();
  await expect.poll(() => app.routeName()).toBe('messageMultiUserChat');
});

test('the owner renames a group, invites people and dissolves it', async ({ app, page, sandbox }) => {
  const [, member, , stranger] = sandbox.world.users as [User, User, User, User];
  addGroup(sandbox, 3);
  await app.open('messageMultiUserChat', { groupID: GROUP });
  await press(page, '群組設置');
  await page.getByRole('button', { name: '群聊名稱' }).click();
  await page.getByPlaceholder('請輸入群聊名稱').fill('週末一起去離島爬山看日出');
  await press(page, '完成');
  await expect(page.getByText('群聊名稱最多10個漢字或30個字母')).toBeVisible();
  await page.getByPlaceholder('請輸入群聊名稱').fill('週末爬山 ');
  await pressInVain(page, sandbox, { button: '完成', call: 'setGroupInfo', code: 10007, error: '操作權限不足' });
  await press(page, '完成');
  await expect(page.getByRole('button', { name: '群聊名稱' })).toContainText('週末爬山');

  stranger.info.ChatUserID = '';
  await press(page, '邀請成員');
  await expect(person(page, member)).toBeDisabled();
  await person(page, stranger).click();
  await expect(page.getByText('該聯系人從未登錄過消息服務')).toBeVisible();
  await selectable(page).first().click();
  await pressInVain(page, sandbox, { button: '完成', call: 'inviteUserToGroup', code: 10014, error: '群已滿員' });
  await press(page, '完成');
  await expect(page.getByText('群聊(4)')).toBeVisible();

  sandbox.answer(DISSOLVE, ({ usual }) => usual().then(() => ''), { status: 502 });
  await press(page, '解散群聊');
  await press(page, '確定');
  await expect(page.getByText('解散成功')).toBeVisible();
  expect(await app.routeName()).toBe('notification');
  // No way back leads to a chat that is gone.
  expect(await app.depth()).toBe(2);
  // The owner who dissolved the group gets no alert about it.
  await expect(page.getByText('該群聊已被群組解散')).toHaveCount(0);
  expect(groupRoom(sandbox.world, GROUP)).toBeUndefined();
});

test('a group can be made from a chat once its partner follows the user', async ({ app, page, sandbox }) => {
  const partner = sandbox.world.users[1]!;
  const followed = partner.following;
  partner.following = [];
  // A name that a service has cut in the middle of an emoji does not keep the chat from opening.
  await app.open('messagePrivateLetter', { userId: partner.info.ID, isInterrelation: false, nickName: '嘉\ud83d' });
  await press(page, '聊天選項');
  await press(page, '發起群聊');
  await expect(page.getByText('對方未關註妳，暫不能邀請TA發起群聊？')).toBeVisible();
  await page.getByText('關閉', { exact: true }).click();
  partner.following = followed;
  await press(page, '發起群聊');
  await expect.poll(() => app.routeName()).toBe('selectContactPerson');
});

test('a group made from a chat has its partner and all selected people', async ({ app, page, sandbox }) => {
  const [own, partner, third, ...others] = sandbox.world.users.slice(0, 6) as [User, User, User, ...User[]];
  const search = page.getByPlaceholder('搜索');
  await page.clock.install();
  await openChatWith(app, partner);
  await press(page, '聊天選項');
  await press(page, '發起群聊');
  await expect(person(page, partner)).toBeChecked();
  await search.fill(third.info.NickName);
  // The user is always listed, too.
  await expect(people(page)).toHaveCount(2);
  await select(page, third);
  await search.fill('');
  for (const one of [partner, third]) await expect(person(page, one)).toBeChecked();
  for (const one of others) await select(page, one);

  // A second press deselects a person, and the backspace key the last one; the user and the chat partner stay selected.
  await person(page, third).click();
  await expect(person(page, third)).not.toBeChecked();
  await search.focus();
  // A backspace just after the search field was emptied counts as the press that emptied it.
  await page.clock.runFor(1000);
  for (const one of [...others].reverse()) {
    await page.keyboard.press('Backspace');
    await expect(person(page, one)).not.toBeChecked();
  }
  await page.keyboard.press('Backspace');
  await app.letTimePass();
  await expect(person(page, partner)).toBeChecked();
  for (const one of [third, ...others]) await select(page, one);
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(6);
  await press(page, '完成');
  await expect.poll(() => app.routeName()).toBe('messageMultiUserChat');
  const { members } = sandbox.world.chatRooms.find(({ group }) => group)!;
  expect(members).toEqual([own, partner, third, ...others].map(({ info }) => info.ChatUserID));
});

test('a group is not made again after the app could not tell whether it exists', async ({ app, page, sandbox }) => {
  await app.open('selectContactPerson', { isCreate: true });
  for (const one of sandbox.world.users.slice(1, 3)) await select(page, one);
  await app.stopClock();
  sandbox.failChat('createGroup', 'lost');
  await press(page, '完成');
  await expect(async () => {
    await page.clock.runFor(100);
    expect(sandbox.world.chatRooms).toHaveLength(1);
  }).toPass();
  // Fails only now, since the app also reads the list before it creates a group.
  sandbox.failChat('getJoinedGroupList', { code: 10002 });
  await app.letTimePass(4000);
  await page.clock.resume();
  await expect(page.getByText('暫時無法確認是否成功')).toBeVisible();
  await press(page, '完成');
  await expect.poll(() => app.routeName()).toBe('messageMultiUserChat');
  expect(sandbox.world.chatRooms).toHaveLength(1);
});

test('all members of a large group can be found and removed', async ({ app, page, sandbox }) => {
  const [, second, third] = sandbox.world.users as [User, User, User];
  const last = sandbox.world.users[19]!;
  // The search ignores blanks, in names as well as in the text.
  last.info.NickName = 'Ann Lee';
  addGroup(sandbox, 20);
  await app.open('messageGroupChatSetting', { groupID: GROUP });
  await press(page, third.info.NickName);
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: third.info.ID } });
  await app.pressBack();
  await press(page, '查看更多群成員');
  await page.getByPlaceholder('請輸入成員昵稱').fill(last.info.NickName);
  await page.getByPlaceholder('請輸入成員昵稱').press('Enter');
  await expect(page.getByText(last.info.NickName)).toBeVisible();
  await expect(page.getByText(second.info.NickName)).toBeHidden();

  await press(page, '移除成員');
  await select(page, last);
  await pressInVain(page, sandbox, { button: '完成', call: 'kickGroupMember', code: 10007, error: '操作權限不足' });
  await press(page, '完成');
  await expect(page.getByText('踢出成功')).toBeVisible();
  expect(groupRoom(sandbox.world, GROUP)?.members).toHaveLength(19);
});

test('whoever would leave fewer than three members is asked to dissolve the group', async ({ app, page, sandbox }) => {
  const { world } = sandbox;
  const { members } = addGroup(sandbox, 5);
  const [spared, removed, leaver] = world.users.slice(2, 5) as [User, User, User];
  await app.open('selectContactPerson', { isKick: true, groupID: GROUP, isGoBack: true });
  for (const one of [spared, removed, leaver]) await select(page, one);
  sandbox.answer(DISSOLVE, { Code: 1999 });
  await press(page, '完成');
  await expect(page.getByText('剩下群成員少於3人，確定解散該群嗎？')).toBeVisible();
  await press(page, '確定');
  await expect(page.getByText('解散失敗')).toBeVisible();
  expect(groupRoom(world, GROUP)?.members).toEqual(members);

  await person(page, spared).click();
  groupCalls(world, leaver).quitGroup(GROUP);
  await expect(people(page)).toHaveCount(4);
  await press(page, '完成');
  // Three are left, so nobody is asked whether to dissolve the group.
  await expect(page.getByText('踢出成功')).toBeVisible();
  expect(groupRoom(world, GROUP)?.members).toEqual(members.slice(0, 3));
});

test('nobody can be removed from a group of three, but it can be dissolved', async ({ app, page, sandbox }) => {
  addGroup(sandbox, 3);
  await app.open('messageGroupChatSetting', { groupID: GROUP });
  await press(page, '移除成員');
  await expect(page.getByText('群聊成員只剩3人，確定解散該群嗎？')).toBeVisible();
  await press(page, '確定');
  await expect(page.getByText('解散成功')).toBeVisible();
  expect(groupRoom(sandbox.world, GROUP)).toBeUndefined();
});

async function readArticle(app: App) {
  await app.openLink('vazirod://articledetail?id=7');
  await expect.poll(() => app.routeName()).toBe('ArticleDetail');
}

test('a slow invitation does not close a screen that was opened meanwhile', async ({ app, page, sandbox }) => {
  addGroup(sandbox, 5);
  const invitation = gate();
  await page.routeWebSocket(/\/chat/, (socket) => {
    const server = socket.connectToServer();
    socket.onMessage(async (packet) => {
      if (String(packet).includes('inviteUserToGroup')) await invitation.opened;
      server.send(packet);
    });
  });
  // Only new connections take the route above.
  await app.start();
  await app.open('messageGroupChatSetting', { groupID: GROUP });
  await press(page, '邀請成員');
  await selectable(page).first().click();
  await press(page, '完成');
  await readArticle(app);
  invitation.open();
  await expect(page.getByText('邀請成功')).toBeVisible();
  expect(await app.routeName()).toBe('ArticleDetail');
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('messageGroupChatSetting');
});

test('a slow dissolution closes only the settings below a newer screen', async ({ app, page, sandbox }) => {
  addGroup(sandbox, 5);
  await app.open('messageGroupChatSetting', { groupID: GROUP });
  const dissolve = holdAnswers(sandbox, DISSOLVE);
  await press(page, '解散群聊');
  await press(page, '確定');
  await readArticle(app);
  dissolve();
  await expect(page.getByText('解散成功')).toBeVisible();
  expect(await app.routeName()).toBe('ArticleDetail');
  // The group's settings below the article are closed.
  expect(await app.depth()).toBe(2);
});

test('people write in a group', async ({ app, browser, page, sandbox }) => {
  const guest = sandbox.world.users[1]!;
  const room = addGroup(sandbox, 5);
  say(sandbox.world, room, room.members[2]!, textOf('今晚見'));
  const { app: guestApp, page: guestPage } = await joinAs(browser, sandbox, guest);
  await expect.poll(() => isInChats(sandbox, guest)).toBe(true);
  for (const one of [app, guestApp]) await one.open('messageMultiUserChat', { groupID: GROUP });
  await expect(guestPage.getByText('今晚見', { exact: true })).toBeVisible();
  await write(page, '七點出發');
  await expect(guestPage.getByText('七點出發', { exact: true })).toBeVisible();
  await guestPage.close();
});

test('members are told who leaves, and whoever is removed is led out', async ({ app, browser, page, sandbox }) => {
  const guest = sandbox.world.users[1]!;
  const room = addGroup(sandbox, 5);
  // The message centre lists only groups with messages.
  say(sandbox.world, room, room.members[2]!, textOf('今晚見'));
  const { app: guestApp, page: guestPage } = await joinAs(browser, sandbox, guest);
  const groupRow = guestPage.getByRole('button', { name: /週末行山/ });
  await app.open('messageMultiUserChat', { groupID: GROUP });
  await guestApp.open('notification');
  await groupRow.click();
  await press(guestPage, '群組設置');
  await press(guestPage, '退出群聊');
  await pressInVain(guestPage, sandbox, { button: '確定', call: 'quitGroup', code: 10002, error: '服務端內部錯誤' });
  sandbox.failChat('quitGroup', 'lost');
  await press(guestPage, '退出群聊');
  await press(guestPage, '確定');
  await expect.poll(() => guestApp.routeName()).toBe('notification');
  await expect(groupRow).toHaveCount(0);
  await expect(page.getByText(`"${guest.info.NickName}"主動退出了群聊`)).toBeVisible();
  await expect(page.getByText('週末行山(4)')).toBeVisible();

  // The guest is invited again, and then removed while the chat is open.
  await app.open('selectContactPerson', { invite: true, groupID: GROUP, isGoBack: true });
  await select(page, guest);
  sandbox.failChat('inviteUserToGroup', 'lost');
  await press(page, '完成');
  await expect(page.getByText('邀請成功')).toBeVisible();
  await groupRow.click();
  await expect(guestPage.getByText('週末行山(5)')).toBeVisible();
  await app.open('selectContactPerson', { isKick: true, groupID: GROUP, isGoBack: true });
  await select(page, guest);
  sandbox.failChat('kickGroupMember', 'lost');
  await press(page, '完成');
  await expect(page.getByText('踢出成功')).toBeVisible();
  await expect(guestPage.getByText('妳已被移出該群聊，請返回會話中心？')).toBeVisible();
  await press(guestPage, '會話中心');
  await expect(groupRow).toHaveCount(0);
  await guestPage.close();
});
