import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageView, TabContainer } from '#/components';
import { useFullScreen } from '#/features/player';
import type { TextKey } from '#/utils/i18n';
import { type ChatSettings, RoomChat } from './RoomChat';
import { type PlayerSettings, RoomPlayer } from './RoomPlayer';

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
});
