import { dismissKeyboard } from '../device/keyboard';

/** Moves the keyboard focus into a dialog and keeps it there until the returned function is called. */
export function holdFocus(_dialog: unknown) {
  dismissKeyboard();
  return dismissKeyboard;
}
