import type { ChatEvent } from '#/net/contract/chat';
import type { Sandbox } from '../../sandbox/server';
import { tellChatUser } from '../../sandbox/messages/chat';
import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';

const chatID = 'kestro-10001';
const tell = (sandbox: Sandbox, event: ChatEvent) => tellChatUser(sandbox.world, chatID, event);
const isInChats = (sandbox: Sandbox) => [...sandbox.world.connections].some(({ owner }) => owner === chatID);
const unread = (count: number): ChatEvent => ({ event: 'onTotalUnreadMessageCountChanged', args: [count] });

/** The service ends the login at the app's next request. */
test('the badge of the last tab counts notices and chat messages', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  user.unreadChats = 4;
  user.notices = [];
  const tab = page.getByRole('tab', { name: /我的/ });
  await app.signIn();
  await expect(tab).toContainText('4');

  for (const [count, badge] of [
    [0, /^我的$/],
    [99, /99(?!\+)/],
    [100, /99\+/],
  ] as const) {
    tell(sandbox, unread(count));
    await expect(tab).toHaveText(badge);
  }
});

test('chats follow the app into the background and out of a group', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  user.conversations = [{ conversationID: 'group_7', showName: '行山隊', unreadCount: 1 }];
  const messages = () => page.evaluate(() => workbench.state().messageReducer);
  const message = { msgID: 'a', groupID: '7', sender: 'kestro-10002', timestamp: 1780000000, elemType: 1 };
  const arrived: string[] = [];
  page.on('websocket', (socket) => socket.on('framereceived', ({ payload }) => arrived.push(String(payload))));
  await app.signIn();
  await expect.poll(() => isInChats(sandbox)).toBe(true);

  tell(sandbox, { event: 'onRecvNewMessage', args: [message] });
  tell(sandbox, {
    event: 'onRecvNewMessage',
    args: [{ ...message, msgID: 'b', groupID: 'null', userID: 'kestro-10002' }],
  });
  await expect.poll(async () => (await messages()).groupMessageList['7']?.[0]?.msgID).toBe('a');
  await expect.poll(async () => (await messages()).c2cMessageList['kestro-10002']?.[0]?.msgID).toBe('b');

  await app.setActive(false);
  tell(sandbox, unread(50));
  await expect.poll(() => arrived).toContain(JSON.stringify(unread(50)));
  expect((await messages()).userMessageCount).not.toBe(50);
  await app.setActive(true);

  const self = { userID: chatID };
  tell(sandbox, { event: 'onMemberKicked', args: ['7', { userID: 'kestro-10002' }, [self]] });
  await expect.poll(() => user.conversations).toEqual([]);
  await expect.poll(async () => (await messages()).groupMessageList['7']).toEqual([]);
});

test('whoever signs in elsewhere takes the login and the chats with them', async ({ app, page, sandbox }) => {
  await app.signIn();
  await expect.poll(() => isInChats(sandbox)).toBe(true);
  await signInElsewhere(app, sandbox);
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  await expect.poll(() => isInChats(sandbox)).toBe(false);
  await expect
    .poll(() => page.evaluate(() => workbench.state().authReducer))
    .toMatchObject({ isLogin: false, chatUserData: {} });
});

test('a login that ends on its way into the chats neither enters them nor bars the next one', async ({
  app,
  page,
  sandbox,
}) => {
  await page.clock.install();
  const isLogin = () => page.evaluate(() => workbench.state().authReducer.isLogin);
  let isSilent = true;
  let attempts = 0;
  await page.routeWebSocket('**/chat', (socket) => {
    attempts += 1;
    if (!isSilent) socket.connectToServer();
  });
  await app.start();

  const signature = gate();
  sandbox.answer('/UserHandler/GetChatUserSign', ({ usual }) => signature.opened.then(usual));
  await app.signIn();
  await signInElsewhere(app, sandbox);
  await expect.poll(isLogin).toBe(false);
  signature.open();
  await app.letTimePass();
  expect(attempts).toBe(0);

  sandbox.answer('/UserHandler/GetUserMessageStat', ({ usual }) => usual());
  sandbox.answer('/UserHandler/GetChatUserSign', ({ usual }) => usual());
  await app.signIn();
  await expect.poll(() => attempts).toBe(1);
  await signInElsewhere(app, sandbox);
  await expect.poll(isLogin).toBe(false);

  isSilent = false;
  sandbox.answer('/UserHandler/GetUserMessageStat', ({ usual }) => usual());
  await app.signIn();
  await expect.poll(() => isInChats(sandbox)).toBe(true);
});

test('two windows with one login do not push each other out of the chats', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.signIn();
  await expect.poll(() => isInChats(sandbox)).toBe(true);
  const other = await page.context().newPage();
  await other.goto(sandbox.url);
  const inChats = () => [...sandbox.world.connections].filter(({ owner }) => owner === chatID).length;
  await expect.poll(inChats).toBe(2);
  await app.letTimePass();
  expect(sandbox.requests('/UserHandler/GetChatUserSign')).toHaveLength(2);
});
