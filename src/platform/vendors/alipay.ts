import { notBundled } from './notBundled';

/**
 * Pays with an order text that the shop has signed. `resultStatus`: "9000" paid, "4000" failed, "6001" cancelled, or
 * the user has returned and Alipay has sent no answer.
 */
export const AliPay: (order: string) => Promise<{ resultStatus: string; memo?: string }> = notBundled;
