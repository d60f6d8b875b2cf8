import { StyleSheet, Text, View } from 'react-native';
import { FlatList, PageView } from '#/components';
import { getHoneyBills } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { handleMoneyConversion } from '#/utils/figures/money';
import { useInfinityList } from '#/utils/loading/requests';
import type { PageRequest } from '#/utils/loading/pager';
import { scaleStyle } from '#/utils/theme';

async function getRechargeRecord({ query: { pageNo, pageSize } }: PageRequest) {
  const body = { Condition: { Kind: 'recharge', Type: 1 as const }, Offset: pageNo, Limit: pageSize };
  const { Data, TotalCount } = expectSuccess(await getHoneyBills({ body }));
  return { rows: Data, total: TotalCount };
}

export default function HoneyRechargeRecordsScreen() {
  const records = useInfinityList(getRechargeRecord, { pageSize: 20, keyOf: ({ ID }) => ID });
  return (
    <PageView title="金幣充值記錄">
      <View style={styles.panel}>
        <FlatList
          {...records.listProps}
          renderItem={({ item: { Remark, Amount, CreatedAt } }) => (
            <View style={styles.row}>
              <View style={styles.line}>
                <Text style={styles.title}>{Remark || '充值金幣'}</Text>
                <Text style={styles.amount}>{`${handleMoneyConversion({ value: Amount })} 金幣`}</Text>
              </View>
              <View style={styles.line}>
                <Text style={styles.time}>{CreatedAt}</Text>
                <Text style={styles.done}>已完成</Text>
              </View>
            </View>
          )}
        />
      </View>
    </PageView>
  );
}

const styles = scaleStyle({
  panel: { flex: 1, margin: 24, marginBottom: 0, borderRadius: 20, backgroundColor: '$White', overflow: 'hidden' },
  row: {
    gap: 12,
    marginHorizontal: 28,
    paddingVertical: 26,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  title: { flexShrink: 1, fontSize: 28, color: '$BlackS' },
  amount: { fontSize: 28, fontWeight: '500', color: '#FF742F' },
  time: { fontSize: 22, color: '$BlackL' },
  done: { fontSize: 22, color: '$Green' },
});
