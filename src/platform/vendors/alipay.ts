import { requireNativeModule } from 'expo';
import { onLink } from '../connections/links';
import { reportError } from '../reportError';
import { mayStillSucceed, untilReturn } from './untilReturn';

export interface AlipayAnswer {
  /** "9000" paid, "4000" failed, "6001" cancelled. */
  resultStatus: string;
  memo?: string;
}

/** Our own module (modules/alipay). */
interface NativeAlipay {
  /** Resolves with `null` if the SDK ends without an answer. */
  pay(order: string): Promise<AlipayAnswer | null>;
  /** iPhones only, where the address with which Alipay returns to this app contains its answer. */
  readAnswer?(address: string): Promise<AlipayAnswer | null>;
}

const alipay = requireNativeModule<NativeAlipay>('Alipay');

/** The start of the address with which Alipay returns to this app; modules/alipay sets its scheme. */
const RETURN_ADDRESS = 'zavorevod://';

/** When a payment has last ended without an answer, in epoch ms. While it may succeed, answers by link are ignored. */
let unansweredAt = 0;

/**
 * Pays with an order text that the shop has signed. The answer comes from `pay`, or on iPhones with the link by which
 * Alipay's app returns to this one. Resolves with `null` if the user returns without an answer that counts.
 */
export async function AliPay(order: string): Promise<AlipayAnswer | null> {
  let end = (_: AlipayAnswer | null) => {};
  const linked = new Promise<AlipayAnswer | null>((resolve) => (end = resolve));
  let hasHeardAnswer = false;
  function take(answer: AlipayAnswer | null) {
    hasHeardAnswer = true;
    // Unlike an answer of `pay`, one by link does not name its payment, and may belong to an earlier one.
    if (!mayStillSucceed(unansweredAt)) end(answer);
  }
  const stopListening = onLink((address) => {
    if (address.startsWith(RETURN_ADDRESS)) alipay.readAnswer?.(address).then(take, reportError);
  });
  try {
    const answer = await untilReturn(Promise.race([alipay.pay(order), linked]));
    // An ignored answer does not prolong the time in which answers are ignored.
    if (!answer && !hasHeardAnswer) unansweredAt = Date.now();
    return answer ?? null;
  } finally {
    stopListening();
  }
}
