import type { Page } from '@playwright/test';
import { groupCalls } from '../../sandbox/messages/groups';
import { groupRoom, say, textOf } from '../../sandbox/messages/rooms';
import type { Sandbox } from '../../sandbox/server';
import type { User } from '../../sandbox/world';
import { expect, test } from '../helpers/app';
import { isInChats, joinAs, write } from '../helpers/chats';
import { gate, holdAnswers } from '../helpers/gate';

test.beforeEach(async ({ app, sandbox }) => {
  sandbox.world.chatRooms = [];
  await app.signIn();
  await expect.poll(() => isInChats(sandbox, sandbox.world.users[0]!)).toBe(true);
});

const rows = (page: Page) => page.getByRole('checkbox');

/** Adds a group of the first users, made by the sample user. */
function addGroup({ world }: Sandbox, size: number) {
  const members = world.users.slice(0, size).map(({ info }) => info.ChatUserID);
  const group = { groupID: 'group-1', groupName: '週末行山', groupType: 'Work' };
  const room = { members, group, messages: [], views: new Map() };
  world.chatRooms.push(room);
  return room;
}

type Refusal = { button: string; call: Parameters<Sandbox['failChat']>[0]; code: number; error: string };

/** Presses a button while the chat service refuses its request, and expects the error message. */
async function pressInVain(page: Page, sandbox: Sandbox, { button, call, code, error }: Refusal) {
  sandbox.failChat(call, { code });
  await page.getByRole('button', { name: button }).click();
  await expect(page.getByText(error)).toBeVisible();
}

test('a group is made, renamed, joined by another, and dissolved', async ({ app, page, sandbox }) => {
  const own = sandbox.world.users[0]!.info;
  await app.open('selectContactPerson', { isCreate: true });
  await expect(rows(page).filter({ hasText: own.NickName })).toBeChecked();
  const free = rows(page).and(page.locator(':not([aria-disabled="true"])'));
  await page.getByRole('button', { name: '完成' }).click();
  const names: string[] = [];
  for (const index of [0, 1]) {
    names.push((await free.nth(index).textContent())!);
    await free.nth(index).click();
  }
  await pressInVain(page, sandbox, { button: '完成', call: 'createGroup', code: 10006, error: '操作頻率限制' });
  sandbox.failChat('createGroup', 'lost');
  await page.getByRole('button', { name: '完成' }).click();
  await expect.poll(() => app.routeName()).toBe('messageMultiUserChat');
  expect(sandbox.world.chatRooms).toHaveLength(1);
  const { groupID } = sandbox.world.chatRooms[0]!.group!;
  const name = [own.NickName, ...names].join(', ').slice(0, 10);
  await expect(page.getByText(name)).toBeVisible();

  // The arrows open the message centre above the new chat.
  for (const screen of ['messageGroupChat', 'notification']) {
    await page.getByRole('button', { name: '返回' }).first().click();
    await expect.poll(() => app.routeName()).toBe(screen);
  }
  await page.getByRole('button', { name }).first().click();
  await page.getByRole('button', { name: '群組設置' }).click();
  await page.getByRole('button', { name: '群聊名稱' }).click();
  await page.getByPlaceholder('請輸入群聊名稱').fill('週末一起去離島爬山看日出');
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('群聊名稱最多10個漢字或30個字母')).toBeVisible();
  await page.getByPlaceholder('請輸入群聊名稱').fill('週末爬山 ');
  await pressInVain(page, sandbox, { button: '完成', call: 'setGroupInfo', code: 10007, error: '操作權限不足' });
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByRole('button', { name: '群聊名稱' })).toContainText('週末爬山');

  const stranger = sandbox.world.users[3]!.info;
  stranger.ChatUserID = '';
  await page.getByRole('button', { name: '邀請成員' }).click();
  await expect(rows(page).filter({ hasText: names[0] })).toBeDisabled();
  await rows(page).filter({ hasText: stranger.NickName }).click();
  await expect(page.getByText('該聯系人從未登錄過消息服務')).toBeVisible();
  await free.first().click();
  await pressInVain(page, sandbox, { button: '完成', call: 'inviteUserToGroup', code: 10014, error: '群已滿員' });
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('群聊(4)')).toBeVisible();

  sandbox.answer('/UserHandler/ChatDestroyGroup', ({ usual }) => usual().then(() => ''), { status: 502 });
  await page.getByRole('button', { name: '解散群聊' }).click();
  await page.getByRole('button', { name: '確定' }).click();
  await expect(page.getByText('解散成功')).toBeVisible();
  expect(await app.routeName()).toBe('notification');
  // No way back leads to a chat that is gone.
  expect(await app.depth()).toBe(2);
  // The owner who dissolved the group gets no alert about it.
  await expect(page.getByText('該群聊已被群組解散')).toHaveCount(0);
  expect(groupRoom(sandbox.world, groupID)).toBeUndefined();
});

