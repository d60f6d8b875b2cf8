// Browsers keep the focused field visible by themselves.
export {
  ScrollView as KeyboardAwareScrollView,
  View as KeyboardAvoidingView,
  View as KeyboardStickyView,
} from 'react-native';

export const KeyboardObserver = () => null;

export function setKeyboardPans(_isPanning: boolean) {}
