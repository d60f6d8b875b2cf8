/** Milliseconds without progress after which uploads count as failed. */
const LONGEST_SILENCE = 120_000;

/**
 * Phones count data as sent that still waits in their send buffers, up to some 2 MB for each connection. Uploads may be
 * silent until it has left, but no longer than this many bytes take.
 */
const MOST_BUFFERED = 5_000_000;

/** Speed of a slow network in bytes per ms. */
const SLOW = 10;

/** Timeout in ms for an upload's whole request: a day, so that its silence ends it, and not the phone's default. */
export const UPLOAD_TIMEOUT = 86_400_000;

/** For each pending upload, the function that restarts its timer, and the bytes that count as sent. */
const pending = new Map<() => void, number>();

/**
 * Calls `end` when the signal aborts, and after two minutes without upload progress, or more while data may wait in the
 * phone. Progress of one upload restarts the timers of all, because they share the connection: some wait until others have
 * ended.
 */
export function watchUpload(end: () => void, signal: AbortSignal) {
  let timer: ReturnType<typeof setTimeout>;
  function restart() {
    clearTimeout(timer);
    const sent = [...pending.values()].reduce((sum, bytes) => sum + bytes);
    timer = setTimeout(end, LONGEST_SILENCE + Math.min(sent, MOST_BUFFERED) / SLOW);
  }
  pending.set(restart, 0);
  restart();
  signal.addEventListener('abort', end);
  if (signal.aborted) end();
  return {
    noteProgress(sent: number) {
      pending.set(restart, sent);
      pending.forEach((_, each) => each());
    },
    stop() {
      clearTimeout(timer);
      pending.delete(restart);
      signal.removeEventListener('abort', end);
    },
  };
}
