import { useState } from 'react';
import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { Receiver } from '#/net/contract/orders';
import { getOrderDetail, putOrderReceiver } from '#/net/endpoints/orders';
import { asSuccess, withLookup } from '#/net/withLookup';

/** The address selected for an order that has none. It is saved before the payment; for a paid order, at once. */
export function useReceiverPick(orderId: number, isUnpaid: boolean) {
  const [receiver, setReceiver] = useState<Receiver>();
  const [saved, setSaved] = useState<Receiver>();

  /** Saves the selected address. Resolves to false if the payment must not start. */
  async function save(chosen = receiver) {
    if (!chosen || chosen === saved) return true;
    const body = { receiverId: chosen.id, orderId };
    const request = () => putOrderReceiver({ body, showError: false }).then(asSuccess);
    async function look() {
      const { data } = await getOrderDetail({ params: { id: orderId }, showError: false });
      return data?.receiverId === body.receiverId;
    }
    const done = await Toast.showLoadingWhile(() =>
      attempt(() => withLookup(request, look), '保存收貨地址失敗，請稍後再試'),
    );
    if (done) setSaved(chosen);
    return !!done;
  }
  async function choose(chosen: Receiver) {
    if (isUnpaid || (await save(chosen))) setReceiver(chosen);
  }

  return { receiver, isSaved: !!saved, choose, save };
}

export type ReceiverPick = ReturnType<typeof useReceiverPick>;
