import type { GestureResponderEvent } from 'react-native';
import type { Point } from './touch';

/** As in index.html: in an upright window a landscape app lies on its side, while touches keep the window's axes. */
export const isTurned = () =>
  document.documentElement.classList.contains('landscape') && matchMedia('(orientation: portrait)').matches;

/** A finger on the window's very edge comes without that coordinate. */
const inWindow = ({ nativeEvent: { pageX = 0, pageY = 0 } }: GestureResponderEvent) => ({ pageX, pageY });

export function pointOnScreen(event: GestureResponderEvent): Point {
  const { pageX, pageY } = inWindow(event);
  return isTurned() ? { x: pageY, y: -pageX } : { x: pageX, y: pageY };
}

export function pointInView(event: GestureResponderEvent): Point {
  const { left, top, right } = (event.currentTarget as unknown as Element).getBoundingClientRect();
  const { pageX, pageY } = inWindow(event);
  return isTurned() ? { x: pageY - top, y: right - pageX } : { x: pageX - left, y: pageY - top };
}

export const keepsDrags = { touchAction: 'none', userSelect: 'none' };
export const keepsSidewaysDrags = { touchAction: 'pan-y', userSelect: 'none' };
