import { type ImMessage, MessageElemType } from '#/platform/chat/chatProtocol';
import { store } from '#/store/store';
import { chatListener } from './chatListeners';

jest.useFakeTimers();

test('a message that is withdrawn at once does not stay', () => {
  const { onRecvNewMessage, onRecvMessageRevoked } = chatListener;
  const message = {
    msgID: 'new',
    userID: 'peer',
    elemType: MessageElemType.V2TIM_ELEM_TYPE_TEXT,
    timestamp: 1,
  } as ImMessage;
  // Begins a batch. If withdrawals had one of their own, it would end before that of the new message.
  onRecvMessageRevoked?.('older');
  onRecvNewMessage?.(message);
  onRecvMessageRevoked?.('new');
  jest.runAllTimers();
  expect(store.getState().messageReducer.c2cMessageList.peer).toEqual([]);
});
