import { StyleSheet, Text, View } from 'react-native';
import type { AnchorWithdrawal } from '#/net/contract/orders';
import { scaleStyle } from '#/utils/theme';
import { formatDate } from '#/utils/time/dates';
import { tailOf } from '../cardTail';

export interface StatusLabel {
  text: string;
  isFailure?: boolean;
}

interface WithdrawalRowProps extends Partial<Pick<AnchorWithdrawal, 'bankName' | 'cardId' | 'createdAt'>> {
  amount: string;
  status: StatusLabel | undefined;
}

/** An application to withdraw live income. */
export const WithdrawalRow = ({ bankName = '', cardId, amount, createdAt, status }: WithdrawalRowProps) => (
  <View style={styles.row}>
    <View style={styles.line}>
      <Text numberOfLines={1} style={styles.target}>
        提現-到 {bankName}&nbsp;{tailOf(cardId)}
      </Text>
      <Text style={styles.amount}>{amount}</Text>
    </View>
    <View style={styles.line}>
      <Text style={styles.note}>{formatDate(createdAt, 'YYYY.MM.DD HH:mm:ss')}</Text>
      <Text style={[styles.note, status?.isFailure && styles.failure]}>{status?.text}</Text>
    </View>
  </View>
);

const styles = scaleStyle({
  row: {
    gap: 16,
    paddingHorizontal: 30,
    paddingVertical: 28,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
    backgroundColor: '$White',
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  target: { flexShrink: 1, fontSize: 30, color: '$BlackS' },
  amount: { fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  note: { fontSize: 24, color: '$BlackL' },
  failure: { color: '#EC6A60' },
});
