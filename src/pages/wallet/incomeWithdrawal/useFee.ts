import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { OrderCalls } from '#/net/contract/orders';
import { getWithdrawFee } from '#/net/endpoints/orders';
import { ignoreError } from '#/platform/ignoreError';
import { toCents } from '#/utils/figures/money';
import { isAmount } from './faultOf';

type Quote = OrderCalls['GET /c/withdraw/withdrawalFee']['answer'];

const TYPING_PAUSE = 1000;

/** Requests the fee once the user stops typing the amount. The previous fee stays visible meanwhile. */
export function useFee(amount: string) {
  const [quote, setQuote] = useState<Quote>();
  const newest = useRef(amount);

  async function ask(handleFailure: (failure: unknown) => void = ignoreError) {
    if (!isAmount(amount)) return;
    const query = { channel: 'bank', money: toCents(amount) };
    const answer = await getWithdrawFee({ query }).catch(handleFailure);
    if (answer && newest.current === amount) setQuote(answer);
  }

  const askNewest = useEffectEvent(ask);
  useEffect(() => {
    newest.current = amount;
    const timer = setTimeout(() => askNewest(), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [amount]);

  return { fee: quote?.fee, isKnown: !!quote?.totalAmount, ask };
}
