import { StyleSheet, Text } from 'react-native';
import { BounceTouchable } from '#/components';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { moderateScale, windowWidth } from '#/theme';
import { Block } from './Block';
import { useMedia } from './useMedia';
import { VoiceIcon } from './VoiceIcon';

const NARROWEST = 35;
const WIDEST = windowWidth - 140;
/** The maximum length of a voice message in seconds. */
const LONGEST = 60;

interface SoundBubbleProps {
  message: ImMessage;
  isPlaying: boolean;
  onPress: () => void;
}

/** The bubble of a voice message; its width grows with the duration. */
export function SoundBubble({ message, isPlaying, onPress }: SoundBubbleProps) {
  useMedia(message);
  const { isSelf } = message;
  const seconds = Math.max(0, Math.round(message.soundElem?.duration ?? 0));
  const minWidth = Math.max(NARROWEST, WIDEST * Math.min(1, seconds / LONGEST));
  return (
    <BounceTouchable accessibilityLabel={`語音 ${seconds} 秒`} aria-selected={isPlaying} onPress={onPress}>
      <Block isSelf={isSelf} style={[styles.box, isSelf && styles.mirrored, { minWidth }]}>
        <VoiceIcon isPlaying={isPlaying} isMirrored={isSelf} />
        <Text style={styles.length}>{`${seconds}"`}</Text>
      </Block>
    </BounceTouchable>
  );
}

const styles = StyleSheet.create({
  box: { gap: 4 },
  mirrored: { flexDirection: 'row-reverse' },
  length: { fontSize: moderateScale(14), color: '#333' },
});
