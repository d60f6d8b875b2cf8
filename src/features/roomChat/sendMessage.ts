import type { RoomChatMessage } from '#/net/contract/comments';
import { store } from '#/store/store';
import { showToast } from '#/utils/toasts';
import { MqttEntity, type Topic } from './MqttEntity';

/** Sends a message and returns whether that succeeded. It appears in the chat when the broker sends it back. */
export function sendMessage(topic: Topic, Text: string) {
  const broker = new MqttEntity();
  if (!broker.getClient()?.connected) {
    showToast('連接異常，請退出重試');
    return false;
  }
  const { ID = 0, NickName = '' } = store.getState().omuReducer.userInfo;
  const message: RoomChatMessage = { UserID: ID, UserName: NickName, Text, CreatedAt: Math.round(Date.now() / 1000) };
  broker.publishMessage(topic, JSON.stringify(message));
  return true;
}
