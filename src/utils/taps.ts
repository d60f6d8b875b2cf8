type Timer = ReturnType<typeof setTimeout>;

/** Tells one tap from two: the single-tap action waits for the delay, a second tap before that runs the other. */
export function doubleOrOnceClick<Args extends unknown[]>(
  delay: number,
  onDouble: (args: Args) => void,
  onSingle: (args: Args) => void,
) {
  let timer: Timer | undefined;
  return (...args: Args) => {
    if (timer) {
      clearTimeout(timer);
      timer = undefined;
      onDouble(args);
      return;
    }
    timer = setTimeout(() => {
      timer = undefined;
      onSingle(args);
    }, delay);
  };
}

/** Clears the timer that a ref holds, if any; the ref keeps it. */
export function handleCleanTimer(
  holder: { current: Timer | null | undefined },
  clear: (timer: Timer) => void = clearTimeout,
) {
  if (holder.current) clear(holder.current);
}
