import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { LinearGradient } from '#/components';
import { Presence } from './Presence';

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
  const isTop = edge === 'top';
  return (
    <Presence
      isShown={isShown}
      duration={duration}
      away={{ translateY: isTop ? -height : height }}
      style={[styles.bar, { [edge]: 0, height }, style]}
    >
      <LinearGradient
        colors={linearGradientColors}
        start={{ x: 0, y: isTop ? 1 : 0 }}
        end={{ x: 0, y: isTop ? 0 : 1 }}
        style={StyleSheet.absoluteFill}
      />
      {children}
    </Presence>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute', left: 0, right: 0 } });
