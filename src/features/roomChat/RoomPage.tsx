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
  /** None until the room is known. */
  chat: ChatSettings | undefined;
  /** Stands between the picture and the tabs. */
  heading?: ReactNode;
  /** The label of the tab beside the chat, which shows the children. */
  secondTab: TextKey;
  children: ReactNode;
}

/** The page of whatever is watched with a chat over the broker: a wide picture above two tabs. */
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
