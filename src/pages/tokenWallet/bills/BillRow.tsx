import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import type { CoinBill } from '#/net/contract/wallet';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';
import { isIncome, signedAmount } from './signedAmount';

export const BillRow = ({ bill, onPress }: { bill: CoinBill; onPress: () => void }) => (
  <PressView bounce={false} style={styles.row} onPress={onPress}>
    <Text numberOfLines={2} style={styles.remark}>
      {bill.Remark || '-'}
    </Text>
    <View style={styles.figures}>
      <FittingText style={[styles.amount, isIncome(bill) && styles.income]}>{signedAmount(bill)}</FittingText>
      <Text numberOfLines={1} style={styles.time}>
        {bill.CreatedAt}
      </Text>
    </View>
  </PressView>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    marginHorizontal: 28,
    paddingVertical: 24,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  remark: { flex: 1, fontSize: 28, color: '$BlackS' },
  figures: { maxWidth: '70%', alignItems: 'flex-end', gap: 8 },
  amount: { fontSize: 30, fontWeight: '500', color: '#298ADD', fontVariant: ['tabular-nums'] },
  income: { color: '#FF5B51' },
  time: { fontSize: 22, color: '$BlackL' },
});
