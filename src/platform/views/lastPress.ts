import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The button that was pressed last. Screen readers return to it when the dialog that it has opened closes. */
export const lastPress: { button?: RefObject<View | null> } = {};
