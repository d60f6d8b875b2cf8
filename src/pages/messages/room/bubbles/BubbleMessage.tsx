import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, BounceTouchable, Icon, Loading, PressView } from '#/components';
import { sendMessage } from '#/features/chat';
import { type ImMessage, MessageElemType, MessageStatus } from '#/platform/chat/chatProtocol';
import { timeElemType } from '#/store/slices/messageLists';
import { moderateScale, themeMap } from '#/theme';
import { useDelayed } from '#/utils/hooks/hooks';
import { useClockText } from '#/utils/hooks/useClockText';
import { formatChatTime } from '#/utils/time/dates';
import { openAccount } from '../../accountOf';
import { roomIcons } from '../icons';
import { Block } from './Block';
import { PictureBubble } from './PictureBubble';
import { SoundBubble } from './SoundBubble';
import { VideoBubble } from './VideoBubble';

/** Milliseconds until the "sending" icon appears, because most messages are sent sooner. */
const ICON_DELAY = 400;

/** The icon beside the user's own messages that are pending or have failed; pressing it resends a failed message. */
function SendStatus({ status, onResend }: { status?: number; onResend: () => void }) {
  const isSending = status === MessageStatus.sending;
  const [isLate, setLate] = useState(false);
  useDelayed(isSending, ICON_DELAY, () => setLate(true));
  if (status === MessageStatus.failed) {
    return (
      <PressView accessibilityLabel="發送失敗，重新發送" hitSlop={12} style={styles.status} onPress={onResend}>
        <Icon name={roomIcons.failed} size={STATUS_SIZE} color={themeMap.$Error} />
      </PressView>
    );
  }
  if (!isSending || !isLate) return null;
  return <Loading size="small" aria-label="發送中" color="#bbb" style={styles.status} />;
}

interface BubbleMessageProps {
  item: ImMessage;
  /** The address of the user's own portrait. */
  portrait: string;
  /** The ID of the voice message that is playing. */
  currentMsgID: string;
  /** Called when a voice message is pressed. */
  onClick: (message: ImMessage) => void;
  /** Called when a picture, a video or a portrait is pressed. */
  onOpen: () => void;
}

export function BubbleMessage({ item, portrait, currentMsgID, onClick, onOpen }: BubbleMessageProps) {
  if (item.elemType === timeElemType) return <TimeDivider timestamp={item.timestamp} />;
  const { isSelf, faceUrl, sender } = item;
  function handleClickUserAvatar() {
    onOpen();
    openAccount(sender);
  }
  return (
    <View style={[styles.row, isSelf && styles.mirrored]}>
      <BounceTouchable
        accessibilityLabel={isSelf ? '我的主頁' : `${item.nickName ?? ''}的主頁`}
        style={styles.face}
        onPress={handleClickUserAvatar}
      >
        <Avatar src={isSelf ? portrait : faceUrl} size={FACE} keepsBackground />
      </BounceTouchable>
      <Bubble item={item} isPlaying={currentMsgID === item.msgID} onPress={() => onClick(item)} onOpen={onOpen} />
      {isSelf && <SendStatus status={item.status} onResend={() => void sendMessage(item)} />}
    </View>
  );
}

const TimeDivider = ({ timestamp }: { timestamp: number }) => (
  <Text style={styles.time}>{useClockText(formatChatTime, timestamp)}</Text>
);

interface BubbleProps {
  item: ImMessage;
  isPlaying: boolean;
  onPress: () => void;
  onOpen: () => void;
}

function Bubble({ item, isPlaying, onPress, onOpen }: BubbleProps): ReactNode {
  const { elemType, isSelf, textElem, soundElem, imageElem, videoElem } = item;
  if (elemType === MessageElemType.V2TIM_ELEM_TYPE_IMAGE && imageElem) {
    return <PictureBubble message={item} onOpen={onOpen} />;
  }
  if (elemType === MessageElemType.V2TIM_ELEM_TYPE_VIDEO && videoElem) {
    return <VideoBubble message={item} onOpen={onOpen} />;
  }
  if (elemType === MessageElemType.V2TIM_ELEM_TYPE_SOUND && soundElem) {
    return <SoundBubble message={item} isPlaying={isPlaying} onPress={onPress} />;
  }
  return (
    <Block isSelf={isSelf}>
      {!!textElem?.text && (
        <Text selectable style={styles.text}>
          {textElem.text}
        </Text>
      )}
    </Block>
  );
}

const FACE = moderateScale(40);
const STATUS_SIZE = moderateScale(20);

const styles = StyleSheet.create({
  time: { paddingBottom: moderateScale(10), textAlign: 'center', fontSize: moderateScale(12), color: '#999' },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: moderateScale(12),
    paddingBottom: moderateScale(15),
  },
  mirrored: { flexDirection: 'row-reverse' },
  face: { borderRadius: FACE / 2 },
  text: { flexShrink: 1, fontSize: moderateScale(14), lineHeight: moderateScale(20), color: '#333' },
  status: { alignSelf: 'flex-end', width: STATUS_SIZE, height: STATUS_SIZE, marginBottom: moderateScale(10) },
});
