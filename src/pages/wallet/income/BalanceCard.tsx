import { Text, View } from 'react-native';
import { LinearGradient, PressView } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';
import { moneyText } from '../moneyText';

const CardStatItem = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.cell}>
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    <FittingText style={styles.value}>{value}</FittingText>
  </View>
);

interface BalanceCardProps {
  title: string;
  /** Already formatted, since one screen writes "HK$" before it and the other one "HK". */
  balance: string;
  button: string;
  onPress: () => void;
  /** The totals of each row by their labels, in cents. */
  rows: Record<string, number | undefined>[];
}

export const BalanceCard = ({ title, balance, button, onPress, rows }: BalanceCardProps) => (
  <LinearGradient colors={['#FF8A5C', '#F2474E']} style={styles.card}>
    <View style={styles.row}>
      <View style={styles.balance}>
        <Text style={styles.title}>{title}</Text>
        <FittingText style={styles.amount}>{balance}</FittingText>
      </View>
      <PressView style={styles.button} onPress={onPress}>
        <Text style={styles.buttonText}>{button}</Text>
      </PressView>
    </View>
    {rows.map((totals) => (
      <View key={Object.keys(totals).join()} style={styles.row}>
        {Object.entries(totals).map(([label, cents]) => (
          <CardStatItem key={label} label={label} value={moneyText('HK', cents)} />
        ))}
      </View>
    ))}
  </LinearGradient>
);

const styles = scaleStyle({
  card: { gap: 28, margin: 24, padding: 36, borderRadius: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  balance: { flex: 1, gap: 8 },
  title: { fontSize: 28, color: '$White' },
  amount: { fontSize: 56, fontWeight: 'bold', color: '$White' },
  button: { height: 64, justifyContent: 'center', paddingHorizontal: 36, borderRadius: 32, backgroundColor: '$White' },
  buttonText: { fontSize: 28, fontWeight: 'bold', color: '$Primary' },
  cell: { flex: 1, gap: 6 },
  label: { fontSize: 24, color: 'rgba(255, 255, 255, 0.8)' },
  value: { fontSize: 32, fontWeight: 'bold', color: '$White' },
});
