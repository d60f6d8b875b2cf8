import { useIsFocused } from '@react-navigation/native';
import dayjs from 'dayjs';
import { type Ref, useImperativeHandle, useState } from 'react';
import { Text, View } from 'react-native';
import { BillItem, Icon, ListAccountDetail, ModalDate, PressView } from '#/components';
import { getYueBaoData } from '#/features/payment';
import { useInfinityList } from '#/loading';
import { getYuebaoBills } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { useAppDispatch } from '#/store/store';
import { dialogColors, scalePx, scaleStyle } from '#/theme';
import { handleMoneyConversion } from '#/utils/figures/money';
import { INCOME } from '../bills/assets';

const dayOf = (time: number) => dayjs(time).format('YYYY-MM-DD');
const today = () => dayOf(Date.now());

export interface BillFlatListHandle {
  /** Returns to today's transactions and reloads them. */
  onRefresh(): void;
}

interface BillFlatListProps {
  /** 0 lists transfers, 1 lists earnings. */
  index: 0 | 1;
  ref?: Ref<BillFlatListHandle>;
}

/** The balance treasure's transactions on one day, which the user selects. */
export function BillFlatList({ index, ref }: BillFlatListProps) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [day, setDay] = useState(today);
  const bills = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      // The totals above the list are loaded together with its first page, so that they match the transactions.
      if (pageNo === 1) getYueBaoData(dispatch).catch(reportError);
      const Condition = { Day: day.replaceAll('-', ''), Type: index };
      const answer = await getYuebaoBills({ body: { Condition, Limit: pageSize, Offset: pageNo } });
      const { Data, TotalCount } = expectSuccess(answer);
      return { rows: Data, total: TotalCount };
    },
    { key: day, enabled: isFocused, pageSize: 20, keyOf: ({ ID }) => ID },
  );
  useImperativeHandle(ref, () => ({
    onRefresh() {
      if (day === today()) bills.refresh();
      else setDay(today());
    },
  }));
  async function chooseDay() {
    const picked = await ModalDate.picker({ defaultValue: day }).catch(reportError);
    if (picked) setDay(dayOf(picked));
  }

  return (
    <>
      <View style={styles.bar}>
        <Text style={styles.label}>當前明細</Text>
        <PressView hitSlop={10} style={styles.day} onPress={chooseDay}>
          <Text style={styles.date}>{day}</Text>
          <Icon name="down" size={scalePx(26)} color={dialogColors.themeBlueColor} />
        </PressView>
      </View>
      <ListAccountDetail
        {...bills.listProps}
        endsWhenEmpty
        renderItem={({ item: { Remark, CreatedAt, Type, Amount } }) => (
          <BillItem
            title={Remark}
            time={CreatedAt}
            amount={`${Type === INCOME ? '+' : '-'}${handleMoneyConversion({ value: Amount, retain: true })}`}
          />
        )}
      />
    </>
  );
}

const styles = scaleStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 80,
    paddingHorizontal: 28,
    backgroundColor: '#F7F8FA',
  },
  label: { fontSize: 26, color: '$BlackM' },
  day: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  date: { fontSize: 26, color: dialogColors.themeBlueColor },
});
