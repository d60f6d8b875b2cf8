import { Text, View } from 'react-native';
import { dialogColors, scaleStyle, themeMap } from '#/theme';

export interface RecordState {
  text: string;
  /** The colour of the status; defaults to grey. */
  color?: string;
}

interface RecordItemProps {
  title: string;
  amount: string;
  time: string;
  state?: RecordState;
  reason?: string;
}

/** A top-up or withdrawal with its status, in a `ListAccountDetail`. */
export function RecordItem({ title, amount, time, state, reason }: RecordItemProps) {
  const stateStyle = [styles.state, { color: state?.color ?? themeMap.$BlackL }];
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.title}>{title}</Text>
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
  title: { flex: 1, fontSize: 28, color: '$BlackS' },
  amount: { fontSize: 28, fontWeight: '500', color: dialogColors.themeOrangeColor },
  time: { fontSize: 22, color: '$BlackL' },
  state: { fontSize: 24 },
});
