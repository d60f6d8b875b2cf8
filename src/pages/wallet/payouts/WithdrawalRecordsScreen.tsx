import { StyleSheet, Text, View } from 'react-native';
import { FlatList, PageView } from '#/components';
import type { Withdrawal } from '#/net/contract/wallet';
import { getWithdraw } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { handleMoneyConversion } from '#/utils/figures/money';
import type { PageRequest } from '#/utils/loading/pager';
import { useInfinityList } from '#/utils/loading/requests';
import { scaleStyle, themeMap } from '#/utils/theme';

const REFUSED = 3;
const ORANGE = '#FF742F';
const states: Record<number, { text: string; color: string }> = {
  1: { text: '待審核', color: ORANGE },
  2: { text: '已通過', color: themeMap.$Green },
  3: { text: '已拒絕', color: themeMap.$Red },
  4: { text: '已打款', color: themeMap.$Green },
};

async function getWithdrawRecords({ query: { pageNo, pageSize } }: PageRequest) {
  const { Data, TotalCount } = expectSuccess(await getWithdraw({ body: { Offset: pageNo, Limit: pageSize } }));
  return { rows: Data, total: TotalCount };
}

export default function WithdrawalRecordsScreen() {
  const records = useInfinityList(getWithdrawRecords, { pageSize: 20, keyOf: ({ ID }) => ID });
  return (
    <PageView title="提現記錄">
      <View style={styles.panel}>
        <FlatList {...records.listProps} renderItem={({ item }) => <Item record={item} />} />
      </View>
    </PageView>
  );
}

function Item({ record: { Address, Amount, CreatedAt, Status, RefuseRemark } }: { record: Withdrawal }) {
  const { text, color } = states[Status || 1] ?? { text: '', color: themeMap.$BlackS };
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.title}>{`${Address ? '錢包地址' : '銀行卡'}提現`}</Text>
        <Text style={styles.amount}>{`${handleMoneyConversion({ value: Amount })} HK$`}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.time}>{CreatedAt}</Text>
        <Text style={[styles.state, { color }]}>{text}</Text>
      </View>
      {Status === REFUSED && !!RefuseRemark && (
        <Text style={[styles.state, { color }]}>{`拒絕理由：${RefuseRemark}`}</Text>
      )}
    </View>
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
  title: { fontSize: 28, color: '$BlackS' },
  amount: { fontSize: 28, fontWeight: '500', color: ORANGE },
  time: { fontSize: 22, color: '$BlackL' },
  state: { fontSize: 24 },
});
