import { getUserMessageStat } from '#/net/endpoints/messages';
import { createAppStore } from '../store';
import { getUnreadTotal, getUserMessageCache, setUserMessageCount } from './messageReducer';

jest.mock('#/net/endpoints/messages', () => ({ getUserMessageStat: jest.fn() }));

test('unread counts add up, also those that come as texts or without their latest notice', async () => {
  const Data = [
    { Type: 1, UnreadCount: '2', UserMessage: { ID: 7 } },
    { Type: 2, UnreadCount: 3 },
  ];
  jest.mocked(getUserMessageStat).mockResolvedValue({ Code: 1000, Data } as never);
  const store = createAppStore();
  await getUserMessageCache(store.dispatch);
  store.dispatch(setUserMessageCount('40'));
  expect(getUnreadTotal(store.getState().messageReducer)).toBe(45);
});
