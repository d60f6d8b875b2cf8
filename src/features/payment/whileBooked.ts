import { Toast } from '#/components';
import { currentLogin } from '#/net/session';
import { ignoreError } from '#/platform/ignoreError';
import { pause } from '#/utils/time/pause';

/**
 * Covers the screen for the time that the services need to book a payment, then until `next` has ended or failed.
 * Resolves to whether the user who has paid is still signed in. Confirm the payment only then: a message that comes
 * sooner disappears under the cover.
 */
export async function whileBooked(milliseconds: number, next?: () => unknown) {
  const login = currentLogin();
  await Toast.showLoadingWhile(async () => {
    await pause(milliseconds);
    if (login.isCurrent()) await next?.();
  }).catch(ignoreError);
  return login.isCurrent();
}
