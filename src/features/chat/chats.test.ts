import { ROUND_TRIP, service } from '#/platform/chat/tencentService.testing';
import { endLogin } from '#/store/session';
import { reduxLogin } from '#/store/slices/authReducer';
import { timeElemType } from '#/store/slices/messageLists';
import { setC2CMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import {
  addChatListener,
  catchUp,
  chatOfGroup,
  createTextMessage,
  getConversation,
  getConversationList,
  storeMessage,
} from '.';

// The chats with the vendor's SDK, which logs a lot. The extension `.ts` is needed, or Jest would load the sandbox's version.
jest.mock('#/platform/chat/chat', () => {
  for (const method of ['log', 'info', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation();
  return jest.requireActual('#/platform/chat/chat.ts');
});
jest.mock('@react-native-community/netinfo', () => ({
  addEventListener(tell: (state: object) => void) {
    tell({ isConnected: true, type: 'wifi' });
    return () => {};
  },
}));
const mockSignature = jest.fn();
jest.mock('#/net/endpoints/messages', () => ({ getChatUserSign: () => mockSignature() }));
const mockAppState = { now: 'active' };
jest.mock('#/platform/lifecycle/appState', () => ({ getAppState: () => mockAppState.now }));
jest.useFakeTimers();

const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);
const HOUR = 3600;

const SIGNATURE_EXPIRED = 70001;
const BLOCKED_BY_RECEIVER = 20007;
const NO_MEMBER = 10007;
const GOOD = { Code: 1000, Data: { ChatUserID: 'me-1', ChatUserSign: 'signature' } };
const countOf = (command: string) => service.requests.filter((one) => one === command).length;

/** The texts of a chat, newest first. */
function textsWith(peer: string) {
  const messages = store.getState().messageReducer.c2cMessageList[peer] ?? [];
  return messages.filter(({ elemType }) => elemType !== timeElemType).map(({ textElem }) => textElem?.text);
}

/** Signs in to the chats if necessary, and waits until they have all their messages. */
const enter = () => Promise.all([catchUp(), seconds(5)]);

addChatListener({ onRecvNewMessage: storeMessage });

beforeEach(() => {
  service.recover();
  mockSignature.mockReset().mockResolvedValue(GOOD);
  store.dispatch(reduxLogin.fulfilled({ Token: 'mine' }));
  service.requests.length = 0;
});
afterEach(async () => {
  endLogin();
  await seconds(30);
});

test('a sign-in takes few requests', async () => {
  await enter();
  expect(countOf('wslogin')).toBe(1);
  expect(service.requests.filter((command) => command !== 'alive').length).toBeLessThanOrEqual(13);
});

test('the conversations are answered once the SDK has loaded them', async () => {
  service.slowDown('page_get', 3000);
  const answer = getConversationList({ count: 100 });
  const isAnswered = jest.fn();
  void answer.then(isAnswered);
  await seconds(2);
  expect(isAnswered).not.toHaveBeenCalled();
  await seconds(2);
  expect(await answer).toMatchObject({ success: true, data: { isFinished: true } });
});

test.each([
  ['signature', () => mockSignature.mockRejectedValue(new Error('502'))],
  ['sign-in', () => service.refuse('wslogin', SIGNATURE_EXPIRED)],
])(
  'after a failed %s the app signs in again, at last every four minutes, or at once when the user sends a message',
  async (_, fail) => {
    fail();
    void catchUp();
    await seconds(HOUR);
    const attempts = mockSignature.mock.calls.length;
    // Fifteen pauses of four minutes, or a few more, as the first ones are shorter.
    expect(attempts).toBeGreaterThan(15);
    expect(attempts).toBeLessThan(25);
    mockSignature.mockResolvedValue(GOOD);
    service.recover();
    const sent = createTextMessage({ text: '在嗎', receiver: 'peer-1' });
    await seconds(1);
    expect(await sent).toBe(true);
  },
);

test('a message whose answer does not come is sent again at once, and stands in its chat once', async () => {
  await enter();
  service.slowDown('sendmsg', 30_000);
  const sent = createTextMessage({ text: '早', receiver: 'peer-6' });
  await seconds(14);
  service.recover();
  // After 15 seconds, the SDK stops waiting.
  await seconds(2);
  expect(await sent).toBe(true);
  // Now the late answer to the first attempt arrives as well.
  await seconds(20);
  expect(textsWith('peer-6')).toEqual(['早']);
  expect(countOf('sendmsg')).toBe(2);
});

test('an undelivered message stands below all that had arrived, also after the phone’s clock was set', async () => {
  await enter();
  service.say('peer-7', 'me-1', '在嗎');
  await seconds(2);
  service.refuse('sendmsg', BLOCKED_BY_RECEIVER);
  const start = Date.now();
  for (const [text, minutesAhead] of [
    ['明天', 24 * 60],
    ['在', -5],
  ] as const) {
    jest.setSystemTime(start + minutesAhead * 60_000);
    const sent = createTextMessage({ text, receiver: 'peer-7' });
    await seconds(5);
    expect(await sent).toBe(false);
  }
  jest.setSystemTime(start + 10_000);
  service.say('peer-7', 'me-1', '喂');
  await seconds(2);
  expect(textsWith('peer-7')).toEqual(['明天', '喂', '在', '在嗎']);
});

test('nobody is signed in while the app is in the background', async () => {
  mockSignature.mockRejectedValueOnce(new Error('502'));
  void catchUp();
  mockAppState.now = 'background';
  await seconds(600);
  expect(mockSignature).toHaveBeenCalledTimes(1);
  mockAppState.now = 'active';
  void catchUp();
  await seconds(1);
  expect(mockSignature).toHaveBeenCalledTimes(2);
});

test('two phones that take the login from each other do so a few times an hour, also while many chats load', async () => {
  const message = [{ msgID: 'known', timestamp: 1, sender: 'peer', elemType: 1 }];
  for (let index = 0; index < 20; index += 1)
    store.dispatch(setC2CMessageList({ chatUserId: `loading-${index}`, message }));
  const removeCatchUp = addChatListener({ onConnectSuccess: () => void catchUp() });
  service.slowDown('any', 100);
  void catchUp();
  const signIns: number[] = [];
  for (let second = 0; second < 2 * HOUR; second += 1) {
    await seconds(1);
    if (countOf('wslogin') === signIns.length) continue;
    signIns.push(second);
    // The other phone signs in.
    await seconds(1);
    service.kickOut('me-1');
  }
  removeCatchUp();
  // In the first hour, some pauses are still short.
  const inSecondHour = signIns.filter((second) => second >= HOUR).length;
  expect(inSecondHour).toBeGreaterThan(10);
  expect(inSecondHour).toBeLessThanOrEqual(15);
});

test('whoever is signed out before the SDK is ready is signed in again', async () => {
  void catchUp();
  while (!countOf('wslogin')) await jest.advanceTimersByTimeAsync(1);
  // The sign-in has been answered, but the SDK still loads.
  await jest.advanceTimersByTimeAsync(ROUND_TRIP);
  service.kickOut('me-1', 3);
  await seconds(10);
  expect(countOf('wslogin')).toBe(2);
  const answer = getConversationList({ count: 100 });
  await seconds(1);
  expect(await answer).toMatchObject({ success: true });
});

test('what was withdrawn while the phone slept is gone, and new messages have arrived', async () => {
  await enter();
  ['一', '說錯了'].forEach((text) => service.say('peer-5', 'me-1', text));
  await seconds(2);
  expect(textsWith('peer-5')).toEqual(['說錯了', '一']);
  service.setOnline(false);
  service.withdraw('peer-5', 'me-1');
  await seconds(2);
  service.say('peer-5', 'me-1', '二');
  service.setOnline(true);
  await seconds(60);
  await enter();
  expect(textsWith('peer-5')).toEqual(['二', '一']);
});

test('whoever was removed from a group and invited again while the phone slept is a member', async () => {
  const endOf = () => store.getState().messageReducer.groupOperationStatus['group-8'];
  await enter();
  service.addGroup('group-8', ['me-1', 'peer-1']);
  service.say('peer-1', 'group-8', '再見');
  await seconds(5);
  service.refuse('group_msg_get', NO_MEMBER);
  service.refuse('get_group_self_member_info', NO_MEMBER);
  const lookup = getConversation('group_group-8');
  void chatOfGroup('group-8').load({ count: 20 });
  await seconds(5);
  expect(endOf()).toEqual({ removed: true });
  // The conversation is deleted, although the user may no longer look it up.
  expect(await lookup).toMatchObject({ success: false });
  expect(countOf('batch_delete')).toBe(1);
  service.recover();
  await enter();
  expect(endOf()).toBeUndefined();
});

test('a group of thousands of expired messages is read to its beginning at once', async () => {
  service.addGroup('group-9', ['me-1', 'peer-1']);
  service.expire('group-9', 3000);
  service.say('peer-1', 'group-9', '還在嗎');
  await enter();
  service.slowDown('any', 200);
  const answer = chatOfGroup('group-9').load({ count: 20 });
  const isAnswered = jest.fn();
  void answer.then(isAnswered);
  // Enough time for three requests of 200 ms.
  await seconds(0.7);
  expect(isAnswered).toHaveBeenCalled();
  expect((await answer).data).toMatchObject([{ textElem: { text: '還在嗎' } }]);
  expect(countOf('group_msg_get')).toBeLessThanOrEqual(2);
});
