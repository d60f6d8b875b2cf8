import { TextInput } from '#/components';
import { AddressFormItem, RegionField } from '#/features/addresses';
import { scaleStyle } from '#/utils/theme';
import type { ReceiverForm } from './receiverForm';

interface AddressFieldsProps {
  form: ReceiverForm;
  onChange: (changes: Partial<ReceiverForm>) => void;
}

export function AddressFields({ form, onChange }: AddressFieldsProps) {
  const input = (name: 'name' | 'phonenum' | 'address', label: string) => ({
    accessibilityLabel: label,
    defaultValue: form[name],
    onChangeText: (text: string) => onChange({ [name]: text.trim() }),
  });
  return (
    <>
      <AddressFormItem label="收貨人">
        <TextInput {...input('name', '收貨人')} placeholder="收貨人姓名(請填寫真實姓名)" style={styles.line} />
      </AddressFormItem>
      <AddressFormItem label="手機號碼">
        <TextInput
          {...input('phonenum', '手機號碼')}
          placeholder="請填寫收貨人手機號"
          keyboardType="numeric"
          maxLength={11}
          style={styles.line}
        />
      </AddressFormItem>
      <AddressFormItem label="選擇地區">
        <RegionField regionId={form.regionId} onChange={(regionId) => onChange({ regionId })} />
      </AddressFormItem>
      <AddressFormItem label="詳細地址">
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
