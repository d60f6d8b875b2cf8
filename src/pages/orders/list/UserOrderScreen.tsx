import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { FlatList, PageView, TabBarScrollable, TabPager } from '#/components';
import { useInfinityList } from '#/loading';
import { useParams } from '#/navigation';
import type { SelfOrder } from '#/net/contract/orders';
import { getUserOrderList } from '#/net/endpoints/orders';
import { themeMap } from '#/theme';
import { withPayment } from '../order/record';
import { PAID } from '../order/states';
import { useOrderChanges } from '../order/useOrderChanges';
import { OrderCard } from './OrderCard';

interface OrderListProps {
  /** The service's number for the order status to list. */
  state: number;
  isShown: boolean;
  /** Hides an error of the first request. */
  opensQuietly: boolean;
}

function OrderList({ state, isShown, opensQuietly }: OrderListProps) {
  const isQuiet = useRef(opensQuietly);
  const orders = useInfinityList(
    async ({ query }) => {
      const options = isQuiet.current ? { showError: false } : {};
      isQuiet.current = false;
      const records = await getUserOrderList({ query: { ...query, state }, ...options });
      return Promise.all(records.map(withPayment));
    },
    // The list reloads whenever its tab is shown.
    { enabled: isShown, keyOf: ({ id }) => id },
  );
  const isInFront = useIsFocused() && isShown;
  useOrderChanges(({ id, status }) => {
    const isChanged = (order: SelfOrder) => order.id === id;
    // Until the shop has registered a payment, it still lists the order among the unpaid ones.
    if (status && (state === ALL || status === PAID)) orders.updateRows(isChanged, (order) => ({ ...order, status }));
    else if (id) orders.removeRows(isChanged);
    // While an order's page is open above the list, that page's callback reloads it.
    if (isInFront) orders.reload();
  });
  return (
    <FlatList {...orders.listProps} renderItem={({ item }) => <OrderCard item={item} onRefresh={orders.reload} />} />
  );
}

/** Each tab's index is the service's number for its order status. */
const TABS = ['全部', '待付款', '待發貨', '待收貨', '已完成'];
const ALL = 0;

export default function UserOrderScreen() {
  const params = useParams('userOrder');
  // Web pages can open this screen with an invalid `initialPage`.
  const asked = Number(params?.initialPage);
  const initialPage = TABS[asked] ? asked : 0;
  const [shown, setShown] = useState(initialPage);
  return (
    <PageView>
      <TabPager
        canSwipe={false}
        initialTab={initialPage}
        tabs={TABS.map((title, state) => {
          const opensQuietly = !!params?.isCheckedOut && state === initialPage;
          return { title, page: <OrderList state={state} isShown={state === shown} opensQuietly={opensQuietly} /> };
        })}
        renderBar={(bar) => <TabBarScrollable {...bar} tabLength={TABS.length} inactiveColor={themeMap.$BlackS} />}
        onTabChange={setShown}
      />
    </PageView>
  );
}
