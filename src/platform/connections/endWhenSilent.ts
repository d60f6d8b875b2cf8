/** Milliseconds without progress after which uploads count as failed. */
const LONGEST_SILENCE = 120_000;

/** Timeout in ms for an upload's whole request: a day, so that its silence ends it, and not the phone's default. */
export const UPLOAD_TIMEOUT = 86_400_000;

/** For each pending upload, the function that restarts its timer. */
const restarts = new Set<() => void>();

/**
 * Calls `end` after two minutes without upload progress. Progress of one upload restarts the timers of all, because they
 * share the connection: some wait until others have ended, and the last part of a file counts as sent long before it has
 * arrived.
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
