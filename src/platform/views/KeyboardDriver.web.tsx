import { createContext, use } from 'react';
import { View, type ViewProps } from 'react-native';
import type { KeyboardDriverProps } from './KeyboardDriver';

const Lift = createContext(0);

/** Browsers resize the page for the keyboard by themselves. */
export const KeyboardDriver = ({ panelHeight = 0, isTyping: _, style, ...rest }: KeyboardDriverProps) => (
  <Lift value={panelHeight}>
    <View {...rest} style={[style, movedBy(-panelHeight)]} />
  </Lift>
);

export const StayingView = ({ freeHeight, style, ...rest }: ViewProps & { freeHeight: number }) => (
  <View {...rest} style={[style, movedBy(Math.max(0, Math.min(use(Lift), freeHeight)))]} />
);

const movedBy = (translateY: number) => ({
  transform: [{ translateY }],
  transitionProperty: 'transform',
  transitionDuration: '200ms',
});
