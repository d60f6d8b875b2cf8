import { HeaderTabs, PageView, TabPager } from '#/components';
import { themeMap } from '#/theme';
import { AssetBills } from './AssetBills';
import { HASH_RATE, POINTS } from './assets';

const tabs = [
  { title: '我的積分', page: <AssetBills type={POINTS} /> },
  { title: '我的算力', page: <AssetBills type={HASH_RATE} /> },
];

/** The transactions of points and computing power, in two tabs. */
export default function WalletMaxDetailProScreen() {
  return (
    <PageView headerHide reachesEdge={false}>
      <TabPager loadsAll tabs={tabs} renderBar={(bar) => <HeaderTabs {...bar} inactiveColor={themeMap.$BlackL} />} />
    </PageView>
  );
}
