import { type ReactNode, useEffect, useRef } from 'react';
import { CommentContainer, WriteBar } from '#/features/comments';
import { TalkList, useCalmState } from '#/features/liveRoom';
import type { RoomChatMessage } from '#/net/contract/comments';
import { joinConversation } from './conversation';
import type { Topic } from './MqttEntity';
import { sendMessage } from './sendMessage';

export interface ChatSettings {
  topic: Topic;
  /** Stands in the box that opens the field, and in the empty field. */
  invitation: string;
  /** Stands beside that box. */
  button?: ReactNode;
}

/** The chat of one topic. While it is hidden it goes on listening, but forgets what was being typed. */
export function RoomChat({ topic, invitation, button, isShown }: ChatSettings & { isShown: boolean }) {
  const [talkList, update] = useCalmState<readonly RoomChatMessage[]>([]);
  const conversation = useRef<ReturnType<typeof joinConversation>>(undefined);

  useEffect(() => {
    conversation.current = joinConversation(topic, update);
    return conversation.current.leave;
  }, [topic, update]);

  if (!isShown) return null;
  return (
    <>
      <TalkList talkList={talkList} pullToRefresh={() => conversation.current?.loadOlder()} />
      <CommentContainer placeholder={invitation} onPublish={async (text) => sendMessage(topic, text)}>
        {(showContentInput) => (
          <WriteBar invitation={invitation} onPress={showContentInput}>
            {button}
          </WriteBar>
        )}
      </CommentContainer>
    </>
  );
}
