import { Toast } from '#/components';

/** Covers the screen for the time that the services need to book a payment, then until `next` has ended. */
export async function whileBooked(milliseconds: number, next?: () => unknown) {
  const cover = Toast.showLongLoading();
  try {
    await new Promise((resolve) => setTimeout(resolve, milliseconds));
    await next?.();
  } finally {
    cover.destroy();
  }
}
