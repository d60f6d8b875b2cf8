import { Text, View } from 'react-native';
import { dialogColors, scaleStyle, themeMap } from '#/theme';

export interface RecordState {
  text: string;
  /** Grey unless it is given. */
  color?: string;
}

interface RecordItemProps {
  title: string;
  amount: string;
  time: string;
  state?: RecordState;
  /** Why the state is what it is. */
  reason?: string;
}

/** A recharge or a withdrawal, and how far it has come; with a separator of `Hairline`. */
export function RecordItem({ title, amount, time, state, reason }: RecordItemProps) {
  const stateStyle = [styles.state, { color: state?.color ?? themeMap.$BlackL }];
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.amount}>{amount}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.time}>{time}</Text>
        <Text style={stateStyle}>{state?.text}</Text>
      </View>
      {reason && <Text style={stateStyle}>{reason}</Text>}
    </View>
  );
}

const styles = scaleStyle({
  row: { gap: 12, marginHorizontal: 28, paddingVertical: 26 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  title: { flex: 1, minWidth: 0, fontSize: 28, color: '$BlackS' },
  amount: { fontSize: 28, fontWeight: '500', color: dialogColors.themeOrangeColor },
  time: { fontSize: 22, color: '$BlackL' },
  state: { fontSize: 24 },
});
