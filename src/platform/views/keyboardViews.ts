import * as library from 'react-native-keyboard-controller';
import { withKeyboard } from './KeyboardObserver';

export { KeyboardObserver } from './KeyboardObserver';

export const KeyboardAvoidingView = withKeyboard(library.KeyboardAvoidingView);
export const KeyboardAwareScrollView = withKeyboard(library.KeyboardAwareScrollView);
export const KeyboardStickyView = withKeyboard(library.KeyboardStickyView);

/** Makes Android move the whole window up for the keyboard. By default, the window is resized instead. */
export function setKeyboardPans(isPanning: boolean) {
  const { SOFT_INPUT_ADJUST_PAN, SOFT_INPUT_ADJUST_RESIZE } = library.AndroidSoftInputModes;
  library.KeyboardController.setInputMode(isPanning ? SOFT_INPUT_ADJUST_PAN : SOFT_INPUT_ADJUST_RESIZE);
}
