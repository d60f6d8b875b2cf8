import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { LinearGradient } from '#/components';
import { usePresence } from './usePresence';

interface ControlBarProps {
  edge: 'top' | 'bottom';
  isShown: boolean;
  height: number;
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const linearGradientColors = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)'] as const;

/** A bar of controls that slides in at the upper or lower edge of the video. */
export function ControlBar({ edge, isShown, height, duration, style, children }: ControlBarProps) {
  const { isDrawn, from } = usePresence(isShown, duration);
  if (!isDrawn) return null;
  const isTop = edge === 'top';
  const place = { [edge]: 0, height, transform: [{ translateY: from(isTop ? -height : height) }] };
  return (
    <Animated.View style={[styles.bar, place, style]}>
      <LinearGradient
        colors={linearGradientColors}
        start={{ x: 0, y: isTop ? 1 : 0 }}
        end={{ x: 0, y: isTop ? 0 : 1 }}
        style={StyleSheet.absoluteFill}
      />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute', left: 0, right: 0 } });
