import { Toast } from '#/components';
import { pause } from '#/utils/time/pause';

/** Covers the screen for the time that the services need to book a payment, then until `next` has ended. */
export const whileBooked = (milliseconds: number, next?: () => unknown) =>
  Toast.showLoadingWhile(async () => {
    await pause(milliseconds);
    await next?.();
  });
