import { Toast } from '#/components';
import { currentLogin } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { pause } from '#/platform/pause';

/**
 * Shows a loading toast while the services process a payment and until `next` has settled. Resolves with whether the
 * paying user is still signed in. Success messages must wait for that, or the loading toast would hide them.
 */
export async function whileBooked(milliseconds: number, next?: () => unknown) {
  const login = currentLogin();
  await Toast.showLoadingWhile(async () => {
    await pause(milliseconds);
    if (login.isCurrent()) await next?.();
  }).catch(reportError);
  return login.isCurrent();
}

/** Milliseconds between the requests for a purchase that the service is slow to book. */
const LATE_BOOKINGS = [5000, 15_000, 40_000];

/** Reloads what was bought some more times until it has arrived. Does not wait for that. */
export function askUntil(hasArrived: () => boolean, reload: () => Promise<unknown>) {
  const login = currentLogin();
  async function ask() {
    for (const delay of LATE_BOOKINGS) {
      if (hasArrived()) return;
      await pause(delay);
      if (!login.isCurrent()) return;
      await reload().catch(reportError);
    }
  }
  void ask();
}
