/** The time left until a moment, in whole units. */
export interface TimeLeft {
  years: number;
  days: number;
  hours: number;
  min: number;
  sec: number;
  millisec: 0;
}

const units = { years: 31_557_600, days: 86_400, hours: 3600, min: 60, sec: 1 };

const wholeSeconds = (time: number) => Math.floor(time / 1000);

export const CountdownUtil = {
  /** The timer of the latest countdown. */
  interval: undefined as ReturnType<typeof setInterval> | undefined,

  /**
   * Calls `onTick` every second with the time left until `target`, and finally once with 0. Countdowns are independent
   * of one another, and go on when the screen that started them closes.
   */
  settimer(target: number, onTick: (left: TimeLeft | 0) => void) {
    const timer = setInterval(() => {
      const left = CountdownUtil.getDateData(target);
      if (!left) clearInterval(timer);
      onTick(left);
    }, 1000);
    CountdownUtil.interval = timer;
  },

  /** Stops the latest countdown. */
  stop: () => clearInterval(CountdownUtil.interval),

  /** The time left until `target`; 0 once it has passed. */
  getDateData(target: number): TimeLeft | 0 {
    let rest = wholeSeconds(target) - wholeSeconds(Date.now());
    if (rest < 0) return 0;
    const left = { years: 0, days: 0, hours: 0, min: 0, sec: 0, millisec: 0 as const };
    for (const [unit, seconds] of Object.entries(units) as [keyof typeof units, number][]) {
      left[unit] = Math.floor(rest / seconds);
      rest %= seconds;
    }
    return left;
  },

  leadingZeros: (value: number | string, width = 2) => String(value).padStart(width, '0'),
};
