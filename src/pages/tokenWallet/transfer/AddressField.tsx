import { Text, View } from 'react-native';
import { FieldBox, Icon, Image, PressView, TextInput } from '#/components';
import { useCoinRechargeInfo } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';
import { tokenIcons } from '../tokens';
import { useAddressScanner } from '../useAddressScanner';
import { Field } from './Field';

interface AddressFieldProps {
  address: string;
  onChange: (address: string) => void;
}

/** The input for the recipient's wallet address, with a QR scanner. */
export function AddressField({ address, onChange }: AddressFieldProps) {
  const chain = useCoinRechargeInfo().Chain;
  const handleToScanCode = useAddressScanner(onChange);
  return (
    <Field title="轉賬地址">
      <FieldBox>
        <TextInput
          // Multiline, so that the whole address is visible.
          multiline
          accessibilityLabel="轉賬地址"
          placeholder="請輸入轉賬地址"
          autoCapitalize="none"
          autoCorrect={false}
          value={address}
          style={styles.input}
          onChangeText={(text) => onChange(text.replace(/\s/g, ''))}
        />
        <PressView accessibilityLabel="掃碼" hitSlop={12} onPress={handleToScanCode}>
          <Icon name="scan" size={scalePx(40)} />
        </PressView>
      </FieldBox>
      <View style={styles.chain}>
        <Image src={tokenIcons.bnb} style={styles.icon} />
        <Text numberOfLines={1} style={styles.chainText}>
          {chain || '-'}
        </Text>
      </View>
    </Field>
  );
}

const styles = scaleStyle({
  input: { flex: 1, paddingVertical: 20, fontSize: 28, lineHeight: 36 },
  chain: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 32, height: 32 },
  chainText: { flex: 1, fontSize: 24, color: '$BlackL' },
});
