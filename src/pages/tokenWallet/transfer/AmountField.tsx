import { Text, View } from 'react-native';
import { PressView, TextInput } from '#/components';
import { scaleStyle } from '#/utils/theme';
import type { TokenName } from '../tokens';
import { Field } from './Field';

interface AmountFieldProps {
  token: TokenName | undefined;
  amount: string;
  available: string;
  fee: string;
  /** Empty where there is none. */
  minimum: string;
  onChange: (amount: string) => void;
}

/** How much is sent, beside what there is. */
export function AmountField({ token, amount, available, fee, minimum, onChange }: AmountFieldProps) {
  const isEmpty = available === '0';
  const grey = isEmpty && styles.grey;
  return (
    <Field
      title="轉賬數量"
      notes={
        token && (
          <View style={styles.notes}>
            <Text style={styles.note}>{`${token} 可用總數量 ${available}`}</Text>
            {amount !== '' && (
              <>
                <Text style={styles.note}>{`${token} 轉賬手續數量 ${fee}`}</Text>
                <Text style={styles.note}>{`${token} 轉賬最低數量 ${minimum}`}</Text>
              </>
            )}
          </View>
        )
      }
    >
      <TextInput
        accessibilityLabel="轉賬數量"
        placeholder={isEmpty ? '當前幣種無可用余額' : '請輸入轉賬數量'}
        keyboardType="decimal-pad"
        value={amount}
        style={styles.input}
        onChangeText={onChange}
      />
      {token && (
        <>
          <Text style={[styles.unit, grey]}>{token}</Text>
          <View style={styles.divider} />
          <PressView hitSlop={12} disable={isEmpty} onPress={() => onChange(available)}>
            <Text style={[styles.all, grey]}>全部</Text>
          </PressView>
        </>
      )}
    </Field>
  );
}

const styles = scaleStyle({
  input: { flex: 1, minWidth: 0, height: 88, fontSize: 28 },
  unit: { fontSize: 26, color: '$BlackS' },
  divider: { width: 2, height: 28, backgroundColor: '$BlackXL' },
  all: { fontSize: 26, color: '$Primary' },
  grey: { color: '$BlackXL' },
  notes: { alignItems: 'flex-end', gap: 8 },
  note: { fontSize: 24, textAlign: 'right', color: '$Red' },
});
