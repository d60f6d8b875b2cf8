import { Text, View } from 'react-native';
import { Icon, LinearGradient, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface IncomeCardProps {
  label: string;
  total: string;
  today: string;
  onExplain: () => void;
}

/** The user's income in one currency, with buttons for withdrawals. */
export function IncomeCard({ label, total, today, onExplain }: IncomeCardProps) {
  const navigation = useStackNavigation();
  return (
    <LinearGradient colors={['#FF8A5C', '#F2474E']} style={styles.card}>
      <View style={styles.line}>
        <PressView bounce={false} hitSlop={10} style={styles.link} onPress={onExplain}>
          <Text style={styles.label}>{label}</Text>
          <Icon name="question" size={scalePx(32)} color={themeMap.$White} />
        </PressView>
        <PressView style={styles.button} onPress={() => navigation.navigate('Withdraw')}>
          <Text style={styles.buttonText}>立即提幣</Text>
        </PressView>
      </View>
      <FittingText style={styles.total}>{total}</FittingText>
      <Text style={styles.label}>今日收益</Text>
      <View style={styles.line}>
        <FittingText style={styles.today}>{today}</FittingText>
        <PressView
          bounce={false}
          hitSlop={10}
          style={styles.link}
          onPress={() => navigation.navigate('WithdrawRecord')}
        >
          <Text style={styles.label}>提現記錄</Text>
          <Icon name="right" size={scalePx(28)} color={themeMap.$White} />
        </PressView>
      </View>
    </LinearGradient>
  );
}

const styles = scaleStyle({
  card: { margin: 24, padding: 36, borderRadius: 24 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 24 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { fontSize: 26, color: '$White' },
  button: { height: 60, justifyContent: 'center', paddingHorizontal: 32, borderRadius: 30, backgroundColor: '$White' },
  buttonText: { fontSize: 26, fontWeight: 'bold', color: '$Primary' },
  total: { marginTop: 8, marginBottom: 28, fontSize: 60, fontWeight: 'bold', color: '$White' },
  today: { flex: 1, marginTop: 6, fontSize: 36, fontWeight: 'bold', color: '$White' },
});
