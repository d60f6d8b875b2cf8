import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/utils/theme';
import { getLivePlayButtonText, LIVE_STATUS } from '../liveStatus';

interface EnterButtonProps {
  status: number;
  /** The bars of a living room rest on pages that nobody sees. */
  isMoving: boolean;
  bottom: number;
  onPress: () => void;
}

export function EnterButton({ status, isMoving, bottom, onPress }: EnterButtonProps) {
  return (
    <PressView style={[styles.pill, { bottom }]} onPress={onPress}>
      {status === LIVE_STATUS.living && <Bars isMoving={isMoving} />}
      <Text style={styles.text}>{getLivePlayButtonText(status)}</Text>
    </PressView>
  );
}

/** Each bar's height through one round. */
const HEIGHTS = [
  [0.4, 1, 0.6, 0.4],
  [1, 0.5, 0.3, 1],
  [0.6, 0.3, 1, 0.6],
];

function Bars({ isMoving }: { isMoving: boolean }) {
  const [round] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isMoving) return;
    const useNativeDriver = Platform.OS !== 'web';
    const loop = Animated.loop(
      Animated.timing(round, { toValue: 3, duration: 900, easing: Easing.linear, useNativeDriver }),
    );
    loop.start();
    return () => loop.stop();
  }, [isMoving, round]);
  return (
    <View style={styles.bars}>
      {HEIGHTS.map((outputRange, at) => (
        <Animated.View
          key={at}
          style={[
            styles.bar,
            { transform: [{ scaleY: round.interpolate({ inputRange: [0, 1, 2, 3], outputRange }) }] },
          ]}
        />
      ))}
    </View>
  );
}

const styles = scaleStyle({
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    height: 84,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 48,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    borderRadius: 42,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  text: { fontSize: 30, color: '$White' },
  bars: { flexDirection: 'row', gap: 5 },
  bar: { width: 5, height: 28, borderRadius: 3, transformOrigin: 'bottom', backgroundColor: '$White' },
});
