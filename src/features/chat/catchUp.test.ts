import { type ImMessage, MessageStatus } from '#/platform/chat/chatProtocol';
import { pause } from '#/platform/pause';
import { reduxLogout } from '#/store/slices/authReducer';
import { timeElemType } from '#/store/slices/messageLists';
import { setC2CMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { catchUp } from './catchUp';

const FAILED = MessageStatus.failed;

const message = (number: number, status: number = MessageStatus.sent): ImMessage => ({
  msgID: String(number),
  timestamp: number,
  sender: 'peer',
  elemType: 1,
  status,
});

const mockGetPage = jest.fn();
jest.mock('#/platform/chat/chat', () => ({
  chat: { getC2CHistoryMessageList: (...query: unknown[]) => mockGetPage(...query) },
}));
jest.mock('./enterChats', () => ({
  ask: (call: () => unknown) => call(),
  enterChats: async () => true,
  isInChats: () => true,
  setUserUnreadMessageCount() {},
}));
jest.mock('#/navigation', () => ({ frontRoute: () => ({ params: { chatUserId: 'open' } }) }));

/** The service's messages have the whole numbers from 1 to `last`. After `answers` pages, each further request fails. */
function serve(last: number, answers = Infinity) {
  let left = answers;
  mockGetPage.mockImplementation(async (_chat: string, count: number, before?: ImMessage) => {
    if (left === 0) return { code: 2801 };
    left -= 1;
    const end = Number(before?.msgID ?? last + 1);
    const data = Array.from({ length: Math.min(count, end - 1) }, (_, index) => message(end - 1 - index));
    return { code: 0, data };
  });
}

const hold = (chatUserId: string, held: ImMessage[]) =>
  store.dispatch(setC2CMessageList({ chatUserId, message: held }));

function getHeld() {
  const messages = store.getState().messageReducer.c2cMessageList.open ?? [];
  return messages.filter(({ elemType }) => elemType !== timeElemType).map(({ msgID }) => Number(msgID));
}

const PAGE = 15;
const newest = (count: number, last: number) => Array.from({ length: count }, (_, index) => last - index);

afterEach(async () => {
  store.dispatch(reduxLogout());
  // After a logout the store holds no chats, so this discards all remembered gaps.
  await catchUp();
});

test.each([
  ['a few messages come in one page', [message(90)], 100, newest(PAGE, 100)],
  ['a long gap is closed as a whole', [message(10)], 130, newest(130, 130)],
  [
    'a newer message of the user that failed does not hide the gap',
    [message(131, FAILED), message(10)],
    130,
    newest(131, 131),
  ],
  [
    'a gap of more than 500 messages leaves only the newest 34 pages of 15, and the undelivered message',
    [message(901, FAILED), message(5)],
    900,
    [901, ...newest(34 * PAGE, 900)],
  ],
  ['a message that the service no longer has is removed', [message(94.5), message(90)], 100, newest(PAGE, 100)],
  ['a chat with only a failed message gets its newest page', [message(131, FAILED)], 130, [131, ...newest(PAGE, 130)]],
])('%s', async (_, held, last, expected) => {
  serve(last);
  hold('open', held);
  await catchUp();
  expect(getHeld()).toEqual(expected);
});

test('the screens of groups load again', async () => {
  serve(0);
  const before = Date.now();
  await catchUp();
  expect(store.getState().messageReducer.groupOperationStatus.timeStamp).toBeGreaterThanOrEqual(before);
});

test('if its second page fails, nothing of a gap is filled', async () => {
  serve(130, 1);
  hold('open', [message(10)]);
  await catchUp();
  expect(getHeld()).toEqual([10]);
});

test('a message that arrives meanwhile stays, however long the gap is', async () => {
  serve(900);
  hold('open', [message(5)]);
  const end = catchUp();
  hold('open', [message(901)]);
  await end;
  expect(getHeld()).toEqual([901, ...newest(34 * PAGE, 900)]);
});

test('a message that arrives after a failed attempt does not hide the gap from the next one', async () => {
  hold('open', [message(10)]);
  serve(130, 0);
  await catchUp();
  hold('open', [message(130)]);
  serve(130);
  await catchUp();
  expect(getHeld()).toEqual(newest(130, 130));
});

test('a chat that was empty at a failed attempt has no gap after the next one', async () => {
  hold('open', []);
  serve(100, 0);
  await catchUp();
  hold('open', [message(100)]);
  serve(130);
  await catchUp();
  // Message 100 is in the third page.
  expect(getHeld()).toEqual(newest(3 * PAGE, 130));
});

test('the open chat is the first, and the others follow one by one', async () => {
  ['one', 'open', 'another'].forEach((chat) => hold(chat, [message(5)]));
  const calls: string[] = [];
  mockGetPage.mockImplementation(async (chat: string) => {
    calls.push(`${chat} asked`);
    await pause(0);
    calls.push(`${chat} answered`);
    return { code: 0, data: [message(5)] };
  });
  await catchUp();
  expect(calls).toEqual(['open', 'one', 'another'].flatMap((chat) => [`${chat} asked`, `${chat} answered`]));
});
