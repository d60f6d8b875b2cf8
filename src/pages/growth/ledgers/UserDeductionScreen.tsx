import { useState } from 'react';
import { Text } from 'react-native';
import { BillItem, BillPanel, ListAccountDetail, PressView, RedPage, statusOf, TabBarSpace } from '#/components';
import type { DeductionRecord } from '#/net/contract/shop';
import { getUserDeduction, getUserDeductionDetail } from '#/net/endpoints/shop';
import { type InfinityList, useInfinityList } from '#/loading';
import { calcPrice } from '#/utils/figures/money';
import { useStackNavigation } from '#/navigation';
import { dict } from '#/utils/dict';
import { formatDate } from '#/utils/time/dates';
import { scaleStyle } from '#/theme';
import { Balance } from './Balance';
import { LEDGER_COLORS, LEDGER_TIME } from './look';
import { Totals } from './Totals';

const INCOME = 1;

const SPENDING = 0;

type RecordType = typeof INCOME | typeof SPENDING;

type Details = Awaited<ReturnType<typeof getUserDeduction>>;

/**
 * The cash red packet with its records of one type. The service returns the first records together with the totals, and
 * further ones by the ID of the last record.
 */
function useUserDeduction(type: RecordType) {
  const [details, setDetails] = useState<Details>();

  async function fetchGetUserDeduction() {
    const answer = await getUserDeduction();
    setDetails(answer);
    return (type === INCOME ? answer.earnList : answer.payList) ?? [];
  }

  const records = useInfinityList<DeductionRecord>(
    async ({ query }, before) => {
      const first = query.pageNo === 1 ? await fetchGetUserDeduction() : [];
      const minId = [...before, ...first].at(-1)?.id ?? 1;
      return [...first, ...(await getUserDeductionDetail({ query: { ...query, minId, type } }))];
    },
    { key: type, keyOf: ({ id }) => id },
  );
  return { details, records };
}

const signOf = (change: number) => (change > 0 ? '+' : change < 0 ? '-' : '');

const ListItem = ({ item: { type, change, amount, createdAt } }: { item: DeductionRecord }) => (
  <BillItem
    title={dict.deductionDetailType[type] ?? '其他'}
    time={formatDate(createdAt, LEDGER_TIME)}
    colors={LEDGER_COLORS}
    amount={`${signOf(change)}HK$${calcPrice(amount)}`}
  />
);

interface DetailProps {
  type: RecordType;
  records: InfinityList<DeductionRecord>;
  onChangeType: (type: RecordType) => void;
}

const TYPES = [INCOME, SPENDING] as const;

const Detail = ({ type, records, onChangeType }: DetailProps) => (
  <BillPanel>
    <TabBarSpace
      tabs={['收入', '支出']}
      activeTab={TYPES.indexOf(type)}
      goToPage={(index) => onChangeType(TYPES[index] ?? INCOME)}
    />
    <ListAccountDetail
      key={type}
      {...records.listProps}
      onRefresh={undefined}
      renderItem={({ item }) => <ListItem item={item} />}
    />
  </BillPanel>
);

const inDollars = (cents: number | undefined) => `HK$${calcPrice(cents)}`;

/** The balance and history of the cash red packet, which users spend in the mall. */
export default function UserDeductionScreen() {
  const navigation = useStackNavigation();
  const [type, setType] = useState<RecordType>(INCOME);
  const { details, records } = useUserDeduction(type);
  const { consumableDeduction, totalDeduction = NaN, lockedDeduction = NaN } = details ?? {};

  return (
    <RedPage statusObj={statusOf({ ...records, value: details, reload: records.retry })}>
      <Balance label="當前現金紅包" value={inDollars(consumableDeduction)}>
        <PressView style={styles.button} onPress={() => navigation.navigate('HomeShop')}>
          <Text style={styles.buttonText}>立即使用</Text>
        </PressView>
      </Balance>
      <Totals
        figures={[
          ['累計現金紅包', inDollars(totalDeduction)],
          ['已入賬', inDollars(totalDeduction - lockedDeduction)],
          ['入賬中', inDollars(lockedDeduction)],
        ]}
      />
      <Detail type={type} records={records} onChangeType={setType} />
    </RedPage>
  );
}

const styles = scaleStyle({
  button: { height: 64, justifyContent: 'center', paddingHorizontal: 32, borderRadius: 32, backgroundColor: '$White' },
  buttonText: { fontSize: 28, fontWeight: 'bold', color: '$Primary' },
});
