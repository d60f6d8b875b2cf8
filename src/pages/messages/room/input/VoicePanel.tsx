import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Transition } from '#/platform/views/Transition';
import { moderateScale, verticalScale } from '#/theme';
import { MovingBars } from './MovingBars';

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
});
