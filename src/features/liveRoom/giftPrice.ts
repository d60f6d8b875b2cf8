import { store } from '#/store/store';

/** Price of a live gift in gold coins, from the percentage that the shop service sets. */
export function calACon(value: number | undefined) {
  const { sysconfigs } = store.getState().userReducer;
  const percent = (sysconfigs || undefined)?.liveGift?.aCon ?? 100;
  return value && percent * (value / 100);
}
