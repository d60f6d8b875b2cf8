import { useState } from 'react';
import type { Receiver } from '#/net/contract/orders';
import { useAddresses } from '../addresses/useAddresses';

export interface Recipient {
  receiver: Receiver | undefined;
  /** The addresses have not loaded yet. */
  isUnknown: boolean;
  /** Asks for the addresses again after a failure. */
  retry?: () => void;
  /** For the list in which another address can be picked. */
  routerParams: { selectCallback: (receiver: Receiver) => void };
}

/** Who gets the parcel: the address that the buyer has picked, for as long as it exists, else the first. */
export function useRecipient(): Recipient {
  const { value: addresses, hasFailed, reload } = useAddresses();
  const [pickedId, setPickedId] = useState<number>();
  return {
    receiver: addresses?.find(({ id }) => id === pickedId) ?? addresses?.[0],
    isUnknown: !addresses,
    retry: !addresses && hasFailed ? reload : undefined,
    routerParams: { selectCallback: ({ id }) => setPickedId(id) },
  };
}
