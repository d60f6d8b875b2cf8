import { configureStore } from '@reduxjs/toolkit';
import { getADInfo } from '#/net/endpoints/system';
import { type ImMessage, MessageStatus } from '#/platform/chat/chatProtocol';
import { reduxLogout } from './authReducer';
import { timeElemType } from './messageLists';
import {
  messageReducer,
  removeMessages,
  setC2CMessageList,
  setSelectedPerson,
  updateC2CMessageList,
} from './messageReducer';
import {
  handleSaveUserWalletBalance,
  handleVideoCommentAction,
  microReducer,
  setMicroVideoTabs,
  setSaveShortPlayUrls,
} from './microReducer';
import { omuReducer, reduxUserInfoKestro } from './omuReducer';
import { getCartsRedux } from './productReducer';

const FAILED = { status: MessageStatus.failed };

const message = (msgID: string, timestamp: number, more: Partial<ImMessage> = {}): ImMessage => ({
  msgID,
  timestamp,
  sender: 'peer',
  elemType: 1,
  ...more,
});

/** Adds messages to a chat one by one. `ids` are those of the chat, newest first; "-" is a time divider. */
function chat(...messages: ImMessage[]) {
  const state = messages.reduce(
    (chats, next) => messageReducer(chats, setC2CMessageList({ chatUserId: 'peer', message: [next] })),
    messageReducer(undefined, { type: '' }),
  );
  return {
    state,
    ids: state.c2cMessageList.peer?.map(({ msgID, elemType }) => (elemType === timeElemType ? '-' : msgID)).join(''),
  };
}

test.each([
  ['a single message shows its time', [message('a', 1000)], 'a-'],
  ['five minutes are one conversation', [message('a', 1000), message('b', 1300)], 'ba-'],
  ['a longer pause shows the time again', [message('a', 1000), message('b', 1301)], 'b-a-'],
  ['an older message goes before the time already shown', [message('b', 1100), message('a', 1000)], 'b-a-'],
  ['a message that comes again is not added', [message('a', 1000), message('a', 2000)], 'a-'],
  ['messages of the same second keep their order', ['a', 'b', 'c'].map((id) => message(id, 1000)), 'cba-'],
  [
    'the numbers from the service decide the order within a second',
    [message('b', 1000, { seq: 2 }), message('a', 1000, { seq: 1 }), message('c', 1000)],
    'cba-',
  ],
  ['a failed message can arrive later', [message('a', 1000, FAILED), message('b', 1400), message('a', 1500)], 'ab-'],
])('%s', (_, messages, ids) => {
  expect(chat(...messages).ids).toBe(ids);
});

test('a message that comes twice at once is stored once', () => {
  const twice = ['a', 'b', 'a'].map((id) => message(id, 1000));
  const state = messageReducer(undefined, setC2CMessageList({ chatUserId: 'peer', message: twice }));
  expect(state.c2cMessageList.peer?.map(({ msgID }) => msgID)).toEqual(['a', 'b', 'time-divider-1000']);
});

test('withdrawn messages leave no time divider', () => {
  const { state } = chat(message('a', 1000), message('b', 1000));
  expect(messageReducer(state, removeMessages(['a', 'b'])).c2cMessageList.peer).toEqual([]);
});

test('the result of a sent message is merged into the stored one', () => {
  const { state } = chat(message('a', 1000, { nickName: 'A', progress: 40 }));
  const next = messageReducer(state, updateC2CMessageList({ chatUserId: 'peer', message: message('a', 1001, FAILED) }));
  expect(next.c2cMessageList.peer?.[0]).toMatchObject({ timestamp: 1001, ...FAILED, nickName: 'A', progress: 40 });
});

test('a message that takes the time of the service leaves no time divider behind', () => {
  const { state } = chat(message('a', 1002));
  const next = messageReducer(state, updateC2CMessageList({ chatUserId: 'peer', message: message('a', 1000) }));
  expect(next.c2cMessageList.peer?.map(({ msgID }) => msgID)).toEqual(['a', 'time-divider-1000']);
});

test('selected people replace the earlier ones, are added to them, or are cleared', () => {
  const pick = (picked: Parameters<typeof setSelectedPerson>[0][]) =>
    picked.map(setSelectedPerson).reduce(messageReducer, messageReducer(undefined, { type: '' })).selectedData;
  const person = (ID: number, name = '') => ({ ID, name, chatID: '' });
  const first = { data: [person(1, 'A')] };
  const second = { data: [person(1), person(2), person(2)] };
  expect(pick([first, { ...second, isInit: true }])).toEqual([person(1, 'A'), person(2)]);
  expect(pick([first, { data: [person(3)] }])).toEqual([person(3)]);
  expect(pick([first, { isClean: true }])).toEqual([]);
});

test('the user stays known after an answer without a record, until the logout', () => {
  const answer = (record: object) => reduxUserInfoKestro.fulfilled({ Code: 1000, ...record } as never);
  const known = omuReducer(undefined, answer({ UserInfo: { ID: 7 } }));
  const state = omuReducer(known, answer({}));
  expect(state.userInfo).toEqual({ ID: 7 });
  expect(omuReducer(state, reduxLogout()).userInfo).toEqual({});
});

test('gold coins are stored under both names, and stay after an answer without them', () => {
  const { dispatch, getState } = configureStore({ reducer: microReducer });
  handleSaveUserWalletBalance(dispatch, { TotalHoney: 250 });
  expect(getState().walletBalance).toMatchObject({ TotalHoney: 250, TotalGold: 250 });
  handleSaveUserWalletBalance(dispatch, { TotalAmount: 5 });
  handleSaveUserWalletBalance(dispatch, undefined);
  expect(getState().walletBalance).toMatchObject({ TotalAmount: 5, TotalGold: 250 });
});

test('a logout keeps only what belongs to no user', () => {
  const { dispatch, getState } = configureStore({ reducer: microReducer });
  const initial = getState();
  const tabs = [{ categoryKind: 2, name: '推薦' }];
  dispatch(setMicroVideoTabs(tabs));
  handleVideoCommentAction(dispatch, { '57-903': 5 });
  dispatch(setSaveShortPlayUrls({ '57-903': 'https://kestro.example/903' }));
  handleSaveUserWalletBalance(dispatch, { TotalHoney: 250 });
  dispatch(reduxLogout());
  expect(getState()).toEqual({ ...initial, microVideoTabs: tabs, commentVideoItem: { '57-903': 5 } });
});

test('actions are named after the path of their endpoint, which does not contain the HTTP method', () => {
  expect(getADInfo.path).toBe('/Util/UtilHandler/GetAD');
  expect(getCartsRedux.fulfilled.type).toBe('/c/shopCar/query_FULFILLED');
});
