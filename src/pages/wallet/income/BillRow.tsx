import { StyleSheet, Text, View } from 'react-native';
import { scaleStyle } from '#/utils/theme';

interface BillRowProps {
  title: string;
  time: string;
  amount: string;
}

export const BillRow = ({ title, time, amount }: BillRowProps) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.time}>{time}</Text>
    </View>
    <Text style={[styles.amount, amount.startsWith('+') && styles.income]}>{amount}</Text>
  </View>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingHorizontal: 30,
    paddingVertical: 26,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
    backgroundColor: '$White',
  },
  words: { flex: 1, gap: 12 },
  title: { fontSize: 30, color: '$BlackS' },
  time: { fontSize: 24, color: '$BlackL' },
  amount: { fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  income: { color: '$Primary' },
});
