import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';
import { TokenAmountBox } from '../components/TokenAmountBox';
import type { TokenName } from '../tokens';
import { Field } from './Field';

interface AmountFieldProps {
  token: TokenName | undefined;
  amount: string;
  available: string;
  /** The fee and the minimum are empty if the service sets none. */
  fee: string;
  minimum: string;
  onChange: (amount: string) => void;
}

/** The input for the amount to transfer, with the available balance. */
export function AmountField({ token, amount, available, fee, minimum, onChange }: AmountFieldProps) {
  const isEmpty = available === '0';
  const notes = [`可用總數量 ${available}`];
  if (amount) notes.push(`轉賬手續數量 ${fee}`, `轉賬最低數量 ${minimum}`);
  return (
    <Field title="轉賬數量">
      <TokenAmountBox
        label="轉賬數量"
        placeholder={token && isEmpty ? '當前幣種無可用余額' : '請輸入轉賬數量'}
        token={token}
        amount={amount}
        isEmpty={isEmpty}
        onChange={onChange}
        onAll={() => onChange(available)}
      />
      {token && (
        <View style={styles.notes}>
          {notes.map((note) => (
            <Text key={note} style={styles.note}>{`${token} ${note}`}</Text>
          ))}
        </View>
      )}
    </Field>
  );
}

const styles = scaleStyle({
  notes: { alignItems: 'flex-end', gap: 8 },
  note: { fontSize: 24, textAlign: 'right', color: '$Primary' },
});
