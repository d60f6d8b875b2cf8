import { BillItem, ListAccountDetail, PageView, TabPager } from '#/components';
import { useStackNavigation } from '#/navigation';
import { getGiftRewardList, getRechargeList } from '#/net/endpoints/live';
import { calcPrice } from '#/utils/figures/money';
import { formatDate } from '#/utils/time/dates';
import { moneyText } from '../moneyText';
import { useAccountStats } from '../useAccountStats';
import { BalanceCard } from './BalanceCard';
import { giftTitle } from './giftTitle';
import { useBillList } from './useBillList';

const TIME_FORMAT = 'YYYY年MM月DD日 HH:mm:ss';

export default function UserAccountScreen() {
  const navigation = useStackNavigation();
  const { money, allRecharge, allGive } = useAccountStats() ?? {};
  return (
    <PageView isWhite>
      <BalanceCard
        title="賬戶余額"
        balance={moneyText('HK$', money)}
        button="充值"
        rows={[{ '累計充值(元)': allRecharge, '累計打賞(元)': allGive }]}
        onPress={() => navigation.push('selfRecharge')}
      />
      <TabPager
        tabs={[
          { title: '充值記錄', page: <RechargeList total={allRecharge} /> },
          { title: '打賞記錄', page: <RewardList total={allGive} /> },
        ]}
      />
    </PageView>
  );
}

const RechargeList = ({ total }: { total: number | undefined }) => (
  <ListAccountDetail
    {...useBillList(total, async (page) => (await getRechargeList(page)).data)}
    renderItem={({ item: { payAt, moneyPay } }) => (
      <BillItem title="充值" time={formatDate(payAt, TIME_FORMAT)} amount={`+${calcPrice(moneyPay)}`} />
    )}
  />
);

const RewardList = ({ total }: { total: number | undefined }) => (
  <ListAccountDetail
    {...useBillList(total, getGiftRewardList)}
    renderItem={({ item }) => (
      <BillItem
        title={giftTitle(item)}
        time={formatDate(item.payAt, TIME_FORMAT)}
        amount={`-${calcPrice(item.paymentMoney)}`}
      />
    )}
  />
);