test('a group made from a chat has its partner and all selected people, only once', async ({ app, page, sandbox }) => {
  const [own, partner, third, ...others] = sandbox.world.users.slice(0, 6).map(({ info }) => info);
  const person = ({ NickName }: { NickName: string }) => rows(page).filter({ hasText: NickName });
  const search = page.getByPlaceholder('搜索');
  await page.clock.install();
  const invite = page.getByRole('button', { name: '發起群聊' });
  const grow = async (isInterrelation: boolean) => {
    const { ChatUserID: chatUserId, ID: userId } = partner!;
    // A service has cut the name in the middle of an emoji.
    await app.open('messagePrivateLetter', { chatUserId, userId, isInterrelation, nickName: '嘉\ud83d' });
    await page.getByRole('button', { name: '聊天選項' }).click();
    await invite.click();
  };
  const { following } = sandbox.world.users[1]!;
  const followed = following.splice(0);
  await grow(false);
  await expect(page.getByText('對方未關註妳，暫不能邀請TA發起群聊？')).toBeVisible();
  await page.getByText('關閉', { exact: true }).click();
  following.push(...followed);
  await invite.click();
  await expect.poll(() => app.routeName()).toBe('selectContactPerson');
  await grow(true);
  await expect(person(partner!)).toBeChecked();
  await search.fill(third!.NickName);
  await expect(rows(page)).toHaveCount(2);
  await person(third!).click();
  await expect(person(third!)).toBeChecked();
  await search.fill('');
  for (const one of [partner!, third!]) await expect(person(one)).toBeChecked();
  for (const one of others) await person(one).click();

  // A second press deselects a person, and the backspace key the last one; the user and the chat partner stay selected.
  await person(third!).click();
  await expect(person(third!)).not.toBeChecked();
  await search.focus();
  // A backspace just after the search field was emptied counts as the press that emptied it.
  await page.clock.runFor(1000);
  for (const one of [...others].reverse()) {
    await page.keyboard.press('Backspace');
    await expect(person(one)).not.toBeChecked();
  }
  await page.keyboard.press('Backspace');
  for (const one of [third!, ...others]) await person(one).click();
  await expect(rows(page).and(page.locator('[aria-checked=true]'))).toHaveCount(6);

  // The group is created, but the response is lost, and the list of groups does not show it yet.
  const groups = () => sandbox.world.chatRooms.flatMap(({ group, members }) => (group ? [members] : []));
  await app.stopClock();
  sandbox.failChat('createGroup', 'lost');
  await page.getByRole('button', { name: '完成' }).click();
  await expect(async () => {
    await page.clock.runFor(100);
    expect(groups()).toHaveLength(1);
  }).toPass();
  sandbox.failChat('getJoinedGroupList', { code: 10002 });
  await app.letTimePass(4000);
  await page.clock.resume();
  await expect(page.getByText('暫時無法確認是否成功')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).click();
  await expect.poll(() => app.routeName()).toBe('messageMultiUserChat');
  expect(groups()).toEqual([[own, partner, third, ...others].map((one) => one!.ChatUserID)]);
});

