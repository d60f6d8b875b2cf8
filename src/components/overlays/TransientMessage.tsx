import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Transition } from '#/platform/views/Transition';
import { useDelayed } from '#/utils/hooks/hooks';
import { motions } from './motion';

interface TransientMessageProps {
  children: ReactNode;
  /** How long it stays, in ms. */
  duration: number;
  motion: 'slideInUp' | 'zoomIn' | 'fadeIn';
  style: StyleProp<ViewStyle>;
  onGone?: () => void;
}

const MOVE_TIME = 200;
const SLIDE_DISTANCE = 40;

/** A message above all screens that hides itself after a while; touches pass through it. */
export function TransientMessage({ children, duration, motion, style, onGone }: TransientMessageProps) {
  const [phase, setPhase] = useState<'there' | 'leaving' | 'gone'>('there');
  const isThere = phase === 'there';
  useDelayed(isThere, MOVE_TIME + duration, () => setPhase('leaving'));

  function vanish() {
    setPhase('gone');
    onGone?.();
  }

  if (phase === 'gone') return null;
  return (
    <View style={[styles.space, style]}>
      <Transition
        role="alert"
        isThere={isThere}
        away={motions[motion](SLIDE_DISTANCE)}
        duration={MOVE_TIME}
        onEnd={isThere ? undefined : vanish}
      >
        {children}
      </Transition>
    </View>
  );
}

const styles = StyleSheet.create({
  space: { ...StyleSheet.absoluteFill, zIndex: 999, alignItems: 'center', pointerEvents: 'none' },
});
