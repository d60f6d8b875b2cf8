import { createContext, use } from 'react';
import { View, type ViewProps } from 'react-native';
import type { KeyboardTrackingViewProps } from './KeyboardTrackingView';

const Lift = createContext(0);

/** Browsers resize the page for the keyboard by themselves, even while scripts are busy. */
export const KeyboardTrackingView = ({ panelHeight = 0, isTyping: _, style, ...rest }: KeyboardTrackingViewProps) => (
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
