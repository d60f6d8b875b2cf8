import { pause } from './pause';

interface RetryOptions {
  attempts: number;
  /** Pauses are in ms; each is twice as long as the one before, up to `longestPause`. */
  firstPause: number;
  longestPause: number;
}

/** Calls `work` up to `attempts` times, as long as `isWorthIt` returns true for its error. */
export async function retry<Result>(
  work: () => Promise<Result>,
  { attempts, firstPause, longestPause }: RetryOptions,
  isWorthIt: (error: unknown) => boolean,
): Promise<Result> {
  try {
    return await work();
  } catch (error) {
    if (attempts === 1 || !isWorthIt(error)) throw error;
    await pause(firstPause);
    const rest = { attempts: attempts - 1, firstPause: Math.min(2 * firstPause, longestPause), longestPause };
    return retry(work, rest, isWorthIt);
  }
}
