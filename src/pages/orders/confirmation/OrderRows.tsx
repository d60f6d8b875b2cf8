import { Text, View } from 'react-native';
import { PressView, TextInput } from '#/components';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { panelStyles } from './panelStyles';

export const NoteRow = ({ onChangeText }: { onChangeText: (text: string) => void }) => (
  <View style={panelStyles.row}>
    <Text style={panelStyles.label}>訂單備註</Text>
    <TextInput
      accessibilityLabel="訂單備註"
      placeholder="選填，請輸入備註"
      style={[panelStyles.value, styles.note]}
      onChangeText={onChangeText}
    />
  </View>
);

/** The subtotal of the products; `amount` is formatted, in dollars. */
export const SumRow = ({ pieces, amount }: { pieces: number; amount: string }) => (
  <View style={panelStyles.row}>
    <Text style={panelStyles.value}>
      共{pieces}件 小計：<Text style={styles.highlight}>HK${amount}</Text>
    </Text>
  </View>
);

interface AmountRowProps {
  label: string;
  cents: number;
  isDiscount?: boolean;
}

export const AmountRow = ({ label, cents, isDiscount }: AmountRowProps) => (
  <View style={panelStyles.row}>
    <Text style={panelStyles.label}>{label}</Text>
    <Text style={[panelStyles.value, isDiscount && styles.highlight]}>
      {isDiscount && '-'}HK${calcPrice(cents)}
    </Text>
  </View>
);

/** The row for an amount that failed to load; pressing it retries. */
export const MissingAmountRow = ({ label, onRetry }: { label: string; onRetry: () => void }) => (
  <PressView bounce={false} style={panelStyles.row} onPress={onRetry}>
    <Text style={panelStyles.label}>{label}</Text>
    <Text style={[panelStyles.value, styles.highlight]}>加載失敗，點擊重試</Text>
  </PressView>
);

const styles = scaleStyle({ note: { height: 76 }, highlight: { color: '$Primary' } });
