import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon, Modal, PageView, SubmitButton, Toast } from '#/components';
import { AddressFields, type AddressForm } from '#/features/addresses';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { handleApplyNodeVIP } from '#/net/endpoints/tasks';
import { expectSuccess } from '#/net/returnCodes';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { moderateScale, scalePx, scaleStyle, themeMap, windowWidth } from '#/theme';

/** The confirmation of a reservation. Only its button closes it, which also leaves the form. */
function AppointmentSuccessful({ visible, onclose }: { visible: boolean; onclose: () => void }) {
  const navigation = useStackNavigation();
  function handleCloseAppointmentSuccessModal() {
    onclose();
    navigation.navigate('HomeMy');
  }
  return (
    <Modal coverScreen isVisible={visible} backdropOpacity={0.35} accessibilityLabel="下單成功">
      <View style={[styles.card, { width: windowWidth - moderateScale(100) }]}>
        <View style={styles.sign}>
          <Icon name="check" size={scalePx(72)} color={themeMap.$White} />
        </View>
        <Text style={styles.title}>下單成功</Text>
        <Text style={styles.text}>您的專屬客服會在近期跟您聯繫 請註意查看</Text>
        <SubmitButton isPure buttonStyle={styles.button} onPress={handleCloseAppointmentSuccessModal} />
      </View>
    </Modal>
  );
}

export default function ReservationScreen() {
  // Web links pass `kind` as a string, or no params at all.
  const kind = Number(useParams('CenterReservation')?.kind);
  const [form, setForm] = useState<AddressForm>({ name: '', phonenum: '', address: '' });
  const [isReserved, setReserved] = useState(false);

  async function handleConfirm() {
    const { name: Name, phonenum: Phone, regionId: Region, address: Address } = form;
    if (!Name) return Toast.showWarn('預約人不能為空');
    if (!Phone) return Toast.showWarn('手機號不能為空');
    if (!Region) return Toast.showWarn('所在地址不能為空');
    if (!Address) return Toast.showWarn('詳細地址不能為空');
    const body = { Kind: kind, Name, Phone, Region, Address };
    const request = async () => expectSuccess(await handleApplyNodeVIP({ body }));
    const done = await Toast.showLoadingWhile(() => attempt(request, '預約失敗，請稍後再試'));
    setReserved(!!done);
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
      <AppointmentSuccessful visible={isReserved} onclose={() => setReserved(false)} />
    </PageView>
  );
}

const styles = scaleStyle({
  body: { flex: 1 },
  form: { paddingVertical: 20 },
  card: { alignSelf: 'center', alignItems: 'center', padding: 48, borderRadius: 24, backgroundColor: '$White' },
  sign: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 60,
    backgroundColor: '$Green',
  },
  title: { marginTop: 28, fontSize: 34, fontWeight: 'bold', color: '$BlackS' },
  text: { marginTop: 16, marginBottom: 40, fontSize: 26, lineHeight: 38, textAlign: 'center', color: '$BlackL' },
  button: { alignSelf: 'stretch' },
});
