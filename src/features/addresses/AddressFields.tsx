import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView, TextInput } from '#/components';
import { dismissKeyboard, keepCursor, onKeyboard } from '#/platform/device/keyboard';
import { reportError } from '#/platform/reportError';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { ModalAddr } from './ModalAddr';
import { useRegionName } from './useRegionName';

interface RegionFieldProps {
  regionId: number | undefined;
  onChange: (regionId: number) => void;
}

function RegionField({ regionId, onChange }: RegionFieldProps) {
  const region = useRegionName(regionId, '-');
  const selectRegion = () => ModalAddr.picker({ defaultId: regionId }).then(onChange).catch(reportError);
  return (
    <PressView bounce={false} style={styles.region} onPress={selectRegion}>
      <Text style={[styles.text, !regionId && styles.placeholder]}>{regionId ? region : '請選擇 省-市-區'}</Text>
      <View style={styles.arrow}>
        <Icon name="right" size={scalePx(36)} color={themeMap.$BlackL} />
      </View>
    </PressView>
  );
}

interface AddressFormItemProps {
  label: string;
  isLast?: boolean;
  children: ReactNode;
}

/** A row of an address form, with a red star, as every field is required. */
const AddressFormItem = ({ label, isLast, children }: AddressFormItemProps) => (
  <View style={[styles.row, !isLast && styles.itemLine]}>
    <View style={styles.labelBox}>
      <FittingText style={styles.label}>
        <Text style={styles.star}>* </Text>
        {label}
      </FittingText>
    </View>
    <View style={styles.content}>{children}</View>
  </View>
);

interface PhoneInputProps {
  label: string;
  placeholder: string;
  number: string;
  onChange: (number: string) => void;
}

/** A field for a phone number. It shows the number as typed; `onChange` gets it without blanks, brackets and hyphens. */
function PhoneInput({ label, placeholder, number, onChange }: PhoneInputProps) {
  const [typed, setTyped] = useState(number);
  function change(text: string) {
    // A text that is one character longer was typed, not pasted or filled in.
    const isTyped = [...text].some((_, index) => text.slice(0, index) + text.slice(index + 1) === typed);
    // Typing ends after 11 digits, unless the number begins with a calling code such as 86 or 886.
    const isTooLong = /^(?!8)\d{12}$/.test(text.replace(/[\s-]/g, ''));
    if (isTyped && isTooLong) return keepCursor();
    setTyped(text);
    // Invisible characters and a word before the number go as well; one before an extension stays, as in 轉12 or #12.
    onChange(text.normalize('NFKC').replace(/^[^\d+]+|[\s()\p{Pd}\p{Cf}]/gu, ''));
  }
  return (
    <TextInput
      accessibilityLabel={label}
      placeholder={placeholder}
      keyboardType="numeric"
      // Longer than any number, because pasted ones may contain blanks, hyphens and a calling code.
      maxLength={24}
      value={typed}
      onChangeText={change}
      style={styles.line}
    />
  );
}

export interface AddressForm {
  name: string;
  phonenum: string;
  regionId?: number;
  address: string;
}

interface AddressFieldsProps {
  form: AddressForm;
  /** Gets only the changed fields, to be merged into the newest state: browsers autofill several fields at once. */
  onChange: (changes: Partial<AddressForm>) => void;
  labels: Record<'name' | 'phonenum' | 'region', string>;
  placeholders: Record<'name' | 'phonenum', string>;
}

const ADDRESS_LABEL = '詳細地址';

/** Form fields for a name, phone number and address; texts are trimmed. */
export function AddressFields({ form, onChange, labels, placeholders }: AddressFieldsProps) {
  // Android's back key hides the keyboard but leaves the focus in the field.
  useEffect(() => onKeyboard('hide', dismissKeyboard), []);

  const inputProps = (name: 'name' | 'address', label: string) => ({
    accessibilityLabel: label,
    defaultValue: form[name],
    onChangeText: (text: string) => onChange({ [name]: text.trim() }),
  });
  return (
    <>
      <AddressFormItem label={labels.name}>
        <TextInput {...inputProps('name', labels.name)} placeholder={placeholders.name} style={styles.line} />
      </AddressFormItem>
      <AddressFormItem label={labels.phonenum}>
        <PhoneInput
          label={labels.phonenum}
          placeholder={placeholders.phonenum}
          number={form.phonenum}
          onChange={(phonenum) => onChange({ phonenum })}
        />
      </AddressFormItem>
      <AddressFormItem label={labels.region}>
        <RegionField regionId={form.regionId} onChange={(regionId) => onChange({ regionId })} />
      </AddressFormItem>
      <AddressFormItem isLast label={ADDRESS_LABEL}>
        <TextInput
          {...inputProps('address', ADDRESS_LABEL)}
          placeholder="請填寫詳細地址"
          multiline
          numberOfLines={5}
          style={styles.lines}
        />
      </AddressFormItem>
    </>
  );
}

const styles = scaleStyle({
  line: { height: 110, fontSize: 28 },
  lines: { height: 210, marginVertical: 34, fontSize: 28, lineHeight: 42, textAlignVertical: 'top' },
  row: { flexDirection: 'row', paddingHorizontal: 30, backgroundColor: '$White' },
  itemLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$BlackXL' },
  labelBox: { width: 180, height: 110, justifyContent: 'center' },
  label: { fontSize: 28, color: '$BlackS' },
  star: { color: '$Primary' },
  content: { flex: 1 },
  region: { minHeight: 110, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, fontSize: 28, color: '$BlackS' },
  placeholder: { color: '$BlackXL' },
  arrow: { marginLeft: 10 },
});
