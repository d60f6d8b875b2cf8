export function lightHaptic() {
  // Browsers refuse to vibrate before the first touch and warn about it.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(10);
}
