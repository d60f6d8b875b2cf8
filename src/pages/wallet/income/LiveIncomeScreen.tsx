import { BillItem, HeaderBarButton, ListAccountDetail, PageView, TabPager } from '#/components';
import { useStackNavigation } from '#/navigation';
import { getAnchorIncomeList } from '#/net/endpoints/live';
import { getWithdrawList } from '#/net/endpoints/orders';
import { calcPrice, handleMoneyConversion } from '#/utils/figures/money';
import { parseObj } from '#/utils/text/json';
import { formatDate } from '#/utils/time/dates';
import { ALL_STATES, WithdrawalRow } from '../incomeWithdrawal/WithdrawalRow';
import { moneyText } from '../moneyText';
import { useAccountStats } from '../useAccountStats';
import { BalanceCard } from './BalanceCard';
import { giftTitle } from './giftTitle';
import { useBillList } from './useBillList';

const IncomeList = ({ total }: { total: number | undefined }) => (
  <ListAccountDetail
    {...useBillList(total, getAnchorIncomeList)}
    renderItem={({ item }) => (
      <BillItem
        title={giftTitle(item)}
        time={formatDate(item.payAt, 'YYYY年MM月DD日 HH:mm')}
        amount={`+${calcPrice(item.anchorReturnProfit)}`}
      />
    )}
  />
);

/** An anchor's withdrawals, requested all at once, and again when the frozen sum changes. */
const WithdrawList = ({ frozen }: { frozen: number | undefined }) => (
  <ListAccountDetail
    {...useBillList(frozen, async () => ({
      rows: (await getWithdrawList({ query: { status: ALL_STATES } })).data,
      isEnd: true,
    }))}
    renderItem={({ item: { status, money, data, createdAt } }) => {
      const { bankName, cardId } = parseObj(data) as { bankName?: string; cardId?: string | number };
      return (
        <WithdrawalRow
          bankName={bankName || '中國銀行'}
          cardId={cardId}
          amount={`${handleMoneyConversion({ value: money })}元`}
          createdAt={createdAt}
          status={status}
        />
      );
    }}
  />
);

export default function LiveIncomeScreen() {
  const navigation = useStackNavigation();
  const { balance, total, enter, freeze, lock } = useAccountStats()?.liveIncome ?? {};
  const cardsButton = <HeaderBarButton text="銀行卡" onPress={() => navigation.push('bankCardList')} />;
  return (
    <PageView isWhite headerObj={{ rightComponent: cardsButton }}>
      <BalanceCard
        title="直播收益余額(元)"
        balance={moneyText('HK', balance)}
        button="提現"
        rows={[
          { '累計入賬(元)': total, '累計提現(元)': enter },
          { '提現凍結中(元)': freeze, '未解鎖余額(元)': lock },
        ]}
        onPress={() => navigation.push('cashWithdrawal')}
      />
      <TabPager
        tabs={[
          { title: '收益賬單', page: <IncomeList total={total} /> },
          { title: '提現申請', page: <WithdrawList frozen={freeze} /> },
        ]}
      />
    </PageView>
  );
}
