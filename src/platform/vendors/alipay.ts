import { notBundled } from './notBundled';

/** Pays with an order text that the shop has signed. `resultStatus`: "9000" paid, "6001" cancelled, "4000" failed. */
export const AliPay: (order: string) => Promise<{ resultStatus: string; memo?: string }> = notBundled;
