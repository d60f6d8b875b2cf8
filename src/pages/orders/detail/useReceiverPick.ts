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

  async function save(selected: Receiver) {
    if (selected === saved) return true;
    const body = { receiverId: selected.id, orderId };
    const request = () => putOrderReceiver({ body, showError: false }).then(asSuccess);
    async function look() {
      const { data } = await getOrderDetail({ params: { id: orderId }, showError: false });
      return data?.receiverId === body.receiverId;
    }
    const done = await Toast.showLoadingWhile(() =>
      attempt(() => withLookup(request, look), '保存收貨地址失敗，請稍後再試'),
    );
    if (done) setSaved(selected);
    return !!done;
  }
  async function select(selected: Receiver) {
    if (isUnpaid || (await save(selected))) setReceiver(selected);
  }
  /** Resolves to false if the payment must not start. */
  const saveSelected = async () => !receiver || save(receiver);

  return { receiver, isSaved: !!saved, select, saveSelected };
}

export type ReceiverPick = ReturnType<typeof useReceiverPick>;
