import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, type TextInputProps, View } from 'react-native';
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

/** Whether one character was typed into the former text. A pasted or autofilled text may be one longer, too. */
const isTypedInto = (former: string, text: string) =>
  [...text].some((_, index) => text.slice(0, index) + text.slice(index + 1) === former);

/** A field for a phone number. It shows the text as typed; `onChangeText` gets the number alone. */
function PhoneInput({ defaultValue = '', onChangeText, ...rest }: TextInputProps) {
  const [typed, setTyped] = useState(defaultValue);
  function change(text: string) {
    const digits = text.replace(/[\s-]/g, '');
    // A 12th digit cannot be typed, only pasted, unless the number may begin with a calling code, 86 or 886.
    const isTooLong = /^\d{12}$/.test(digits) && !digits.startsWith('8');
    // Without `setTyped`, the field returns to its former text.
    if (isTooLong && isTypedInto(typed, text)) return keepCursor();
    setTyped(text);
    // Full-width digits become ordinary ones. Words before the number go; an extension stays, as in 轉12 or #12.
    const number = text.normalize('NFKC').replace(/^[^\d+]+/, '');
    // Blanks, brackets, hyphens and invisible characters.
    onChangeText?.(number.replace(/[\s()\p{Pd}\p{Cf}]/gu, ''));
  }
  return (
    <TextInput
      {...rest}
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
  /** The text fields read it only when they are mounted. */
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

  const inputProps = (name: 'name' | 'phonenum' | 'address', label: string) => ({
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
        <PhoneInput {...inputProps('phonenum', labels.phonenum)} placeholder={placeholders.phonenum} />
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
