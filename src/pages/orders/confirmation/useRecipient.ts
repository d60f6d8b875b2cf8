import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import type { Receiver } from '#/net/contract/orders';
import { useAddresses } from '../addresses/useAddresses';

export interface Recipient {
  recipientInfo: Receiver | undefined;
  isLoading: boolean;
  /** True until the addresses have loaded. */
  isUnknown: boolean;
  /** Reloads the addresses; only defined after a failure. */
  retry?: () => void;
  /** The params for the list of addresses, where another one can be selected. */
  routerParams: { selectCallback: (receiver: Receiver) => void };
}

/** The delivery address: the one that the buyer has selected, if it still exists, or else the default one. */
export function useRecipient(): Recipient {
  // The addresses load again whenever the buyer returns to the order, since they may have changed one.
  const { value: addresses, isLoading, hasFailed, refresh } = useAddresses({ enabled: useIsFocused() });
  const [pickedId, setPickedId] = useState<number>();
  const defaultAddress = addresses?.find(({ isDefault }) => isDefault) ?? addresses?.[0];
  return {
    recipientInfo: addresses?.find(({ id }) => id === pickedId) ?? defaultAddress,
    isLoading,
    isUnknown: !addresses,
    retry: !addresses && hasFailed ? refresh : undefined,
    routerParams: { selectCallback: ({ id }) => setPickedId(id) },
  };
}
