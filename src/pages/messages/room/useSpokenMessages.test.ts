import { act } from 'react';
import { emit } from '#/platform/chat/chatListeners';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { runHook } from '#/utils/hooks/runHook.testing';
import { useSpokenMessages } from './useSpokenMessages';

const mockAnnounce = jest.fn();
jest.mock('#/platform/views/announce', () => ({ announce: (text: string) => mockAnnounce(text) }));
jest.mock('#/store/selectors', () => ({ useUserInfo: () => ({ ChatUserID: 'me' }) }));
jest.useFakeTimers();

function receive(text: string, about: Partial<ImMessage> = {}) {
  const message = { msgID: text, timestamp: 1, sender: 'x', userID: 'amei', elemType: 1, textElem: { text }, ...about };
  emit('onRecvNewMessage', message);
}

test('what others write in the open chat is spoken, many messages as one', () => {
  const { update } = runHook<boolean, void>((isOpen) => useSpokenMessages('amei', isOpen), true);
  const spoken = () => {
    act(() => jest.runAllTimers());
    return mockAnnounce.mock.calls.splice(0).flat();
  };
  receive('早');
  receive('我也早', { isSelf: true });
  receive('在群裡', { groupID: 'group-1', userID: undefined });
  expect(spoken()).toEqual(['早']);
  for (let index = 1; index <= 300; index += 1) receive(String(index));
  expect(spoken()).toEqual(['300 則新消息，300']);
  receive('再見');
  update(false);
  receive('還在嗎');
  expect(spoken()).toEqual([]);
});
