import type { GestureResponderEvent } from 'react-native';
import { navigationRef } from '#/navigation';

/** The second tap of a double tap follows within this time, in ms, and this distance, in points. */
const DOUBLE_TAP_TIME = 800;
const DOUBLE_TAP_DISTANCE = 24;

let first = { time: -Infinity, x: 0, y: 0, screens: 0, layout: 0 };
/** Counts the changes. */
let layout = 0;
let isAccidental = false;

/** Call it when something else may be under the finger now: a dialog has opened or closed, or a row was removed. */
export const noteLayoutChange = () => void (layout += 1);

const countScreens = () => (navigationRef.isReady() && navigationRef.getRootState()?.routes.length) || 0;

/** Has to be called for each touch, before the pressables handle it. */
export function watchTaps({ nativeEvent }: GestureResponderEvent) {
  // A mouse does not hide what is under it.
  if ((nativeEvent as { type?: string }).type === 'mousedown') return void (isAccidental = false);
  // A slow phone hears of the tap late, but the event knows when it was.
  const { pageX: x, pageY: y, timestamp: time } = nativeEvent;
  const tap = { time, x, y, screens: countScreens(), layout };
  const isSecond =
    tap.time - first.time < DOUBLE_TAP_TIME && Math.hypot(x - first.x, y - first.y) < DOUBLE_TAP_DISTANCE;
  isAccidental = isSecond && (tap.screens !== first.screens || tap.layout !== first.layout);
  if (!isAccidental) first = tap;
}

/** For back buttons and backdrops: a quick tap after one of them may well be meant for what was beneath. */
export const allowNextTap = () => void (first = { ...first, time: -Infinity });

/** Whether the latest tap was the second of a double tap whose first one has already changed what is there. */
export const isAccidentalTap = () => isAccidental;

/** For the tabs at the foot of a navigator, which are no pressables of ours. */
export const tabListeners = {
  tabPress(event: { preventDefault(): void }) {
    if (isAccidental) event.preventDefault();
  },
};
