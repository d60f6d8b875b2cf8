import { store } from '#/store/store';

/** Reduces a live gift's price to the percentage that the shop service has set. */
export function calACon(price: number | undefined) {
  const { liveGift } = store.getState().userReducer.sysconfigs || {};
  const percentage = liveGift?.aCon ?? 100;
  return price && percentage * (price / 100);
}
