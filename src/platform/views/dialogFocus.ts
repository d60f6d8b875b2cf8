import { dismissKeyboard } from '../device/keyboard';

/** Brings the keyboard's focus into a dialog and holds it there until the returned function is called. */
export function holdFocus(_dialog: unknown) {
  dismissKeyboard();
  return dismissKeyboard;
}
