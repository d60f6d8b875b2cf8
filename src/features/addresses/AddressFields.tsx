import { useEffect } from 'react';
import { TextInput } from '#/components';
import { dismissKeyboard, onKeyboard } from '#/platform/device/keyboard';
import { scaleStyle } from '#/theme';
import { AddressFormItem } from './AddressFormItem';
import { RegionField } from './RegionField';

export interface AddressForm {
  name: string;
  phonenum: string;
  regionId?: number;
  address: string;
}

interface AddressFieldsProps {
  form: AddressForm;
  /**
   * Called with the changed fields only. Browsers autofill several fields at once, so the changes must be merged into
   * the newest state.
   */
  onChange: (changes: Partial<AddressForm>) => void;
  labels: Record<'name' | 'phonenum' | 'region', string>;
  placeholders: Record<'name' | 'phonenum', string>;
}

/** Form fields for a name, phone number and address; texts are trimmed. */
export function AddressFields({ form, onChange, labels, placeholders }: AddressFieldsProps) {
  // Android's back key hides the keyboard but leaves the focus in the field.
  useEffect(() => onKeyboard('hide', dismissKeyboard), []);

  const input = (name: 'name' | 'phonenum' | 'address', label: string) => ({
    accessibilityLabel: label,
    defaultValue: form[name],
    onChangeText: (text: string) => onChange({ [name]: text.trim() }),
  });
  return (
    <>
      <AddressFormItem label={labels.name}>
        <TextInput {...input('name', labels.name)} placeholder={placeholders.name} style={styles.line} />
      </AddressFormItem>
      <AddressFormItem label={labels.phonenum}>
        <TextInput
          {...input('phonenum', labels.phonenum)}
          placeholder={placeholders.phonenum}
          keyboardType="numeric"
          maxLength={11}
          style={styles.line}
        />
      </AddressFormItem>
      <AddressFormItem label={labels.region}>
        <RegionField regionId={form.regionId} onChange={(regionId) => onChange({ regionId })} />
      </AddressFormItem>
      <AddressFormItem isLast label="詳細地址">
        <TextInput
          {...input('address', '詳細地址')}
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
});
