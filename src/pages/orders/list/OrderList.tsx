import { useIsFocused } from '@react-navigation/native';
import { FlatList } from '#/components';
import { getUserOrderList } from '#/net/endpoints/orders';
import { useInfinityList } from '#/loading';
import { useOrderChanges } from '../order/useOrderChanges';
import { OrderCard } from './OrderCard';

interface OrderListProps {
  /** The service's number for the order status to list. */
  state: number;
  isShown: boolean;
}

export function OrderList({ state, isShown }: OrderListProps) {
  const orders = useInfinityList(({ query }) => getUserOrderList({ query: { ...query, state } }), {
    // The list reloads whenever its tab is shown.
    enabled: isShown,
    keyOf: ({ id }) => id,
  });
  // Ignored while an order's page is open above the list, because that page's callback reloads the list.
  const isInFront = useIsFocused() && isShown;
  useOrderChanges(() => {
    if (isInFront) orders.reload();
  });
  return (
    <FlatList {...orders.listProps} renderItem={({ item }) => <OrderCard item={item} onRefresh={orders.reload} />} />
  );
}