test('all members of a large group can be found and removed', async ({ app, page, sandbox }) => {
  addGroup(sandbox, 20);
  const last = 'Ann Lee';
  sandbox.world.users[19]!.info.NickName = last;
  await app.open('messageGroupChatSetting', { groupID: 'group-1' });
  const [, , third] = sandbox.world.users.map(({ info }) => info);
  await page.getByRole('button', { name: third!.NickName, exact: true }).click();
  await expect.poll(() => app.route()).toEqual({ name: 'SelfMedia', params: { ID: third!.ID } });
  await app.pressBack();
  await page.getByRole('button', { name: '查看更多群成員' }).click();
  await page.getByPlaceholder('請輸入成員昵稱').fill(last);
  await page.getByPlaceholder('請輸入成員昵稱').press('Enter');
  await expect(page.getByText(last)).toBeVisible();
  await expect(page.getByText(sandbox.world.users[1]!.info.NickName)).toBeHidden();

  await page.getByRole('button', { name: '移除成員' }).click();
  await page.getByPlaceholder('搜索').waitFor();
  await rows(page).filter({ hasText: last }).click();
  await expect(rows(page).filter({ hasText: last })).toBeChecked();
  await pressInVain(page, sandbox, { button: '完成', call: 'kickGroupMember', code: 10007, error: '操作權限不足' });
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('踢出成功')).toBeVisible();
  expect(groupRoom(sandbox.world, 'group-1')?.members).toHaveLength(19);
});

test('whoever removes too many members is asked whether to dissolve the group', async ({ app, page, sandbox }) => {
  const { world } = sandbox;
  const { members } = addGroup(sandbox, 5);
  await app.open('selectContactPerson', { isKick: true, groupID: 'group-1', isGoBack: true });
  const [spared, removed, leaver] = world.users.slice(2, 5) as [User, User, User];
  for (const { info } of [spared, removed, leaver]) await rows(page).filter({ hasText: info.NickName }).click();
  sandbox.answer('/UserHandler/ChatDestroyGroup', { Code: 1999 });
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('剩下群成員少於3人，確定解散該群嗎？')).toBeVisible();
  await page.getByRole('button', { name: '確定' }).click();
  await expect(page.getByText('解散失敗')).toBeVisible();
  expect(groupRoom(world, 'group-1')?.members).toEqual(members);

  await rows(page).filter({ hasText: spared.info.NickName }).click();
  groupCalls(world, leaver).quitGroup('group-1');
  await expect(rows(page)).toHaveCount(4);
  await page.getByRole('button', { name: '完成' }).click();
  // Three are left, so nobody is asked whether to dissolve the group.
  await expect(page.getByText('踢出成功')).toBeVisible();
  expect(groupRoom(world, 'group-1')?.members).toEqual(members.slice(0, 3));

  sandbox.answer('/UserHandler/ChatDestroyGroup', ({ usual }) => usual());
  await app.open('messageGroupChatSetting', { groupID: 'group-1' });
  await page.getByRole('button', { name: '移除成員' }).click();
  await expect(page.getByText('群聊成員只剩3人，確定解散該群嗎？')).toBeVisible();
  await page.getByRole('button', { name: '確定' }).click();
  await expect(page.getByText('解散成功')).toBeVisible();
  expect(groupRoom(world, 'group-1')).toBeUndefined();
});

