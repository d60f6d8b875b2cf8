import { useEffect, useState } from 'react';
import { PageView, SubmitButton, TextInput, Toast } from '#/components';
import { AddressFormItem, RegionField } from '#/features/addresses';
import { attempt } from '#/net/attempt';
import { handleApplyNodeVIP } from '#/net/endpoints/tasks';
import { expectSuccess } from '#/net/returnCodes';
import { dismissKeyboard, onKeyboard } from '#/platform/device/keyboard';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { useLocked } from '#/utils/hooks/useLocked';
import { useParams } from '#/utils/navigation';
import { scaleStyle } from '#/utils/theme';
import { AppointmentSuccessful } from './AppointmentSuccessful';

/** The service's names, each with what the user is told while it is empty, in the order of the form. */
const WARNINGS = {
  Name: '預約人不能為空',
  Phone: '手機號不能為空',
  Region: '所在地址不能為空',
  Address: '詳細地址不能為空',
};

const EMPTY = { Name: '', Phone: '', Region: 0, Address: '' };

export default function ReservationScreen() {
  const kind = useParams('CenterReservation')?.kind;
  const [form, setForm] = useState(EMPTY);
  const [isBooked, setBooked] = useState(false);
  // Android's back key closes the keyboard without leaving the field.
  useEffect(() => onKeyboard('hide', dismissKeyboard), []);

  // A browser fills in several fields at once.
  const change = (part: Partial<typeof EMPTY>) => setForm((before) => ({ ...before, ...part }));
  const fieldOf = (name: 'Name' | 'Phone' | 'Address', accessibilityLabel: string) => ({
    accessibilityLabel,
    onChangeText: (text: string) => change({ [name]: text.trim() }),
  });

  const handleConfirm = useLocked(async () => {
    const missing = (Object.keys(WARNINGS) as (keyof typeof WARNINGS)[]).find((name) => !form[name]);
    if (missing) return Toast.showWarn(WARNINGS[missing]);
    const loading = Toast.showLongLoading();
    // A link gives the kind as text.
    const reserve = async () => expectSuccess(await handleApplyNodeVIP({ body: { ...form, Kind: Number(kind) } }));
    const done = await attempt(reserve, '預約失敗，請稍後再試');
    loading.destroy();
    setBooked(!!done);
  });

  return (
    <PageView title="預約中心">
      <KeyboardAwareScrollView
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.form}
      >
        <AddressFormItem label=" 預約人">
          <TextInput {...fieldOf('Name', '預約人')} placeholder="姓名(請填寫真實姓名)" style={styles.line} />
        </AddressFormItem>
        <AddressFormItem label=" 手機號">
          <TextInput
            {...fieldOf('Phone', '手機號')}
            placeholder="請輸入手機號"
            keyboardType="numeric"
            maxLength={11}
            style={styles.line}
          />
        </AddressFormItem>
        <AddressFormItem label=" 所在地區">
          <RegionField regionId={form.Region || undefined} onChange={(Region) => change({ Region })} />
        </AddressFormItem>
        <AddressFormItem isLast label=" 詳細地址">
          <TextInput
            {...fieldOf('Address', '詳細地址')}
            placeholder="請填寫詳細地址"
            multiline
            numberOfLines={5}
            style={styles.lines}
          />
        </AddressFormItem>
      </KeyboardAwareScrollView>
      <SubmitButton onPress={handleConfirm} />
      <AppointmentSuccessful visible={isBooked} onclose={() => setBooked(false)} />
    </PageView>
  );
}

const styles = scaleStyle({
  body: { flex: 1 },
  form: { paddingVertical: 20 },
  line: { height: 110, fontSize: 28 },
  lines: { height: 210, marginVertical: 34, fontSize: 28, lineHeight: 42, textAlignVertical: 'top' },
});
