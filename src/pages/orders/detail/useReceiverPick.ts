import { useState } from 'react';
import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { Receiver } from '#/net/contract/orders';
import { putOrderReceiver } from '#/net/endpoints/orders';

/** The address that is chosen on the page of an order without one. The service gets it before the payment. */
export function useReceiverPick(orderId: number) {
  const [receiver, setReceiver] = useState<Receiver>();
  const [saved, setSaved] = useState<Receiver>();

  /** Resolves to whether the payment can go on. */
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
