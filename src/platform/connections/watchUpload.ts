/** Milliseconds without progress after which uploads count as failed. */
const LONGEST_SILENCE = 120_000;

/** Maximum number of bytes in all send buffers of a phone. Each connection has its own, of up to some 2 MB. */
const MOST_BUFFERED = 5_000_000;

/** Speed of the slowest supported network, in bytes per ms. */
const LOWEST_SPEED = 10;

/** Timeout in ms for an upload's whole request: a day, so that its silence ends it, and not the phone's default. */
export const UPLOAD_TIMEOUT = 86_400_000;

/** The pending uploads; `sent` is in bytes. */
const pending = new Set<{ sent: number; restartTimer(): void }>();

/**
 * Calls `end` when the signal aborts, and after `LONGEST_SILENCE` without upload progress. Data in the phone's send
 * buffers already counts as sent, so the time for transferring it is added. Progress of one upload restarts the timers
 * of all, because they share the connection: some wait until others have ended.
 */
export function watchUpload(end: () => void, signal: AbortSignal) {
  let timer: ReturnType<typeof setTimeout>;
  const upload = {
    sent: 0,
    restartTimer() {
      clearTimeout(timer);
      const allSent = [...pending].reduce((sum, { sent }) => sum + sent, 0);
      timer = setTimeout(end, LONGEST_SILENCE + Math.min(allSent, MOST_BUFFERED) / LOWEST_SPEED);
    },
  };
  pending.add(upload);
  upload.restartTimer();
  signal.addEventListener('abort', end);
  if (signal.aborted) end();
  return {
    noteProgress(sent: number) {
      upload.sent = sent;
      pending.forEach(({ restartTimer }) => restartTimer());
    },
    stop() {
      clearTimeout(timer);
      pending.delete(upload);
      signal.removeEventListener('abort', end);
    },
  };
}
