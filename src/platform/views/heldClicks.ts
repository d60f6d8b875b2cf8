import type { View } from 'react-native';

/** Blocks clicks inside the view until the returned function is called. Phones need no such thing. */
export const holdClicks = (_view: View | null) => () => {};
