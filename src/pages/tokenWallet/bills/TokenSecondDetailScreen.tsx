import { useEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Content, Empty, Icon } from '#/components';
import { saveTokenSecondItems } from '#/store/slices/walletReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { isIncome, signedAmount } from './signedAmount';

/** The details of a token transaction, which the previous screen has put into the store. */
export default function TokenSecondDetailScreen() {
  const dispatch = useAppDispatch();
  const bill = useAppSelector(({ walletReducer }) => walletReducer.tokenSecondItems);
  const isMissing = Object.keys(bill).length === 0;
  // Otherwise a web page that opens this screen without a transaction would show the last one.
  useEffect(() => () => void dispatch(saveTokenSecondItems({})), [dispatch]);

  return (
    <Content style={styles.page}>
      {isMissing ? (
        <Empty />
      ) : (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <View style={styles.head}>
            <View style={styles.badge}>
              <Icon name="check" size={scalePx(64)} color={themeMap.$White} />
            </View>
            <Text style={styles.done}>交易成功</Text>
            <Text style={styles.total}>{`${signedAmount(bill)} ${bill.CoinType || ''}`}</Text>
          </View>
          <Facts
            facts={[
              ['發送方', bill.From || '-'],
              ['接收方', bill.To || '-'],
              ['網絡費', bill.NetworkFee || '0.00'],
              ['GAS費', bill.Gas || '0.00'],
            ]}
          />
          <Facts
            facts={[
              ['備註', bill.Remark || '-'],
              ['類型', isIncome(bill) ? '收入' : '支出'],
              ['幣種', bill.CoinType || '-'],
              ['數量', bill.Amount || '-'],
              ['時間', bill.CreatedAt || '-'],
            ]}
          />
        </ScrollView>
      )}
    </Content>
  );
}

const Facts = ({ facts }: { facts: [label: string, value: string][] }) => (
  <View style={styles.card}>
    {facts.map(([label, value]) => (
      <View key={label} style={styles.fact}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.value}>{value}</Text>
      </View>
    ))}
  </View>
);

const styles = scaleStyle({
  page: { backgroundColor: '$PageBg' },
  content: { gap: 24, padding: 24 },
  head: { alignItems: 'center', gap: 16, paddingVertical: 28 },
  badge: {
    width: 104,
    height: 104,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 52,
    backgroundColor: '$Green',
  },
  done: { fontSize: 28, color: '$Green' },
  total: { fontSize: 40, fontWeight: '600', textAlign: 'center', color: '$BlackS' },
  card: { gap: 28, padding: 28, borderRadius: 20, backgroundColor: '$White' },
  fact: { gap: 8 },
  label: { fontSize: 24, color: '$BlackL' },
  value: { fontSize: 28, color: '$BlackS' },
});
