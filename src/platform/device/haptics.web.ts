export function lightHaptic() {
  // Browsers reject vibration before the first touch, with a warning.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(10);
}