test('a slow request that ends behind another screen does not close that', async ({ app, page, sandbox }) => {
  addGroup(sandbox, 5);
  const invitation = gate();
  await page.routeWebSocket(/\/chat/, (socket) => {
    const server = socket.connectToServer();
    socket.onMessage(async (packet) => {
      if (String(packet).includes('inviteUserToGroup')) await invitation.opened;
      server.send(packet);
    });
  });
  const readArticle = async () => {
    await app.openLink('vazirod://articledetail?id=7');
    await expect.poll(() => app.routeName()).toBe('ArticleDetail');
  };

  await app.start();
  await app.open('messageGroupChatSetting', { groupID: 'group-1' });
  await page.getByRole('button', { name: '邀請成員' }).click();
  await rows(page).and(page.locator(':not([aria-disabled="true"])')).first().click();
  await page.getByRole('button', { name: '完成' }).click();
  await readArticle();
  invitation.open();
  await expect(page.getByText('邀請成功')).toBeVisible();
  expect(await app.routeName()).toBe('ArticleDetail');
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('messageGroupChatSetting');

  const dissolve = holdAnswers(sandbox, '/UserHandler/ChatDestroyGroup');
  await page.getByRole('button', { name: '解散群聊' }).click();
  await page.getByRole('button', { name: '確定' }).click();
  await readArticle();
  dissolve();
  await expect(page.getByText('解散成功')).toBeVisible();
  expect(await app.routeName()).toBe('ArticleDetail');
  expect(await app.depth()).toBe(2);
});

test('people write in a group, and are told who leaves it or is removed', async ({ app, browser, page, sandbox }) => {
  const [owner, leaver] = sandbox.world.users;
  const room = addGroup(sandbox, 5);
  say(sandbox.world, room, room.members[2]!, textOf('今晚見'));
  const { app: otherApp, page: otherPage } = await joinAs(browser, sandbox, leaver!);
  await expect.poll(() => isInChats(sandbox, owner!) && isInChats(sandbox, leaver!)).toBe(true);

  await app.open('messageMultiUserChat', { groupID: 'group-1' });
  await otherApp.open('notification');
  await otherPage.getByRole('button', { name: /週末行山/ }).click();
  await expect(otherPage.getByText('今晚見', { exact: true })).toBeVisible();
  await write(page, '七點出發');
  await expect(otherPage.getByText('七點出發', { exact: true })).toBeVisible();
  await otherPage.getByRole('button', { name: '群組設置' }).click();
  await otherPage.getByRole('button', { name: '退出群聊' }).click();
  await pressInVain(otherPage, sandbox, { button: '確定', call: 'quitGroup', code: 10002, error: '服務端內部錯誤' });
  sandbox.failChat('quitGroup', 'lost');
  await otherPage.getByRole('button', { name: '退出群聊' }).click();
  await otherPage.getByRole('button', { name: '確定' }).click();
  await expect.poll(() => otherApp.routeName()).toBe('notification');
  await expect(otherPage.getByRole('button', { name: /週末行山/ })).toHaveCount(0);
  await expect(page.getByText(`"${leaver!.info.NickName}"主動退出了群聊`)).toBeVisible();
  await expect(page.getByText('週末行山(4)')).toBeVisible();

  // The user is invited again and then removed while the chat is open.
  await app.open('selectContactPerson', { invite: true, groupID: 'group-1', isGoBack: true });
  await rows(page).filter({ hasText: leaver!.info.NickName }).click();
  await expect(rows(page).filter({ hasText: leaver!.info.NickName })).toBeChecked();
  sandbox.failChat('inviteUserToGroup', 'lost');
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('邀請成功')).toBeVisible();
  await otherPage.getByRole('button', { name: /週末行山/ }).click();
  await expect(otherPage.getByText('週末行山(5)')).toBeVisible();
  await app.open('selectContactPerson', { isKick: true, groupID: 'group-1', isGoBack: true });
  await rows(page).filter({ hasText: leaver!.info.NickName }).click();
  await expect(rows(page).filter({ hasText: leaver!.info.NickName })).toBeChecked();
  sandbox.failChat('kickGroupMember', 'lost');
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('踢出成功')).toBeVisible();
  await expect(otherPage.getByText('妳已被移出該群聊，請返回會話中心？')).toBeVisible();
  await otherPage.getByRole('button', { name: '會話中心' }).click();
  await expect(otherPage.getByRole('button', { name: /週末行山/ })).toHaveCount(0);
  await otherPage.close();
});
