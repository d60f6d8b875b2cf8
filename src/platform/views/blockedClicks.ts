import type { View } from 'react-native';

/** Blocks clicks inside the view until the returned function is called. Needed only in browsers. */
export const blockClicks = (_view: View | null) => () => {};

/** Makes taps count that quickly follow a sideways drag of the view. Needed only in browsers. */
export const hearTapsAfterDrags = (_view: View | null) => () => {};
