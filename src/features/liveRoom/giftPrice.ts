import { store } from '#/store/store';

/** Reduces a live gift's price to the percentage that the shop service has set. */
export function calACon(price: number | undefined) {
  const { sysconfigs } = store.getState().userReducer;
  return price && ((sysconfigs || undefined)?.liveGift?.aCon ?? 100) * (price / 100);
}
