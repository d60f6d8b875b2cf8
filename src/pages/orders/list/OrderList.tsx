import { useIsFocused } from '@react-navigation/native';
import { FlatList } from '#/components';
import { getUserOrderList } from '#/net/endpoints/orders';
import { useInfinityList } from '#/loading';
import { useOrderChanges } from '../order/useOrderChanges';
import { OrderCard } from './OrderCard';

interface OrderListProps {
  /** The service's number for the states that are listed. */
  state: number;
  isShown: boolean;
}

export function OrderList({ state, isShown }: OrderListProps) {
  const orders = useInfinityList(({ query }) => getUserOrderList({ query: { ...query, state } }), {
    // Each return to the tab loads it again.
    enabled: isShown,
    keyOf: ({ id }) => id,
  });
  // Beneath an order's page, that page's callback reloads the list.
  const isInFront = useIsFocused() && isShown;
  useOrderChanges(() => {
    if (isInFront) orders.reload();
  });
  return (
    <FlatList {...orders.listProps} renderItem={({ item }) => <OrderCard item={item} onRefresh={orders.reload} />} />
  );
}
