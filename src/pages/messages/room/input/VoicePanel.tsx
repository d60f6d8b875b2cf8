import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Transition } from '#/platform/views/Transition';
import { moderateScale, verticalScale } from '#/theme';
import { useLoop } from '#/utils/hooks/useLoop';

const BAR_COUNT = 10;

/** Each bar is at its tallest a little later than the one before it, and shrinks less. */
function MovingBars() {
  const clock = useLoop({ duration: 1000 });
  return (
    <View style={styles.bars}>
      {Array.from({ length: BAR_COUNT }, (_, index) => {
        const peak = (index + 0.5) / BAR_COUNT;
        const lowest = 0.3 + peak / 3;
        const scaleY = clock.interpolate({ inputRange: [0, peak, 1], outputRange: [lowest, 1.4, lowest] });
        return <Animated.View key={index} style={[styles.bar, { transform: [{ scaleY }] }]} />;
      })}
    </View>
  );
}

/** The panel that covers the messages while a voice message is recorded. */
export function VoicePanel({ open }: { open: boolean }) {
  /** Stays true until the panel has faded out. */
  const [isDrawn, setDrawn] = useState(open);
  if (open && !isDrawn) setDrawn(true);
  if (!isDrawn) return null;
  return (
    <Transition
      isThere={open}
      away={{ opacity: 0 }}
      duration={300}
      style={styles.cover}
      onEnd={() => {
        if (!open) setDrawn(false);
      }}
    >
      <View style={styles.box}>
        <MovingBars />
      </View>
    </Transition>
  );
}

const corner = verticalScale(40);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', alignItems: 'center' },
  box: {
    height: verticalScale(120),
    width: '70%',
    justifyContent: 'center',
    alignItems: 'center',
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  bars: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  bar: { width: 4, height: moderateScale(20), borderRadius: 2, backgroundColor: '#fff' },
});
