import type { ChatFault } from '../../sandbox/messages/records';
import { privateRoom } from '../../sandbox/messages/rooms';
import type { User } from '../../sandbox/world';
import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { isInChats, openChatWith, write } from '../helpers/chats';
import { holdAnswers } from '../helpers/gate';
import { press } from '../helpers/touch';

test.beforeEach(({ sandbox }) => {
  sandbox.world.chatRooms = [];
});

/** The states of a message. */
const SENT = 2;
const FAILED = 3;

const outcomes: { name: string; fault: ChatFault; isSent: boolean }[] = [
  { name: 'a message that makes the SDK throw shows its failure', fault: { exception: 'native' }, isSent: false },
  { name: 'a message whose answer is lost is sent once', fault: 'lost', isSent: true },
];
for (const { name, fault, isSent } of outcomes) {
  test(name, async ({ app, page, sandbox }) => {
    const [user, peer] = sandbox.world.users as [User, User];
    const room = privateRoom(sandbox.world, user.info.ChatUserID, peer.info.ChatUserID);
    const status = () =>
      page.evaluate(
        (id) => workbench.state().messageReducer.c2cMessageList[id]?.find(({ textElem }) => textElem)?.status,
        peer.info.ChatUserID,
      );
    await app.signIn();
    await openChatWith(app, peer);
    await expect.poll(() => isInChats(sandbox, user)).toBe(true);
    sandbox.failChat('sendMessage', fault);
    await write(page, '你好');
    await expect.poll(status).toBe(isSent ? SENT : FAILED);
    await expect(page.getByText('你好')).toHaveCount(1);
    await expect(page.getByLabel('發送失敗')).toHaveCount(isSent ? 0 : 1);
    expect(room.messages).toHaveLength(isSent ? 1 : 0);
  });
}

test('a message that is pending at a logout is hidden until its sender returns', async ({ app, page, sandbox }) => {
  const [user, peer] = sandbox.world.users as [User, User];
  const chats = () => page.evaluate(() => Object.keys(workbench.state().messageReducer.c2cMessageList));
  await page.clock.install();
  await app.signIn();
  await openChatWith(app, peer);
  await expect.poll(() => isInChats(sandbox, user)).toBe(true);
  sandbox.failChat('sendMessage', 'silent');
  await write(page, '你好');
  await expect.poll(chats).toEqual([peer.info.ChatUserID]);
  await signInElsewhere(app, sandbox);
  await expect.poll(chats).toEqual([]);
  await app.letTimePass();
  expect(await chats()).toEqual([]);

  // The same user can send it again after the next login.
  sandbox.answer('/UserHandler/GetUserMessageStat', ({ usual }) => usual());
  await app.signIn();
  await openChatWith(app, peer);
  await expect(page.getByRole('button', { name: /^發送失敗/ })).toBeVisible();
});

test('an unsent text is kept after a forced logout, but not after the user’s own', async ({ app, page, sandbox }) => {
  const [user, peer, other] = sandbox.world.users as [User, User, User];
  const field = page.getByPlaceholder('我來說兩句');
  const userID = () => page.evaluate(() => workbench.state().omuReducer.userInfo.ID);
  const expectText = async (reader: User, text: string) => {
    await app.signIn(reader);
    await expect.poll(userID).toBe(reader.info.ID);
    await openChatWith(app, peer);
    await app.letTimePass();
    await expect(field).toHaveValue(text);
  };
  const logOut = async () => {
    await app.open('UserSetting');
    await press(page, '退出登錄');
    await expect.poll(() => app.routeName()).toBe('HomeNews');
  };
  await page.clock.install();
  // The text is kept although the user's record comes only after it was written.
  const sendRecord = holdAnswers(sandbox, '/UserHandler/GetUserInfo');
  await app.signIn(user);
  await openChatWith(app, peer);
  await field.fill('明天一起');
  expect(await userID()).toBeUndefined();
  sendRecord();
  await expect.poll(userID).toBe(user.info.ID);
  await signInElsewhere(app, sandbox);
  await expect(field).toBeHidden();
  sandbox.answer('/UserHandler/GetUserMessageStat', ({ usual }) => usual());

  await app.start();
  await expectText(other, '');
  await logOut();
  await expectText(user, '明天一起');
  await logOut();
  await expectText(user, '');
});
