import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommentContainer, WriteBar } from '#/features/comments';
import { TalkList, useThrottledState } from '#/features/liveRoom';
import type { RoomChatMessage } from '#/net/contract/comments';
import { store } from '#/store/store';
import { showToast } from '#/utils/toasts';
import { joinConversation } from './conversation';
import { MqttEntity, type Topic } from './MqttEntity';

/** Sends a message and returns whether that succeeded. It appears in the chat when the broker sends it back. */
function sendMessage(topic: Topic, Text: string) {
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

export interface ChatSettings {
  topic: Topic;
  /** A new number reloads the chat. */
  round?: number;
  /** Placeholder of the text field, and of the box that opens it. */
  invitation: string;
  /** Button beside the box. */
  button?: ReactNode;
}

/**
 * The chat of one topic. While another screen covers it, the messages stay up to date, but an unfinished text is
 * discarded.
 */
export function RoomChat({ topic, invitation, button, isCovered }: ChatSettings & { isCovered: boolean }) {
  const [talkList, update] = useThrottledState<readonly RoomChatMessage[]>([]);
  const conversation = useRef<ReturnType<typeof joinConversation>>(undefined);

  useEffect(() => {
    conversation.current = joinConversation(topic, update);
    return conversation.current.leave;
  }, [topic, update]);

  return (
    <>
      <View aria-hidden={isCovered} style={styles.talks}>
        <TalkList talkList={talkList} pullToRefresh={() => conversation.current?.loadOlder()} />
      </View>
      {!isCovered && (
        <CommentContainer placeholder={invitation} onPublish={async (text) => sendMessage(topic, text)}>
          {(showContentInput) => (
            <WriteBar icon="chat" invitation={invitation} onPress={showContentInput}>
              {button}
            </WriteBar>
          )}
        </CommentContainer>
      )}
    </>
  );
}

const styles = StyleSheet.create({ talks: { flex: 1 } });
