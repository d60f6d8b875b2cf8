import type { ApiEnvelope, MainCounts, MainPage } from '#/net/contract/call';
import type { PaymentRequest } from '#/net/contract/wallet';
import { getRechargeList } from '#/net/endpoints/live';
import { getOrderDetail } from '#/net/endpoints/orders';
import { getHoneyBills } from '#/net/endpoints/wallet';
import { RequestError } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import type { Deed } from '#/store/deeds';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { readTime, type RecordTime } from '#/utils/time/time';
import { PAYMENT } from './outcome';

const membership: Deed<unknown, unknown, RecordTime> = {
  key: 'membership',
  async read(_, before) {
    const { UserInfo } = (await store.dispatch(reduxUserInfoKestro({ showError: false }))).value;
    if (!UserInfo) throw new Error('The service sent no user');
    // The service may omit the end date of an expired membership. That is no sign of a payment.
    const hasEndDate = readTime(UserInfo.VipExpire) > 0;
    const hadExpired = readTime(before) < Date.now();
    return !hasEndDate && hadExpired ? before : UserInfo.VipExpire;
  },
};

/** A purchase or other action that adds an entry to one of the main service's lists. */
export const listedDeed = <const Condition extends object>(
  key: string,
  call: (request: { body: Condition & MainPage; showError: false }) => Promise<ApiEnvelope & MainCounts>,
  condition: Condition,
): Deed => ({
  key,
  async read() {
    const answer = await call({ body: { ...condition, Offset: 1, Limit: 1 }, showError: false });
    return expectSuccess(answer).TotalCount;
  },
});

const coins = listedDeed('coins', getHoneyBills, { Condition: { Kind: 'recharge', Type: 1 } });

/** No request returns the purchased blind boxes, so only the user can tell whether an earlier payment succeeded. */
const boxes: Deed = { key: 'boxes', before: null, read: async () => null };

const purchases: Partial<Record<PaymentRequest['Kind'], Deed>> = { 1: membership, 3: boxes, 11: coins };

/** What a payment to the main service buys, however it is paid; empty for what the service sells only once. */
export function purchaseOf({ Channel: _, Device: __, ...about }: PaymentRequest): Deed[] {
  const purchase = purchases[about.Kind];
  return purchase ? [{ ...purchase, name: PAYMENT, about }] : [];
}

/** A top-up. The list may begin with unpaid ones, so more than one entry is loaded. */
export const rechargeOf = (rechargeConfigId: number): Deed => ({
  key: 'recharge',
  name: PAYMENT,
  about: { rechargeConfigId },
  async read() {
    const { data } = (await getRechargeList({ query: { pageNo: 1, pageSize: 100 }, showError: false })) ?? {};
    return data?.find(({ payAt }) => payAt)?.payAt;
  },
});

export const orderKey = (id: number) => `order:${id}`;

/** Loads an order. Resolves to `undefined` if it no longer exists, for example because the buyer has deleted it. */
export async function loadOrder(id: number) {
  try {
    const { data } = await getOrderDetail({ params: { id }, showError: false });
    if (!data) throw new Error('The service sent no order');
    return data;
  } catch (failure) {
    // Other errors do not tell whether the order still exists.
    if (failure instanceof RequestError && failure.status === 404) return undefined;
    throw failure;
  }
}

export const orderPayment = (id: number): Deed => ({
  key: orderKey(id),
  isFinal: true,
  before: null,
  read: async () => (await loadOrder(id))?.payAt,
});
