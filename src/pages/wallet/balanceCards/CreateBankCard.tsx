import { type ReactNode, useState } from 'react';
import { Text, type TextInputProps, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Image, PressView, SubmitButton, TextInput, Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { handleCreateBank } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { moderateScale, scalePx, scaleStyle } from '#/theme';
import { tailOf } from '#/utils/figures/bankCard';
import { toastCenterShow, toastShow } from '#/utils/toasts';
import { bankLogos } from '../banks/bankLogos';
import { FormSheet } from '../components/FormSheet';
import { addOnce, loadCards } from '../targets';
import { EMPTY_CARD, type NewCard, readNewCard } from './newCard';

interface CreateBankCardProps {
  visible: boolean;
  onClose: () => void;
  /** Also called after a failure, as only the answer may have been lost. */
  reload: () => void;
}

const TIP_SIZE = moderateScale(14);

type CardBody = NonNullable<ReturnType<typeof readNewCard>['body']>;

const addCard = (body: CardBody) =>
  addOnce(
    `bank card:${body.BankCode}:${tailOf(body.Card)}`,
    async () =>
      (await loadCards()).some(({ BankCode, Card }) => BankCode === body.BankCode && String(Card) === body.Card),
    () => handleCreateBank({ body, showError: false }).then(expectSuccess),
  );

export function CreateBankCard({ visible, onClose, reload }: CreateBankCardProps) {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  const [form, setForm] = useState(EMPTY_CARD);
  const { bank } = form;
  const logo = bank && bankLogos[bank.code];
  const change = (changed: Partial<NewCard>) => setForm((former) => ({ ...former, ...changed }));

  function onCommonClose() {
    setForm(EMPTY_CARD);
    onClose();
  }
  const handleSelectBank = () => navigation.push('bankCardSupport', { onChange: (chosen) => change({ bank: chosen }) });
  async function handleSubmit() {
    const { fault, body } = readNewCard(form);
    if (!body) return toastCenterShow({ message: fault, fontSize: TIP_SIZE });
    const done = await Toast.showLoadingWhile(() => attempt(() => addCard(body), '添加失敗，請稍後再試'));
    reload();
    if (!done) return;
    onCommonClose();
    toastShow({ message: '添加成功', fontSize: TIP_SIZE, top });
  }

  const field = (name: 'name' | 'phone' | 'card', label: string, settings: TextInputProps) => (
    <Row label={label}>
      <TextInput
        {...settings}
        accessibilityLabel={label}
        value={form[name]}
        style={styles.input}
        onChangeText={(text) => change({ [name]: text })}
      />
    </Row>
  );
  return (
    <FormSheet isVisible={visible} title="添加銀行卡" onClose={onCommonClose}>
      <Row label="銀行名稱：">
        <PressView
          bounce={false}
          accessibilityLabel={`銀行名稱 ${bank?.name ?? ''}`}
          style={styles.bank}
          onPress={handleSelectBank}
        >
          {logo && <Image src={logo} resizeMode="contain" style={styles.logo} />}
          <Text style={[styles.bankName, !bank && styles.placeholder]}>{bank?.name ?? '請選擇銀行'}</Text>
          <Icon name="right" size={scalePx(30)} color="#999" />
        </PressView>
      </Row>
      {field('name', '持卡人：', { placeholder: '請輸入真實姓名' })}
      {field('phone', '銀行預留手機號：', { placeholder: '請輸入手機號', keyboardType: 'numeric', maxLength: 11 })}
      {field('card', '銀行賬號：', { placeholder: '請輸入銀行賬號', keyboardType: 'numeric', autoComplete: 'off' })}
      <SubmitButton text="確定添加" onPress={handleSubmit} />
    </FormSheet>
  );
}

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.label}>
      <Text style={styles.star}>*</Text>
      {label}
    </Text>
    {children}
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', height: 100, borderBottomWidth: 1, borderBottomColor: '$Divider' },
  label: { width: 240, fontSize: 26, color: '$BlackS' },
  star: { color: '$Primary' },
  input: { flex: 1, height: 80, fontSize: 28 },
  bank: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, height: 80 },
  logo: { width: 44, height: 44 },
  bankName: { flex: 1, fontSize: 28, color: '$BlackS' },
  placeholder: { color: '$BlackXL' },
});
