import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components';
import { useInterval } from '#/utils/hooks/hooks';
import { roomIcons } from '../icons';

const WAVES = [roomIcons.wave1, roomIcons.wave2, roomIcons.wave3];
const BEAT = 350;

interface VoiceIconProps {
  isPlaying: boolean;
  /** Mirrors the icon for the user's own messages, on the right. */
  isMirrored?: boolean;
}

export const VoiceIcon = ({ isPlaying, isMirrored }: VoiceIconProps) => (
  <View style={[styles.icon, isMirrored && styles.mirrored]}>
    {isPlaying ? <MovingWaves /> : <Waves count={WAVES.length} />}
  </View>
);

function MovingWaves() {
  const [count, setCount] = useState(1);
  useInterval(() => setCount((before) => (before % WAVES.length) + 1), BEAT);
  return <Waves count={count} />;
}

const Waves = ({ count }: { count: number }) =>
  WAVES.slice(0, count).map((wave, at) => (
    <View key={at} style={StyleSheet.absoluteFill}>
      <Icon name={wave} size={16} />
    </View>
  ));

const styles = StyleSheet.create({ icon: { width: 16, height: 16 }, mirrored: { transform: [{ scaleX: -1 }] } });
