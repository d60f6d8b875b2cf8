import { store } from '#/store/store';

/** A live gift's price in coins, by the share that the shop service sets in percent. */
export function calACon(value: number | undefined) {
  const { sysconfigs } = store.getState().userReducer;
  const percent = (sysconfigs || undefined)?.liveGift?.aCon ?? 100;
  return value && percent * (value / 100);
}
