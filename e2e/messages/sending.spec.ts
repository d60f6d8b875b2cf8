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
      page.evaluate((id) => workbench.state().messageReducer.c2cMessageList[id]?.[0]?.status, peer.info.ChatUserID);
    await app.signIn();
    await openChatWith(app, peer);
    await expect.poll(() => isInChats(sandbox)).toBe(true);
    sandbox.failChat('sendMessage', fault);
    await write(page, '你好');
    await expect.poll(status).toBe(isSent ? SENT : FAILED);
    await expect(page.getByText('你好')).toHaveCount(1);
    await expect(page.getByLabel('發送失敗')).toHaveCount(isSent ? 0 : 1);
    expect(room.messages).toHaveLength(isSent ? 1 : 0);
  });
}

test('a message that is pending at a logout is hidden until its sender returns', async ({ app, page, sandbox }) => {
  const peer = sandbox.world.users[1]!;
  const loadedChats = () => page.evaluate(() => Object.keys(workbench.state().messageReducer.c2cMessageList));
  await page.clock.install();
  await app.signIn();
  await openChatWith(app, peer);
  await expect.poll(() => isInChats(sandbox)).toBe(true);
  sandbox.failChat('sendMessage', 'silent');
  await write(page, '你好');
  await expect.poll(loadedChats).toEqual([peer.info.ChatUserID]);
  await signInElsewhere(app, sandbox);
  await expect.poll(loadedChats).toEqual([]);
  await app.letTimePass();
  expect(await loadedChats()).toEqual([]);

  // The same user can send it again after the next login.
  await app.signIn();
  await openChatWith(app, peer);
  await expect(page.getByRole('button', { name: /^發送失敗/ })).toBeVisible();
});

test('a draft is kept after a forced logout, but not after the user’s own', async ({ app, page, sandbox }) => {
  const [user, peer, other] = sandbox.world.users as [User, User, User];
  const field = page.getByPlaceholder('我來說兩句');
  const userID = () => page.evaluate(() => workbench.state().omuReducer.userInfo.ID);
  const expectDraft = async (writer: User, text: string) => {
    await app.signIn(writer);
    await expect.poll(userID).toBe(writer.info.ID);
    await openChatWith(app, peer);
    // A stored draft appears only after the app has read it.
    await app.letTimePass();
    await expect(field).toHaveValue(text);
  };
  const logOut = async () => {
    await app.open('UserSetting');
    await press(page, '退出登錄');
    await expect.poll(() => app.routeName()).toBe('HomeNews');
  };
  await page.clock.install();
  // The draft is kept although the user's record arrives only after it was written.
  const sendRecord = holdAnswers(sandbox, '/UserHandler/GetUserInfo');
  await app.signIn(user);
  await openChatWith(app, peer);
  await field.fill('明天一起');
  expect(await userID()).toBeUndefined();
  sendRecord();
  await expect.poll(userID).toBe(user.info.ID);
  await signInElsewhere(app, sandbox);
  await expect(field).toBeHidden();

  // The draft also outlasts a restart.
  await app.start();
  await expectDraft(other, '');
  await logOut();
  await expectDraft(user, '明天一起');
  await logOut();
  await expectDraft(user, '');
});
