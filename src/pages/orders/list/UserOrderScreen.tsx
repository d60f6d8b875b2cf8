import { useState } from 'react';
import { PageView, TabBarScrollable, TabPager } from '#/components';
import { useParams } from '#/navigation';
import { themeMap } from '#/theme';
import { OrderList } from './OrderList';

/** Each tab's index is the service's number for its order status. */
const TABS = ['全部', '待付款', '待發貨', '待收貨', '已完成'];

export default function UserOrderScreen() {
  // Web pages can open this screen with an invalid `initialPage`.
  const asked = Number(useParams('userOrder')?.initialPage);
  const initialPage = TABS[asked] ? asked : 0;
  const [shown, setShown] = useState(initialPage);
  return (
    <PageView>
      <TabPager
        canSwipe={false}
        initialTab={initialPage}
        tabs={TABS.map((title, state) => ({ title, page: <OrderList state={state} isShown={state === shown} /> }))}
        renderBar={(bar) => <TabBarScrollable {...bar} tabLength={TABS.length} inactiveColor={themeMap.$BlackS} />}
        onTabChange={setShown}
      />
    </PageView>
  );
}
