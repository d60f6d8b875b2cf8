import { messageReducer, progressC2CMessage, setC2CMessageList, type ImMessage } from './messageReducer';
import {
  handleSaveUserWalletBalance,
  handleShortPlayReduxClean,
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
  const tabs = [{ categoryKind: 2, name: '推薦' }];
  const paid = [setMicroVideoTabs(tabs), handleSaveUserWalletBalance({ TotalHoney: 250 })].reduce(
    microReducer,
    microReducer(undefined, { type: '' }),
  );
  expect(paid.walletBalance).toMatchObject({ TotalHoney: 250, TotalGold: 250 });
  const other = microReducer(paid, handleSaveUserWalletBalance({ TotalAmount: 5 }));
  expect(other.walletBalance).toMatchObject({ TotalAmount: 5, TotalGold: 250 });
  const clean = microReducer(other, handleShortPlayReduxClean());
  expect(clean).toMatchObject({ microVideoTabs: tabs, walletBalance: { TotalAmount: 0, TotalGold: 0 } });
});
