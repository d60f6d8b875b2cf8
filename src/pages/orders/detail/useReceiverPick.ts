import { useState } from 'react';
import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { Receiver } from '#/net/contract/orders';
import { putOrderReceiver } from '#/net/endpoints/orders';

/** The delivery address selected for an order that has none yet. It is saved before the payment. */
export function useReceiverPick(orderId: number) {
  const [receiver, setReceiver] = useState<Receiver>();
  const [saved, setSaved] = useState<Receiver>();

  /** Saves the selected address. Resolves to false if the payment must not start. */
  async function save() {
    if (!receiver || receiver === saved) return true;
    const request = () => putOrderReceiver({ body: { receiverId: receiver.id, orderId }, showError: false });
    const done = await Toast.showLoadingWhile(() => attempt(request, '保存收貨地址失敗，請稍後再試'));
    if (done) setSaved(receiver);
    return !!done;
  }

  return { receiver, choose: setReceiver, save };
}

export type ReceiverPick = ReturnType<typeof useReceiverPick>;
