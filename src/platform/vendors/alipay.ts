import { requireNativeModule } from 'expo';
import { onLink } from '../connections/links';
import { reportError } from '../reportError';
import { mayArrive, untilReturn } from './untilReturn';

interface Answer {
  resultStatus: string;
  memo?: string;
}

/** Our own module (modules/alipay). */
interface NativeAlipay {
  pay(order: string): Promise<Answer | null>;
  /** iPhones only, where the address with which Alipay returns to this app contains its answer. */
  readAnswer?(address: string): Promise<Answer | null>;
}

const alipay = requireNativeModule<NativeAlipay>('Alipay');

const RETURN_ADDRESS = 'zavorevod://';

/** When a payment has last ended without an answer, in epoch ms. */
let unansweredAt = 0;

/**
 * Pays with an order text that the shop has signed. `resultStatus`: "9000" paid, "4000" failed, "6001" cancelled. Resolves
 * with `null` when the user has returned without an answer of Alipay.
 */
export async function AliPay(order: string): Promise<Answer | null> {
  let end = (_: Answer | null) => {};
  const linked = new Promise<Answer | null>((resolve) => (end = resolve));
  let isAnswered = false;
  function take(answer: Answer | null) {
    isAnswered = true;
    // Alipay's answer does not name its payment, so it may belong to an earlier one.
    if (!mayArrive(unansweredAt)) end(answer);
  }
  const stopListening = onLink((address) => {
    if (address.startsWith(RETURN_ADDRESS)) alipay.readAnswer?.(address).then(take, reportError);
  });
  try {
    const answer = await untilReturn(Promise.race([alipay.pay(order), linked]));
    if (!answer && !isAnswered) unansweredAt = Date.now();
    return answer ?? null;
  } finally {
    stopListening();
  }
}
