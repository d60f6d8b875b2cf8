import { Text } from 'react-native';
import { calcPrice } from '#/utils/figures/money';
import { scaleStyle } from '#/utils/theme';

const NO_BREAK_SPACE = '\u00a0';

/** What a line comes to; `amount` in cents. */
export const LineSum = ({ num, amount }: { num: number; amount: number }) => (
  <Text style={styles.sum}>
    共{num}件{NO_BREAK_SPACE}小計：<Text style={styles.amount}>HK${calcPrice(amount)}</Text>
  </Text>
);

const styles = scaleStyle({
  sum: { marginTop: 20, textAlign: 'right', fontSize: 26, lineHeight: 36, color: '$BlackS' },
  amount: { fontSize: 30, fontWeight: '$Medium', color: '$Primary' },
});
