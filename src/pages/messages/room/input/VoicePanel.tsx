import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Transition } from '#/platform/views/Transition';
import { moderateScale, verticalScale } from '#/theme';
import { useLoop } from '#/utils/hooks/useLoop';

const COUNT = 10;

const ROUND = 1000;

/** An animation of ten bars, shown while recording. */
function MovingBars({ size }: { size: number }) {
  const clock = useLoop({ duration: ROUND });
  return (
    <View style={styles.bars}>
      {Array.from({ length: COUNT }, (_, index) => {
        const peak = (index + 0.5) / COUNT;
        const scaleY = clock.interpolate({
          inputRange: [0, peak, 1],
          outputRange: [0.3 + peak / 3, 1.4, 0.3 + peak / 3],
        });
        return <Animated.View key={index} style={[styles.bar, { height: size, transform: [{ scaleY }] }]} />;
      })}
    </View>
  );
}

/** The panel that covers the messages while a voice message is recorded. */
export function VoicePanel({ open }: { open: boolean }) {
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
        <MovingBars size={moderateScale(20)} />
      </View>
    </Transition>
  );
}

const height = verticalScale(120);
const corner = verticalScale(40);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', alignItems: 'center' },
  box: {
    height,
    width: '70%',
    justifyContent: 'center',
    alignItems: 'center',
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  bars: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  bar: { width: 4, borderRadius: 2, backgroundColor: '#fff' },
});
