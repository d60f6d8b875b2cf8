import type { GestureResponderEvent } from 'react-native';
import { navigationRef } from '#/utils/navigation';

/** The second tap of a double tap begins so soon after the first one, in milliseconds, and so near to it, in points. */
const SOON = 800;
const NEAR = 24;

let first = { time: -Infinity, x: 0, y: 0, screens: 0, shifts: 0 };
let shifts = 0;
let isStray = false;

/** Another thing may lie under the finger now: a dialog has come or gone, or a row gives way to the next. */
export const noteShift = () => void (shifts += 1);

const countScreens = () => (navigationRef.isReady() && navigationRef.getRootState()?.routes.length) || 0;

/** Has to hear of each touch before the pressables do. */
export function watchTaps({ nativeEvent }: GestureResponderEvent) {
  // Who clicks twice with a mouse sees what lies under it.
  if ((nativeEvent as { type?: string }).type === 'mousedown') return void (isStray = false);
  const { pageX: x, pageY: y } = nativeEvent;
  const tap = { time: performance.now(), x, y, screens: countScreens(), shifts };
  const isSecond = tap.time - first.time < SOON && Math.hypot(x - first.x, y - first.y) < NEAR;
  isStray = isSecond && (tap.screens !== first.screens || tap.shifts !== first.shifts);
  if (!isStray) first = tap;
}

/** For what people press to get back to what lies beneath: the tap after it may be meant for that. */
export const welcomeNextTap = () => void (first = { ...first, time: -Infinity });

/** Whether the newest tap was the second of a double tap, and the first one has already changed what lies there. */
export const isStrayTap = () => isStray;
