import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller';

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
} from 'react-native-keyboard-controller';

/** Whether Android moves the whole window up for the keyboard instead of resizing it, which is the default. */
export function setKeyboardPans(isPanning: boolean) {
  const { SOFT_INPUT_ADJUST_PAN, SOFT_INPUT_ADJUST_RESIZE } = AndroidSoftInputModes;
  KeyboardController.setInputMode(isPanning ? SOFT_INPUT_ADJUST_PAN : SOFT_INPUT_ADJUST_RESIZE);
}
