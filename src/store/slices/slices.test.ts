import type { Dispatch } from '@reduxjs/toolkit';
import { messageReducer, progressC2CMessage, setC2CMessageList, type ImMessage } from './messageReducer';
import {
  handleFollowUserAction,
  handleSaveUserWalletBalance,
  handleShortPlayReduxClean,
  handleVideoCommentAction,
  microReducer,
  setMicroVideoTabs,
} from './microReducer';

const message = (msgID: string, timestamp: number): ImMessage => ({ msgID, timestamp, sender: 'peer', elemType: 1 });

/** The ids of a chat after messages have arrived one after the other, newest first; "-" stands for a time. */
function chat(...messages: ImMessage[]) {
  const state = messages.reduce(
    (chats, next) => messageReducer(chats, setC2CMessageList({ chatUserId: 'peer', message: [next] })),
    messageReducer(undefined, { type: '' }),
  );
  return {
    state,
    ids: state.c2cMessageList.peer?.map(({ msgID, elemType }) => (elemType === 11 ? '-' : msgID)).join(''),
  };
}

test.each([
  ['one message has its time', [message('a', 1000)], 'a-'],
  ['five minutes are one conversation', [message('a', 1000), message('b', 1300)], 'ba-'],
  ['a longer pause shows the time again', [message('a', 1000), message('b', 1301)], 'b-a-'],
  ['older history goes below', [message('b', 1100), message('a', 1000)], 'b-a-'],
  ['a message that is known arrives once', [message('a', 1000), message('a', 2000)], 'a-'],
])('%s', (_, messages, ids) => {
  expect(chat(...messages).ids).toBe(ids);
});

test('the progress of a message takes its place', () => {
  const { state } = chat(message('a', 1000), message('b', 1001));
  const next = messageReducer(
    state,
    progressC2CMessage({ chatUserId: 'peer', message: message('a', 1000), progress: 40 }),
  );
  expect(next.c2cMessageList.peer?.map(({ progress }) => progress)).toEqual([undefined, 40, undefined]);
});

test('gold coins follow their other name, and a logout keeps only what is no one’s', () => {
  let state = microReducer(undefined, { type: '' });
  const dispatch: Dispatch = (action) => {
    state = microReducer(state, action);
    return action;
  };
  const tabs = [{ categoryKind: 2, name: '推薦' }];
  dispatch(setMicroVideoTabs(tabs));
  handleFollowUserAction(dispatch, { 1: true });
  handleFollowUserAction(dispatch, { 2: false });
  handleVideoCommentAction(dispatch, { '57-903': 5 });
  handleSaveUserWalletBalance(dispatch, { TotalHoney: 250 });
  expect(state.walletBalance).toMatchObject({ TotalHoney: 250, TotalGold: 250 });
  handleSaveUserWalletBalance(dispatch, { TotalAmount: 5 });
  expect(state.walletBalance).toMatchObject({ TotalAmount: 5, TotalGold: 250 });
  expect(state.userFollows).toEqual({ 1: true, 2: false });

  dispatch(handleShortPlayReduxClean());
  expect(state).toMatchObject({
    microVideoTabs: tabs,
    commentVideoItem: { '57-903': 5 },
    userFollows: {},
    walletBalance: { TotalAmount: 0, TotalGold: 0 },
  });
});
