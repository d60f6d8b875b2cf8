import type { View } from 'react-native';

/** Keeps clicks from what the view holds until the returned call. Phones themselves take no drag for a press. */
export const holdClicks = (_view: View | null) => () => {};
