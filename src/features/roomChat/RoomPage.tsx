import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageView, TabContainer, Toast } from '#/components';
import { CommentContainer, WriteBar } from '#/features/comments';
import { ECHO_TIME, tellLost, useThrottledState } from '#/features/liveRoom';
import { useFullScreen } from '#/features/player';
import type { RoomChatMessage } from '#/net/contract/comments';
import { inTime } from '#/platform/pause';
import { store } from '#/store/store';
import type { TextKey } from '#/utils/i18n';
import { joinConversation } from './conversation';
import { MqttEntity, type Topic } from './MqttEntity';
import { type PlayerSettings, RoomPlayer } from './RoomPlayer';
import { TalkList } from './TalkList';

function createMessage(Text: string): RoomChatMessage {
  const { ID = 0, NickName = '' } = store.getState().omuReducer.userInfo;
  return { UserID: ID, UserName: NickName, Text, CreatedAt: Math.round(Date.now() / 1000) };
}

interface ChatSettings {
  topic: Topic;
  /** The chat reloads when this number changes. */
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
function RoomChat({ topic, invitation, button, isCovered }: ChatSettings & { isCovered: boolean }) {
  const [talkList, update] = useThrottledState<readonly RoomChatMessage[]>([]);
  const conversation = useRef<ReturnType<typeof joinConversation>>(undefined);
  const lost = useRef<RoomChatMessage>(undefined);

  useEffect(() => {
    conversation.current = joinConversation(topic, update);
    return conversation.current.leave;
  }, [topic, update]);

  /** Sends a message, which appears when the broker sends it back. Until then it stays in the field. */
  async function publish(text: string) {
    if (!conversation.current || !new MqttEntity().getClient()?.connected) {
      Toast.showWarn('連接異常，請退出重試');
      return false;
    }
    // A repeated message keeps its time, so that it appears only once if the first one arrives late.
    const message = lost.current?.Text === text ? lost.current : createMessage(text);
    const hasArrived = await inTime(conversation.current.say(message), ECHO_TIME);
    lost.current = hasArrived ? undefined : message;
    if (!hasArrived) tellLost();
    return !!hasArrived;
  }

  return (
    <>
      <View aria-hidden={isCovered} style={styles.talks}>
        <TalkList talkList={talkList} pullToRefresh={() => conversation.current?.loadOlder()} />
      </View>
      {!isCovered && (
        <CommentContainer placeholder={invitation} onPublish={publish}>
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

const CHAT_TAB = 0;

interface RoomPageProps {
  player: PlayerSettings;
  /** Settings of the chat; undefined until the room is loaded. */
  chat: ChatSettings | undefined;
  /** Content between the video and the tabs. */
  heading?: ReactNode;
  /** Label of the second tab, which contains the children. */
  secondTab: TextKey;
  children: ReactNode;
}

/** The screen of a live room or TV channel with a chat: a wide video above two tabs. */
export function RoomPage({ player, chat, heading, secondTab, children }: RoomPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const isFull = useFullScreen();
  const [tab, setTab] = useState(CHAT_TAB);

  return (
    <PageView isWhite headerHide headerObj={{ barStyle: 'light-content' }}>
      <View style={[styles.statusStrip, { height: top }]} />
      <RoomPlayer {...player} />
      <View aria-hidden={isFull} style={styles.rest}>
        {heading}
        <TabContainer
          pageList={[{ text: 'chatRoom' }, { text: secondTab }]}
          selectPageIndex={tab}
          selectPage={setTab}
        />
        <View style={styles.rest}>
          {chat && <RoomChat key={`${chat.topic} ${chat.round}`} {...chat} isCovered={tab !== CHAT_TAB || isFull} />}
          {tab !== CHAT_TAB && (
            <View style={[StyleSheet.absoluteFill, styles.cover, { paddingBottom: bottom }]}>{children}</View>
          )}
        </View>
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  statusStrip: { backgroundColor: '#000' },
  rest: { flex: 1 },
  cover: { backgroundColor: '#fff' },
  talks: { flex: 1 },
});
