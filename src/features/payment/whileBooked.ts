import { Toast } from '#/components';
import { currentLogin } from '#/net/session';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { keepUntold } from '#/store/deeds';
import { quietly } from '#/utils/notices';

/**
 * Shows a loading toast while the services process a payment and until `next` has settled. Resolves with whether the
 * paying user is still signed in. Success messages must wait for that, or the loading toast would hide them. Errors of
 * the requests that `next` sends at once are hidden.
 */
export async function whileBooked(milliseconds: number, next?: () => unknown) {
  const login = currentLogin();
  const forget = keepUntold();
  await Toast.showLoadingWhile(async () => {
    await pause(milliseconds);
    if (login.isCurrent()) await quietly(() => next?.());
  }).catch(reportError);
  if (login.isCurrent()) await forget?.().catch(reportError);
  return login.isCurrent();
}

/** Reloads purchased data several times within a minute, since the service may record a purchase late. */
export function reloadLater(reload: () => Promise<unknown>) {
  const login = currentLogin();
  for (const delay of [5000, 20_000, 60_000]) setTimeout(() => login.isCurrent() && reload().catch(reportError), delay);
}
