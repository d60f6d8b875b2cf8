import { useState } from 'react';
import { Text, type TextInputProps, View } from 'react-native';
import { FormItem, GradientButton, Icon, PageView, PressView, TextInput, Toast } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { SupportedBank } from '#/net/contract/orders';
import { postCreateBankCard } from '#/net/endpoints/bankCards';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface BindForm {
  bank?: SupportedBank;
  name: string;
  cardId: string;
  phonenum: string;
}

/** Converts the form to the request that saves a bank card, or returns the first error. */
function readBindForm({ bank, ...fields }: BindForm) {
  const name = fields.name.trim();
  const cardId = fields.cardId.trim();
  const phonenum = fields.phonenum.trim();
  if (!bank) return { fault: '請選擇銀行' };
  if (!name) return { fault: '請輸入姓名' };
  if (!cardId) return { fault: '請輸入持卡人本人銀行卡號' };
  if (!phonenum) return { fault: '請輸入預留手機號' };
  return { body: { name, phonenum, bankCode: bank.code, cardId } };
}

/** The width of the longest label. */
const LABEL_WIDTH = 250;

const FIELDS: (TextInputProps & { name: 'name' | 'cardId' | 'phonenum'; label: string })[] = [
  { name: 'name', label: '持卡人', placeholder: '請輸入姓名' },
  { name: 'cardId', label: '卡號', placeholder: '持卡人本人銀行卡號', keyboardType: 'numeric', autoComplete: 'off' },
  { name: 'phonenum', label: '銀行預留手機號', placeholder: '請輸入預留手機號', keyboardType: 'numeric' },
];

export default function BankCardBindScreen() {
  const navigation = useStackNavigation();
  const { refresh } = useParams('bankCardBind') ?? {};
  const [form, setForm] = useState<BindForm>({ name: '', cardId: '', phonenum: '' });
  const bankName = form.bank?.name ?? '請選擇銀行';
  const change = (changed: Partial<BindForm>) => setForm((former) => ({ ...former, ...changed }));

  async function bind() {
    const { fault, body } = readBindForm(form);
    if (!body) return Toast.showError(fault);
    const request = () => postCreateBankCard({ body, showError: false });
    const done = await Toast.showLoadingWhile(() => attempt(request, '未能確認是否已綁定，請先查看「我的銀行卡」'));
    // After a failure, too, as only the answer may have been lost.
    refresh?.();
    if (!done) return;
    Toast.showSuccess('新增成功!');
    navigation.goBack();
  }

  return (
    <PageView>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled">
        <PressView
          bounce={false}
          accessibilityLabel={`儲蓄銀行卡 ${bankName}`}
          onPress={() => navigation.push('bankCardSupport', { onChange: (bank) => change({ bank }) })}
        >
          <FormItem label="儲蓄銀行卡" labelWidth={LABEL_WIDTH}>
            <View style={styles.choice}>
              <Text numberOfLines={1} style={[styles.bank, !form.bank && styles.placeholder]}>
                {bankName}
              </Text>
              <Icon name="right" size={scalePx(36)} color={themeMap.$BlackL} />
            </View>
          </FormItem>
        </PressView>
        {FIELDS.map(({ name, label, ...field }) => (
          <FormItem key={name} label={label} labelWidth={LABEL_WIDTH}>
            <TextInput
              {...field}
              accessibilityLabel={label}
              value={form[name]}
              style={styles.field}
              onChangeText={(text) => change({ [name]: text })}
            />
          </FormItem>
        ))}
        <GradientButton title="確認" containerStyle={styles.button} onPress={bind} />
      </KeyboardAwareScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  choice: { flexDirection: 'row', alignItems: 'center' },
  bank: { flex: 1, fontSize: 30, color: '$BlackS' },
  placeholder: { color: '$BlackXL' },
  field: { height: 100, fontSize: 30 },
  button: { alignItems: 'center', marginVertical: 20 },
});
