import { useState } from 'react';
import { PageView, SubmitButton, Toast } from '#/components';
import { AddressFields, type AddressForm } from '#/features/addresses';
import { attempt } from '#/net/attempt';
import { handleApplyNodeVIP } from '#/net/endpoints/tasks';
import { expectSuccess } from '#/net/returnCodes';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { useParams } from '#/navigation';
import { scaleStyle } from '#/theme';
import { AppointmentSuccessful } from './AppointmentSuccessful';

function findMissing({ name, phonenum, regionId, address }: AddressForm) {
  if (!name) return '預約人不能為空';
  if (!phonenum) return '手機號不能為空';
  if (!regionId) return '所在地址不能為空';
  return address ? undefined : '詳細地址不能為空';
}

export default function ReservationScreen() {
  const kind = useParams('CenterReservation')?.kind;
  const [form, setForm] = useState<AddressForm>({ name: '', phonenum: '', address: '' });
  const [isBooked, setBooked] = useState(false);

  async function handleConfirm() {
    const missing = findMissing(form);
    if (missing) return Toast.showWarn(missing);
    const { name: Name, phonenum: Phone, regionId: Region = 0, address: Address } = form;
    // Web links pass `kind` as a string.
    const body = { Kind: Number(kind), Name, Phone, Region, Address };
    const request = async () => expectSuccess(await handleApplyNodeVIP({ body }));
    const done = await Toast.showLoadingWhile(() => attempt(request, '預約失敗，請稍後再試'));
    setBooked(!!done);
  }

  return (
    <PageView>
      <KeyboardAwareScrollView
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.form}
      >
        <AddressFields
          form={form}
          labels={{ name: '預約人', phonenum: '手機號', region: '所在地區' }}
          placeholders={{ name: '姓名(請填寫真實姓名)', phonenum: '請輸入手機號' }}
          onChange={(changes) => setForm((newest) => ({ ...newest, ...changes }))}
        />
      </KeyboardAwareScrollView>
      <SubmitButton onPress={handleConfirm} />
      <AppointmentSuccessful visible={isBooked} onclose={() => setBooked(false)} />
    </PageView>
  );
}

const styles = scaleStyle({ body: { flex: 1 }, form: { paddingVertical: 20 } });
