import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { FieldBox, TextInput, type TextInputHandle } from '#/components';
import { onKeyboard } from '#/platform/device/keyboard';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';
import { coinsFor } from './coinOrder';
import { COIN_COLOR } from './CoinTiers';

interface RechargeAmountProps {
  amount: string;
  onChange: (amount: string) => void;
}

/** The input for any amount of money, with the number of gold coins that it buys. */
export function RechargeAmount({ amount, onChange }: RechargeAmountProps) {
  const field = useRef<TextInputHandle>(null);
  // Android's back key hides the keyboard without removing the focus from the field.
  useEffect(() => onKeyboard('hide', () => field.current?.blur()), []);
  return (
    <View style={styles.row}>
      <FittingText style={styles.coins}>
        充值<Text style={styles.count}>{coinsFor(amount)}</Text>金幣
      </FittingText>
      <FieldBox style={styles.box}>
        <TextInput
          ref={field}
          accessibilityLabel="充值金額"
          placeholder="0.00"
          keyboardType="decimal-pad"
          maxLength={16}
          value={amount}
          style={styles.field}
          onChangeText={onChange}
        />
        <Text style={styles.unit}>元</Text>
      </FieldBox>
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  coins: { flexShrink: 1, fontSize: 28, color: '$BlackS' },
  count: { fontWeight: 'bold', color: COIN_COLOR },
  box: { width: 313 },
  field: { flex: 1, height: 88, textAlign: 'right', fontSize: 32, fontWeight: 'bold' },
  unit: { fontSize: 28, color: '$BlackM' },
});
