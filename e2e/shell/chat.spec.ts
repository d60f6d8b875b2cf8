import type { ChatEvent } from '#/net/contract/chat';
import { groupRoom, say, tellChatUser, textOf, viewOf } from '../../sandbox/messages/rooms';
import type { Sandbox } from '../../sandbox/server';
import { signInElsewhere } from '../helpers/account';
import { type App, expect, test } from '../helpers/app';
import { isInChats } from '../helpers/chats';
import { holdOldAnswers } from '../helpers/gate';

const SAMPLE_USER = 'kestro-10001';
const tell = (sandbox: Sandbox, event: ChatEvent) => tellChatUser(sandbox.world, SAMPLE_USER, event);

async function enterChats(app: App, sandbox: Sandbox, user = sandbox.world.users[0]!) {
  await app.signIn(user);
  await expect.poll(() => isInChats(sandbox, user)).toBe(true);
}

test('the badge of the last tab counts notices and chat messages', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users;
  user!.notices = [];
  sandbox.world.chatRooms = [];
  for (let count = 0; count < 4; count += 1) sandbox.sendChat(peer!, user!, '在嗎？');
  const tab = page.getByRole('tab', { name: /我的/ });
  await app.signIn();
  await expect(tab).toContainText('4');

  for (const [count, badge] of [
    [0, /^我的$/],
    [99, /99(?!\+)/],
    [100, /99\+/],
  ] as const) {
    // Retried, because the response to the app's own request may overwrite the event.
    await expect(async () => {
      tell(sandbox, { event: 'onTotalUnreadMessageCountChanged', args: [count] });
      await expect(tab).toHaveText(badge, { timeout: 2000 });
    }).toPass();
  }
});

test('all messages that were sent while the app was in the background arrive', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users;
  sandbox.world.chatRooms = [];
  const received = () =>
    page.evaluate((peerID) => {
      const { c2cMessageList, userMessageCount } = workbench.state().messageReducer;
      const texts = c2cMessageList[peerID]?.flatMap(({ textElem }) => textElem?.text ?? []);
      return { texts: texts?.reverse().join(' '), unread: userMessageCount };
    }, peer!.info.ChatUserID);
  const send = (first: number, last: number) => {
    for (let number = first; number <= last; number += 1) sandbox.sendChat(peer!, user!, String(number));
  };
  const numbers = (last: number) => Array.from({ length: last }, (_, index) => index + 1).join(' ');

  await enterChats(app, sandbox);
  send(1, 2);
  await expect.poll(received).toEqual({ texts: '1 2', unread: 2 });

  await app.setActive(false);
  send(3, 70);
  await app.setActive(true);
  // One more arrives while the app fetches the others.
  send(71, 71);
  await expect.poll(received).toEqual({ texts: numbers(71), unread: 71 });

  sandbox.hangUp();
  send(72, 80);
  await expect.poll(received).toEqual({ texts: numbers(80), unread: 80 });
});

test('hundreds of messages that come at once are rendered together', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users;
  sandbox.world.chatRooms = [];
  await enterChats(app, sandbox);
  await page.getByRole('tab', { name: /我的/ }).click();
  // The messages wait until the page is free again. Rendered one by one, they would make React throw an error.
  const busy = page.evaluate(() => {
    const end = performance.now() + 1000;
    while (performance.now() < end);
  });
  for (let number = 0; number < 400; number += 1) sandbox.sendChat(peer!, user!, String(number));
  await busy;
  const texts = (id: string) =>
    workbench.state().messageReducer.c2cMessageList[id]?.filter(({ textElem }) => textElem).length;
  await expect.poll(() => page.evaluate(texts, peer!.info.ChatUserID)).toBe(400);
  await expect(page.getByRole('button', { name: /消息通知/ })).toContainText('99+');
});

test('whoever is removed from a group loses it and what was said there', async ({ app, page, sandbox }) => {
  const group = groupRoom(sandbox.world, 'group-3')!;
  const other = group.members[0]!;
  const rows = () => page.evaluate(() => workbench.state().messageReducer.groupMessageList['group-3']?.length);
  await enterChats(app, sandbox);
  say(sandbox.world, group, other, textOf('今晚見'));
  // The message, and a row for its time.
  await expect.poll(rows).toBe(2);
  tell(sandbox, { event: 'onMemberKicked', args: ['group-3', { userID: other }, [{ userID: SAMPLE_USER }]] });
  await expect.poll(rows).toBe(0);
  await expect.poll(() => viewOf(group, SAMPLE_USER).hidden).toBe(group.messages.length);
});

test('whoever signs in elsewhere takes the login and the chats with them', async ({ app, page, sandbox }) => {
  await enterChats(app, sandbox);
  await signInElsewhere(app, sandbox);
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  await expect.poll(() => isInChats(sandbox)).toBe(false);
  await expect
    .poll(() => page.evaluate(() => workbench.state().authReducer))
    .toMatchObject({ isLogin: false, chatUserData: {} });
});

test('a login that has ended neither enters the chats nor blocks the next one', async ({ app, page, sandbox }) => {
  await page.clock.install();
  const isLogin = () => page.evaluate(() => workbench.state().authReducer.isLogin);
  let isServiceSilent = true;
  let attempts = 0;
  await page.routeWebSocket('**/chat', (socket) => {
    attempts += 1;
    if (!isServiceSilent) socket.connectToServer();
  });
  await app.start();

  // The first login ends before it has its signature for the chats.
  const sendSignature = holdOldAnswers(sandbox, '/UserHandler/GetChatUserSign');
  await app.signIn();
  await expect.poll(() => sandbox.requests('/UserHandler/GetChatUserSign')).toHaveLength(1);
  await signInElsewhere(app, sandbox);
  await expect.poll(isLogin).toBe(false);
  sendSignature();
  await app.letTimePass();
  expect(attempts).toBe(0);

  // The second login ends while the chat service is silent.
  await app.signIn();
  await expect.poll(() => attempts).toBe(1);
  await signInElsewhere(app, sandbox);
  await expect.poll(isLogin).toBe(false);

  isServiceSilent = false;
  await enterChats(app, sandbox);
});

test('the next user takes the place of the one before in the chats', async ({ app, sandbox }) => {
  const [user, next] = sandbox.world.users;
  await enterChats(app, sandbox, user);
  await signInElsewhere(app, sandbox);
  await expect.poll(() => isInChats(sandbox, user!)).toBe(false);
  await enterChats(app, sandbox, next);
});

test('two windows with one login do not push each other out of the chats', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await enterChats(app, sandbox);
  const other = await page.context().newPage();
  await other.goto(sandbox.url);
  const connections = () => [...sandbox.world.connections].filter(({ owner }) => owner === SAMPLE_USER).length;
  await expect.poll(connections).toBe(2);
  await app.letTimePass();
  expect(sandbox.requests('/UserHandler/GetChatUserSign')).toHaveLength(2);
});
