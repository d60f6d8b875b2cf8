import { notBundled } from './notBundled';

/** Pays the order text that the shop signed. `resultStatus` "9000" is paid, "6001" given up, "4000" failed. */
export const payByAlipay: (order: string) => Promise<{ resultStatus: string; memo?: string }> = notBundled;
