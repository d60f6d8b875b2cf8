/*
 * Lists the changes to the user's credit score, page by page, each with its reason, time and
 * signed amount. The list hook asks `getRecordList` for pages and supplies the props that drive
 * the list.
 */
import { Text, View } from 'react-native';
import { FlatList, PageView } from '#/components';
import { type PageRequest, useInfinityList } from '#/loading';
import { getUserCredit } from '#/net/endpoints/creator';
import { scaleStyle } from '#/theme';
import { formatDate } from '#/utils/time/dates';

/** The `Type` of a record that lowers the score. */
const DEDUCTION = -1;

/**
 * Adapts the endpoint to the list hook: the page number goes out as `Offset`, the page size as
 * `Limit`, and only the array of records is returned.
 */
async function getRecordList({ query: { pageNo, pageSize } }: PageRequest) {
  const { List } = await getUserCredit({ body: { Offset: pageNo, Limit: pageSize } });
  return List;
}

export default function CreditRecordScreen() {
  // The records are given no key of their own, so `keyOf` returns undefined for each.
  const records = useInfinityList(getRecordList, { keyOf: () => undefined });
  // The sign comes from `Type`, not from `Amount`: type -1 with amount 5 shows a red "-5", and any
  // other type a green "+5". An undefined amount counts as 0 and shows as "+0" or "-0".
  return (
    <PageView>
      <FlatList
        {...records.listProps}
        renderItem={({ item: { Describe, Type, Amount = 0, CreateAt } }) => (
          <View style={styles.row}>
            <View style={styles.texts}>
              <Text style={styles.reason}>{Describe}</Text>
              <Text style={styles.time}>{formatDate(CreateAt, 'YYYY-MM-DD HH:mm')}</Text>
            </View>
            <Text style={[styles.amount, Type === DEDUCTION && styles.deduction]}>
              {Type === DEDUCTION ? '-' : '+'}
              {Amount}
            </Text>
          </View>
        )}
      />
    </PageView>
  );
}

/**
 * `deduction` holds only a colour and is applied after `amount`, whose green it overrides.
 */
const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 24, marginBottom: 1, padding: 28, backgroundColor: '$White' },
  texts: { flex: 1, gap: 10 },
  reason: { fontSize: 30, color: '$BlackS' },
  time: { fontSize: 24, color: '$BlackL' },
  amount: { fontSize: 36, fontWeight: '600', color: '#03C053' },
  deduction: { color: '#F9040A' },
});
