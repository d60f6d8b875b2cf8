import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { motions, move } from './motion';

interface PassingProps {
  children: ReactNode;
  /** How long it stays, in ms. */
  duration: number;
  motion: 'slideInUp' | 'zoomIn' | 'fadeIn';
  style: StyleProp<ViewStyle>;
  onGone?: () => void;
}

/** A message above the screens that comes, stays a while and goes; touches pass through it. */
export function Passing({ children, duration, motion, style, onGone }: PassingProps) {
  const [isGone, setIsGone] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const vanish = useEffectEvent(() => {
    setIsGone(true);
    onGone?.();
  });
  useEffect(() => {
    const passage = Animated.sequence([move(progress, 1, 200), Animated.delay(duration), move(progress, 0, 200)]);
    passage.start(({ finished }) => finished && vanish());
    return () => passage.stop();
  }, [progress, duration]);

  if (isGone) return null;
  return (
    <View style={[styles.space, style]}>
      <Animated.View role="alert" style={motions[motion](progress, 40)}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  space: { ...StyleSheet.absoluteFill, zIndex: 999, alignItems: 'center', pointerEvents: 'none' },
});
