import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageView, TabContainer, Toast } from '#/components';
import { awaitUser } from '#/features/account';
import { CommentContainer, WriteBar } from '#/features/comments';
import { useEndInView, useLostText, useThrottledState } from '#/features/liveRoom';
import { useFullScreen } from '#/features/player';
import type { RoomChatMessage } from '#/net/contract/comments';
import { withoutMarks } from '#/platform/connections/directionMarks';
import { useUserInfo } from '#/store/selectors';
import { store } from '#/store/store';
import type { TextKey } from '#/utils/i18n';
import { joinConversation } from './conversation';
import { MqttEntity, type Topic } from './MqttEntity';
import { type PlayerSettings, RoomPlayer } from './RoomPlayer';
import { TalkList } from './TalkList';

/** Sends a message and returns whether it was sent. It appears in the chat when the broker sends it back. */
async function sendMessage(topic: Topic, Text: string) {
  // The message carries the user's name.
  if (!(await awaitUser())) return false;
  const broker = new MqttEntity();
  if (!broker.getClient()?.connected) {
    Toast.showWarn('連接異常，請退出重試');
    return false;
  }
  const { ID = 0, NickName = '' } = store.getState().omuReducer.userInfo;
  const message: RoomChatMessage = { UserID: ID, UserName: NickName, Text, CreatedAt: Math.round(Date.now() / 1000) };
  broker.publishMessage(topic, JSON.stringify(message));
  return true;
}

interface ChatSettings {
  topic: Topic;
  /** A new number begins a new chat, like a new topic. */
  round?: number;
  /** Placeholder of the text field, and of the box that opens it. */
  invitation: string;
  /** Button beside the box. */
  button?: ReactNode;
}

/** The chat of one topic. While it is covered, messages still arrive, but an unfinished text is discarded. */
function RoomChat({ topic, invitation, button, isCovered }: ChatSettings & { isCovered: boolean }) {
  const [talkList, updateTalkList] = useThrottledState<readonly RoomChatMessage[]>([]);
  const conversation = useRef<ReturnType<typeof joinConversation>>(undefined);
  const end = useEndInView();
  const { lostText, setLostText, awaitConfirmation, markConfirmed } = useLostText();
  const { ID = 0 } = useUserInfo();
  const confirmOwn = useEffectEvent(({ UserID, Text }: RoomChatMessage) => UserID === ID && markConfirmed(Text));

  useEffect(() => {
    conversation.current = joinConversation(topic, (list) => updateTalkList(() => list), confirmOwn);
    return conversation.current.leave;
  }, [topic, updateTalkList]);

  async function publish(text: string) {
    if (!(await sendMessage(topic, text))) return false;
    // The broker's messages arrive without direction marks.
    awaitConfirmation(withoutMarks(text));
    end.returnToEnd();
    return true;
  }

  return (
    <>
      <View aria-hidden={isCovered} style={styles.fill}>
        <TalkList talkList={talkList} end={end} pullToRefresh={() => conversation.current?.loadOlder()} />
      </View>
      {!isCovered && (
        <CommentContainer
          placeholder={invitation}
          initialText={lostText}
          onWriting={(isWriting) => isWriting && setLostText('')}
          onPublish={publish}
        >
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
      <View aria-hidden={isFull} style={styles.fill}>
        {heading}
        <TabContainer
          pageList={[{ text: 'chatRoom' }, { text: secondTab }]}
          selectPageIndex={tab}
          selectPage={setTab}
        />
        <View style={styles.fill}>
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
  fill: { flex: 1 },
  cover: { backgroundColor: '#fff' },
});
