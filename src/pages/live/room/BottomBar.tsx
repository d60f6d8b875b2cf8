import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Image, PressView } from '#/components';
import { shareLive } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import gift from '../assets/gift.svg';

export const CHAT_PROMPT = '跟主播聊點啥';

/** The height of the room's bottom bar with the like count above it. */
export const BAR_SPACE = scalePx(140);

/** The room's bottom bar. It stays mounted while hidden, because its buttons hold state such as unsent likes. */
export function BottomBar({ isHidden, children }: { isHidden?: boolean; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.bar, { bottom }, isHidden && styles.hidden]}>
      {children}
    </View>
  );
}

interface ChatPillProps {
  /** Whether the chat is connected; undefined while it connects for the first time. */
  isConnected: boolean | undefined;
  onPress: () => void;
}

export const ChatPill = ({ isConnected, onPress }: ChatPillProps) => (
  <PressView bounce={false} disable={!isConnected} style={styles.chat} onPress={onPress}>
    <Text style={styles.chatText}>{isConnected === false ? '暫時無法聊天' : CHAT_PROMPT}</Text>
  </PressView>
);

export const GiftButton = ({ onPress }: { onPress: () => void }) => (
  <PressView accessibilityLabel="禮物" style={styles.round} onPress={onPress}>
    <Image src={gift} style={styles.gift} />
  </PressView>
);

export const ShareButton = ({ room }: { room: LivePlayerRoom }) => (
  <PressView
    accessibilityLabel="分享"
    style={styles.round}
    onPress={() => shareLive(`/live/${room.id}`, room.theme, room.imageUrl)}
  >
    <Icon name="share" size={scalePx(42)} color={themeMap.$White} />
  </PressView>
);

const SHADE = 'rgba(0, 0, 0, 0.4)';

const styles = scaleStyle({
  bar: {
    position: 'absolute',
    left: 24,
    right: 30,
    height: 80,
    marginBottom: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
  },
  hidden: { display: 'none' },
  chat: { flex: 1, height: 80, justifyContent: 'center', paddingLeft: 25, borderRadius: 40, backgroundColor: SHADE },
  chatText: { fontSize: 24, fontWeight: 'bold', color: 'rgb(195, 195, 195)' },
  round: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 34,
    backgroundColor: SHADE,
  },
  gift: { width: 46, height: 46 },
});
