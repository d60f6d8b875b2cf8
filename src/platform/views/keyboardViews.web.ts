import { Fragment } from 'react';

// The browser keeps the focused field in view by itself.
export {
  ScrollView as KeyboardAwareScrollView,
  View as KeyboardAvoidingView,
  View as KeyboardStickyView,
} from 'react-native';

export const KeyboardProvider = Fragment;

export function setKeyboardPans(_isPanning: boolean) {}
