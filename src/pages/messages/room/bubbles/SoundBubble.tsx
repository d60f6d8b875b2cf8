import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BounceTouchable, Icon } from '#/components';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { moderateScale, windowWidth } from '#/theme';
import { useInterval } from '#/utils/hooks/hooks';
import { roomIcons } from '../icons';
import { LONGEST_RECORDING } from '../input/useVoiceRecording';
import { Block } from './Block';
import { useMedia } from './useMedia';

const WAVES = [roomIcons.wave1, roomIcons.wave2, roomIcons.wave3];
/** Milliseconds until the next wave appears. */
const BEAT = 350;

const ICON = moderateScale(16);
/** The bubble's width for a voice message of the maximum length. */
const WIDEST = windowWidth - moderateScale(140);

function MovingWaves() {
  const [count, setCount] = useState(1);
  useInterval(() => setCount((before) => (before % WAVES.length) + 1), BEAT);
  return <Waves count={count} />;
}

const Waves = ({ count }: { count: number }) =>
  WAVES.slice(0, count).map((wave, index) => (
    <View key={index} style={StyleSheet.absoluteFill}>
      <Icon name={wave} size={ICON} />
    </View>
  ));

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
  const minWidth = WIDEST * Math.min(1, seconds / LONGEST_RECORDING);
  return (
    <BounceTouchable accessibilityLabel={`語音 ${seconds} 秒`} aria-selected={isPlaying} onPress={onPress}>
      <Block isSelf={isSelf} style={[styles.box, isSelf && styles.mirrored, { minWidth }]}>
        <View style={[styles.icon, isSelf && styles.iconMirrored]}>
          {isPlaying ? <MovingWaves /> : <Waves count={WAVES.length} />}
        </View>
        <Text style={styles.length}>{`${seconds}"`}</Text>
      </Block>
    </BounceTouchable>
  );
}

const styles = StyleSheet.create({
  box: { gap: moderateScale(4) },
  mirrored: { flexDirection: 'row-reverse' },
  length: { fontSize: moderateScale(14), color: '#333' },
  icon: { width: ICON, height: ICON },
  iconMirrored: { transform: [{ scaleX: -1 }] },
});
