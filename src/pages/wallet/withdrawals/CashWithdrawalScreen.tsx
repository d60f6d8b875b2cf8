import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PageView, PressView, SubmitButton, TextInput, Toast } from '#/components';
import { spend } from '#/features/payment';
import type { AnchorBankCard } from '#/net/contract/orders';
import { postWithdraw } from '#/net/endpoints/orders';
import { ignoreError } from '#/platform/ignoreError';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { getAccountStats } from '#/store/actions/user';
import { useAppDispatch } from '#/store/store';
import { handleMoneyConversion, toCents } from '#/utils/figures/money';
import { useLocked } from '#/utils/hooks/useLocked';
import { useStackNavigation } from '#/utils/navigation';
import { scaleStyle } from '#/utils/theme';
import { Section } from '../components/Section';
import { useAccountStats } from '../useAccountStats';
import { faultOf } from './faultOf';
import { PayMethodItem } from './PayMethodItem';
import { useFee } from './useFee';

const yuan = (value: number) => handleMoneyConversion({ value });

export default function CashWithdrawalScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const canWithdraw = useAccountStats()?.liveIncome?.canWithdraw;
  const [amount, setAmount] = useState('');
  const [card, setCard] = useState<AnchorBankCard>();
  const { fee = 0, ...quote } = useFee(amount);

  const withdraw = useLocked(async (bankCardId: number) => {
    const body = { money: toCents(amount), bankCardId, channel: 'bank' } as const;
    const loading = Toast.showLongLoading();
    const { status } = await spend(() => postWithdraw({ body, showError: false }), { deed: '提現' });
    loading.destroy();
    if (status !== 'paid') return;
    setAmount('');
    setCard(undefined);
    dispatch(getAccountStats()).catch(ignoreError);
    if (navigation.isFocused()) navigation.push('cashWithdrawalStatus');
    Toast.showSuccess('申請成功');
  });

  function handleConfirm() {
    const fault = faultOf({ amount, card, canWithdraw });
    if (fault || !card) return Toast.showError(fault ?? '');
    if (quote.isKnown) return withdraw(card.id);
    Toast.showError('手續費計算中，請稍後');
    // The last question may have failed.
    quote.ask();
  }

  return (
    <PageView title="提現">
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Section title="提現金額">
          <View style={styles.amount}>
            <Text style={styles.sign}>¥</Text>
            <TextInput
              accessibilityLabel="提現金額"
              placeholder="0.00"
              keyboardType="numeric"
              maxLength={12}
              value={amount}
              style={styles.field}
              onChangeText={setAmount}
            />
            <PressView hitSlop={12} onPress={() => canWithdraw && setAmount(String(yuan(canWithdraw)))}>
              <Text style={styles.link}>全部提現</Text>
            </PressView>
          </View>
          <View style={styles.facts}>
            <Text style={styles.fact}>可提現金額：{canWithdraw === undefined ? '-' : yuan(canWithdraw)}元</Text>
            <Text style={styles.fact}>手續費: {yuan(fee)}元</Text>
          </View>
        </Section>
        <Section title="提現至">
          <PayMethodItem card={card} onPress={() => navigation.push('bankCardList', { onChange: setCard })} />
        </Section>
        <SubmitButton isPure noEarlyPress text="提現" onPress={handleConfirm} />
      </KeyboardAwareScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 20, padding: 24 },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  sign: { fontSize: 48, fontWeight: 'bold', color: '$BlackS' },
  field: { flex: 1, minWidth: 0, height: 110, fontSize: 56, fontWeight: 'bold' },
  link: { fontSize: 28, color: '$Primary' },
  facts: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  fact: { flexShrink: 1, fontSize: 26, color: '$BlackL' },
});
