/** Milliseconds without progress after which uploads count as failed. */
const LONGEST_SILENCE = 120_000;

/** Maximum number of bytes in all send buffers of a phone. Each connection has its own, of up to some 2 MB. */
const MOST_BUFFERED = 5_000_000;

/** Speed of the slowest supported network, in bytes per ms. */
const LOWEST_SPEED = 10;

/** Timeout in ms for an upload's whole request: a day, so that its silence ends it, and not the phone's default. */
export const UPLOAD_TIMEOUT = 86_400_000;

/** For each pending upload, the function that restarts its timer, and the bytes that count as sent. */
const pending = new Map<() => void, number>();

/**
 * Calls `end` when the signal aborts, and after `LONGEST_SILENCE` without upload progress. Data in the phone's send
 * buffers already counts as sent, so the time for transferring it is added. Progress of one upload restarts the timers
 * of all, because they share the connection: some wait until others have ended.
 */
export function watchUpload(end: () => void, signal: AbortSignal) {
  let timer: ReturnType<typeof setTimeout>;
  function restart() {
    clearTimeout(timer);
    const sent = [...pending.values()].reduce((sum, bytes) => sum + bytes);
    timer = setTimeout(end, LONGEST_SILENCE + Math.min(sent, MOST_BUFFERED) / LOWEST_SPEED);
  }
  pending.set(restart, 0);
  restart();
  signal.addEventListener('abort', end);
  if (signal.aborted) end();
  return {
    noteProgress(sent: number) {
      pending.set(restart, sent);
      for (const restartTimer of pending.keys()) restartTimer();
    },
    stop() {
      clearTimeout(timer);
      pending.delete(restart);
      signal.removeEventListener('abort', end);
    },
  };
}
