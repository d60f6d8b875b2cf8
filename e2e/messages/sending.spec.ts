import type { Page } from '@playwright/test';
import type { ChatFault } from '../../sandbox/messages/chat';
import type { User } from '../../sandbox/world';
import { privateRoom } from '../../sandbox/messages/rooms';
import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { isInChats, joinAs } from '../helpers/chats';

const send = (page: Page, receiver: string, text: string) =>
  page.evaluate(async ([to, words]) => (await workbench.services()).createTextMessage({ receiver: to, text: words }), [
    receiver,
    text,
  ] as const);

/** What a page shows of the chat with somebody, the oldest first: who has said it, the text and whether it has arrived. */
const chatWith = (page: Page, peer: string) =>
  page.evaluate(
    (id) =>
      workbench
        .state()
        .messageReducer.c2cMessageList[id]?.filter(({ textElem }) => textElem)
        .map(({ isSelf, textElem, status }) => `${isSelf ? '>' : '<'} ${textElem?.text} ${status}`)
        .reverse(),
    peer,
  );

test.beforeEach(({ sandbox }) => {
  sandbox.world.chatRooms = [];
});

test('two people write to each other', async ({ app, browser, page, sandbox }) => {
  const [one, other] = sandbox.world.users as [User, User];
  const [oneID, otherID] = [one.info.ChatUserID, other.info.ChatUserID];
  await app.signIn();
  const { page: otherPage } = await joinAs(browser, sandbox, other);
  await expect.poll(() => isInChats(sandbox, one) && isInChats(sandbox, other)).toBe(true);

  // Within one second, in the order in which they were said.
  for (const text of ['一', '二', '三']) await send(page, otherID, text);
  await expect.poll(() => chatWith(otherPage, oneID)).toEqual(['< 一 2', '< 二 2', '< 三 2']);
  await send(otherPage, oneID, '四');
  await expect.poll(() => chatWith(page, otherID)).toEqual(['> 一 2', '> 二 2', '> 三 2', '< 四 2']);
  await otherPage.close();
});

const outcomes: [name: string, fault: ChatFault, shown: string, delivered: number][] = [
  ['a refused message shows as failed', { code: 80001 }, '> 你好 3', 0],
  ['a message over which the kit fails shows as failed', { exception: 'native' }, '> 你好 3', 0],
  ['a message whose answer is lost is sent once', 'lost', '> 你好 2', 1],
];
for (const [name, fault, shown, delivered] of outcomes) {
  test(name, async ({ app, page, sandbox }) => {
    const [user, peer] = sandbox.world.users;
    const peerID = peer!.info.ChatUserID;
    await app.signIn();
    await expect.poll(() => isInChats(sandbox, user!)).toBe(true);
    sandbox.failChat('deliverMessage', fault);
    await send(page, peerID, '你好');
    expect(await chatWith(page, peerID)).toEqual([shown]);
    expect(privateRoom(sandbox.world, user!.info.ChatUserID, peerID).messages).toHaveLength(delivered);
  });
}

test('a message that is under way when the login ends is in nobody’s chats', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users;
  const peerID = peer!.info.ChatUserID;
  await app.signIn();
  await expect.poll(() => isInChats(sandbox, user!)).toBe(true);
  sandbox.failChat('deliverMessage', 'silent');
  const sending = send(page, peerID, '你好');
  await expect.poll(() => chatWith(page, peerID)).toEqual(['> 你好 1']);
  await signInElsewhere(app, sandbox);
  await sending;
  expect(await chatWith(page, peerID)).toBeUndefined();
});
