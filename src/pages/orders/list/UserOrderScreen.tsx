import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { FlatList, PageView, TabBarScrollable, TabPager } from '#/components';
import { useInfinityList } from '#/loading';
import { useParams } from '#/navigation';
import type { SelfOrder } from '#/net/contract/orders';
import { getUserOrderList } from '#/net/endpoints/orders';
import { themeMap } from '#/theme';
import { withPayment } from '../order/record';
import { ORDER_TABS, PAID } from '../order/states';
import { useOrderChanges } from '../order/useOrderChanges';
import { OrderCard } from './OrderCard';

const ALL = 0;

interface OrderListProps {
  /** The index in `ORDER_TABS`. */
  tab: number;
  isShown: boolean;
  /** Hides an error of the first request, which would replace the message about the payment. */
  opensQuietly: boolean;
}

function OrderList({ tab, isShown, opensQuietly }: OrderListProps) {
  const isQuiet = useRef(opensQuietly);
  const orders = useInfinityList(
    async ({ query }) => {
      const options = isQuiet.current ? { showError: false } : {};
      isQuiet.current = false;
      const records = await getUserOrderList({ query: { ...query, state: tab }, ...options });
      return Promise.all(records.map(withPayment));
    },
    // The list reloads whenever its tab is shown.
    { enabled: isShown, keyOf: ({ id }) => id },
  );
  const isInFront = useIsFocused() && isShown;
  useOrderChanges(({ id, status }) => {
    const isChanged = (order: SelfOrder) => order.id === id;
    // An order that was just paid stays in its list, since the shop moves it only after registering the payment.
    const staysInTab = tab === ALL || status === PAID;
    if (status && staysInTab) orders.updateRows(isChanged, (order) => ({ ...order, status }));
    // Any other new status moves the order to another tab; without one, it was deleted.
    else if (id) orders.removeRows(isChanged);
    // While an order's page is open above the list, that page's callback reloads it.
    if (isInFront) orders.reload();
  });
  return (
    <FlatList {...orders.listProps} renderItem={({ item }) => <OrderCard item={item} onRefresh={orders.reload} />} />
  );
}

export default function UserOrderScreen() {
  const params = useParams('userOrder');
  // Web pages can open this screen with an invalid `initialPage`.
  const asked = Number(params?.initialPage);
  const initialPage = ORDER_TABS[asked] ? asked : ALL;
  const [shown, setShown] = useState(initialPage);
  return (
    <PageView>
      <TabPager
        canSwipe={false}
        initialTab={initialPage}
        tabs={ORDER_TABS.map((title, tab) => {
          const opensQuietly = !!params?.isCheckedOut && tab === initialPage;
          return { title, page: <OrderList tab={tab} isShown={tab === shown} opensQuietly={opensQuietly} /> };
        })}
        renderBar={(bar) => (
          <TabBarScrollable {...bar} tabLength={ORDER_TABS.length} inactiveColor={themeMap.$BlackS} />
        )}
        onTabChange={setShown}
      />
    </PageView>
  );
}
