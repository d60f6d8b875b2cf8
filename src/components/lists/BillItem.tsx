import { Text, View } from 'react-native';
import { dialogColors, scaleStyle, themeMap } from '#/theme';

interface BillItemProps {
  title: string;
  time: string;
  /** The amount with its sign; a plus marks income. */
  amount: string;
  /** Text colours of the amount. */
  colors?: readonly [income: string, expense: string];
}

/** A transaction in an account's list. */
export const BillItem = ({
  title,
  time,
  amount,
  colors: [income, expense] = [themeMap.$Primary, dialogColors.themeBlueColor],
}: BillItemProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text style={styles.title}>{title || '-'}</Text>
      <Text style={styles.time}>{time || '-'}</Text>
    </View>
    <Text style={[styles.amount, { color: amount.startsWith('+') ? income : expense }]}>{amount}</Text>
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
  amount: { flexShrink: 1, maxWidth: '60%', fontSize: 30, fontWeight: '500', fontVariant: ['tabular-nums'] },
});
