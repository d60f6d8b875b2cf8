import { Text, View } from 'react-native';
import { FieldBox, PressView, TextInput } from '#/components';
import { scaleStyle } from '#/theme';

interface TokenAmountBoxProps {
  label: string;
  placeholder: string;
  /** The selected token; undefined until the user selects one. */
  token: string | undefined;
  amount: string;
  /** True if the token's balance is zero. */
  isEmpty?: boolean;
  onChange: (amount: string) => void;
  onAll: () => void;
}

/** The input for a token amount, with a button that enters the whole balance. */
export function TokenAmountBox({ label, placeholder, token, amount, isEmpty, onChange, onAll }: TokenAmountBoxProps) {
  const grey = isEmpty && styles.grey;
  return (
    <FieldBox>
      <TextInput
        accessibilityLabel={label}
        placeholder={placeholder}
        keyboardType="decimal-pad"
        value={amount}
        style={styles.input}
        onChangeText={onChange}
      />
      {token && (
        <>
          <Text style={[styles.unit, grey]}>{token}</Text>
          <View style={styles.divider} />
          <PressView bounce={false} hitSlop={12} hideKeyboard={false} disable={isEmpty} onPress={onAll}>
            <Text style={[styles.all, grey]}>全部</Text>
          </PressView>
        </>
      )}
    </FieldBox>
  );
}

const styles = scaleStyle({
  input: { flex: 1, height: 88, fontSize: 28 },
  unit: { fontSize: 26, color: '$BlackS' },
  divider: { width: 2, height: 28, backgroundColor: '$BlackXL' },
  all: { fontSize: 26, color: '$Primary' },
  grey: { color: '$BlackXL' },
});
