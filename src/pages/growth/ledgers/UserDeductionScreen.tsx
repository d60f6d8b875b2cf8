import { useState } from 'react';
import { Text } from 'react-native';
import { BillItem, BillPanel, ListAccountDetail, PressView, RedPage, statusOf, TabBarSpace } from '#/components';
import { type InfinityList, useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import type { DeductionRecord } from '#/net/contract/shop';
import { getUserDeduction, getUserDeductionDetail } from '#/net/endpoints/shop';
import { scaleStyle } from '#/theme';
import { dict } from '#/utils/dict';
import { calcPrice } from '#/utils/figures/money';
import { formatDate } from '#/utils/time/dates';
import { Balance } from './Balance';
import { LEDGER_COLORS, LEDGER_TIME } from './look';
import { Totals } from './Totals';

/** The tabs, each with the service's number for its records and the list of the first ones. */
const TABS = [
  { title: '收入', type: 1, firstList: 'earnList' },
  { title: '支出', type: 0, firstList: 'payList' },
] as const;

/**
 * The cash red packet with the records of one tab. The first records come together with the totals. Further ones are
 * requested with the ID of the last record so far, or with 1 if there is none.
 */
function useUserDeduction({ type, firstList }: (typeof TABS)[number]) {
  const [totals, setTotals] = useState<Awaited<ReturnType<typeof getUserDeduction>>>();

  async function fetchGetUserDeduction() {
    const answer = await getUserDeduction();
    setTotals(answer);
    return answer[firstList] ?? [];
  }

  const records = useInfinityList<DeductionRecord>(
    async ({ query }, before) => {
      const first = query.pageNo === 1 ? await fetchGetUserDeduction() : [];
      const minId = [...before, ...first].at(-1)?.id ?? 1;
      return [...first, ...(await getUserDeductionDetail({ query: { ...query, minId, type } }))];
    },
    { key: type, keyOf: ({ id }) => id },
  );
  return { totals, records };
}

const inDollars = (cents: number | undefined) => `HK$${calcPrice(cents)}`;

function signOf(change: number) {
  if (change > 0) return '+';
  return change < 0 ? '-' : '';
}

const ListItem = ({ item: { type, change, amount, createdAt } }: { item: DeductionRecord }) => (
  <BillItem
    title={dict.deductionDetailType[type] ?? '其他'}
    time={formatDate(createdAt, LEDGER_TIME)}
    colors={LEDGER_COLORS}
    amount={signOf(change) + inDollars(amount)}
  />
);

interface DetailProps {
  tab: number;
  records: InfinityList<DeductionRecord>;
  onChangeTab: (tab: number) => void;
}

const Detail = ({ tab, records, onChangeTab }: DetailProps) => (
  <BillPanel>
    <TabBarSpace tabs={TABS.map(({ title }) => title)} activeTab={tab} goToPage={onChangeTab} />
    <ListAccountDetail
      {...records.listProps}
      // Selecting a tab reloads the list, pulling does not.
      onRefresh={undefined}
      renderItem={({ item }) => <ListItem item={item} />}
    />
  </BillPanel>
);

/** The balance and history of the cash red packet, which users spend in the mall. */
export default function UserDeductionScreen() {
  const navigation = useStackNavigation();
  const [tab, setTab] = useState(0);
  const { totals, records } = useUserDeduction(TABS[tab]!);
  if (!totals) return <RedPage statusObj={statusOf({ ...records, value: undefined })} />;

  const { consumableDeduction, totalDeduction, lockedDeduction } = totals;
  return (
    <RedPage>
      <Balance label="當前現金紅包" value={inDollars(consumableDeduction)}>
        <PressView style={styles.button} onPress={() => navigation.navigate('HomeShop')}>
          <Text style={styles.buttonText}>立即使用</Text>
        </PressView>
      </Balance>
      <Totals
        figures={[
          ['累計現金紅包', inDollars(totalDeduction)],
          // If one of the two is missing, the difference is `NaN`, which is shown as 0.
          ['已入賬', inDollars(totalDeduction - lockedDeduction)],
          ['入賬中', inDollars(lockedDeduction)],
        ]}
      />
      <Detail tab={tab} records={records} onChangeTab={setTab} />
    </RedPage>
  );
}

const styles = scaleStyle({
  button: { height: 64, justifyContent: 'center', paddingHorizontal: 32, borderRadius: 32, backgroundColor: '$White' },
  buttonText: { fontSize: 28, fontWeight: 'bold', color: '$Primary' },
});
