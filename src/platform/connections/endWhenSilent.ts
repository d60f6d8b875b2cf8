/** Milliseconds without progress after which uploads count as failed. */
const LONGEST_SILENCE = 120_000;

/** Timeout in ms for whole uploads, which end earlier by their silence. Without one, iPhones apply their own. */
export const UPLOAD_TIMEOUT = 86_400_000;

/** Functions that restart the timers of all running uploads. */
const restarts = new Set<() => void>();

/**
 * Calls `end` when uploads make no more progress. That of one counts for all, as they share the line: some wait until
 * others have ended, and the last part of a file is reported as sent long before it has arrived.
 */
export function endWhenSilent(end: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  function restart() {
    clearTimeout(timer);
    timer = setTimeout(end, LONGEST_SILENCE);
  }
  restarts.add(restart);
  restart();
  return {
    noteProgress: () => restarts.forEach((each) => each()),
    stop() {
      clearTimeout(timer);
      restarts.delete(restart);
    },
  };
}
