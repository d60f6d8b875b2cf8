import { Text, View } from 'react-native';
import { scaleStyle } from '#/utils/theme';

interface BillItemProps {
  title: string;
  time: string;
  amount: string;
  isIncome: boolean;
}

/** A line of a bill: what came in is red, all else blue. */
export const BillItem = ({ title, time, amount, isIncome }: BillItemProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title || '-'}
      </Text>
      <Text style={styles.time}>{time || '-'}</Text>
    </View>
    <Text style={[styles.amount, isIncome && styles.income]}>{amount}</Text>
  </View>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    minHeight: 110,
    marginHorizontal: 28,
    paddingVertical: 20,
  },
  texts: { flex: 1, gap: 10 },
  title: { fontSize: 28, color: '$BlackS' },
  time: { fontSize: 22, color: '$BlackL' },
  amount: { fontSize: 30, fontWeight: '500', color: '#2A90D7', fontVariant: ['tabular-nums'] },
  income: { color: '$Red' },
});
