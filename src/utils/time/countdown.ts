const wholeSeconds = (time: number) => Math.floor(time / 1000);

export const CountdownUtil = {
  /**
   * Calls `onTick` every second with the seconds left until `target`, the last time with 0. A countdown goes on when the
   * screen that started it closes.
   */
  settimer(target: number, onTick: (seconds: number) => void) {
    const timer = setInterval(() => {
      // Rounding down the difference itself would skip the first second, as the timer runs a little late.
      const left = Math.max(0, wholeSeconds(target) - wholeSeconds(Date.now()));
      if (left === 0) clearInterval(timer);
      onTick(left);
    }, 1000);
  },
};
