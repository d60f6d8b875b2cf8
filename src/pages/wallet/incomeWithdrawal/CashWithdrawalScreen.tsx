import { useState } from 'react';
import { Text, View } from 'react-native';
import { FormCard, PageView, PressView, SubmitButton, Toast } from '#/components';
import { spend } from '#/features/payment';
import type { ShopBankCard } from '#/net/contract/orders';
import { postWithdraw } from '#/net/endpoints/orders';
import { tellFailure } from '#/net/RequestError';
import { ignoreError } from '#/platform/ignoreError';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { getAccountStats } from '#/store/slices/userReducer';
import { useAppDispatch } from '#/store/store';
import { handleMoneyConversion, toCents } from '#/utils/figures/money';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { useAccountStats } from '../useAccountStats';
import { AmountInput } from '../components/AmountInput';
import { faultOf } from './faultOf';
import { PayMethodItem } from './PayMethodItem';
import { useFee } from './useFee';

const yuan = (value: number) => handleMoneyConversion({ value });

export default function CashWithdrawalScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const canWithdraw = useAccountStats()?.liveIncome?.canWithdraw;
  const [amount, setAmount] = useState('');
  const [card, setCard] = useState<ShopBankCard>();
  const { fee = 0, ...quote } = useFee(amount);

  async function withdraw(bankCardId: number) {
    const body = { money: toCents(amount), bankCardId, channel: 'bank' } as const;
    const { status } = await Toast.showLoadingWhile(() =>
      spend(() => postWithdraw({ body, showError: false }), { deed: '提現' }),
    );
    if (status !== 'paid') return;
    setAmount('');
    setCard(undefined);
    dispatch(getAccountStats()).catch(ignoreError);
    if (navigation.isFocused()) navigation.push('cashWithdrawalStatus');
    Toast.showSuccess('申請成功');
  }

  function handleConfirm() {
    const fault = faultOf({ amount, card, canWithdraw });
    if (fault || !card) return Toast.showError(fault ?? '');
    if (quote.isKnown) return withdraw(card.id);
    Toast.showError('手續費計算中，請稍後');
    // Requests the fee again, in case the last request has failed.
    return quote.ask(tellFailure);
  }

  return (
    <PageView>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <FormCard title="提現金額">
          <AmountInput sign="¥" amount={amount} onChange={setAmount}>
            <PressView hitSlop={12} onPress={() => canWithdraw && setAmount(String(yuan(canWithdraw)))}>
              <Text style={styles.link}>全部提現</Text>
            </PressView>
          </AmountInput>
          <View style={styles.facts}>
            <Text style={styles.fact}>可提現金額：{canWithdraw === undefined ? '-' : yuan(canWithdraw)}元</Text>
            <Text style={styles.fact}>手續費: {yuan(fee)}元</Text>
          </View>
        </FormCard>
        <FormCard title="提現至">
          <PayMethodItem card={card} onPress={() => navigation.push('bankCardList', { onChange: setCard })} />
        </FormCard>
        <SubmitButton isPure noEarlyPress text="提現" onPress={handleConfirm} />
      </KeyboardAwareScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 20, padding: 24 },
  link: { fontSize: 28, color: '$Primary' },
  facts: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  fact: { flexShrink: 1, fontSize: 26, color: '$BlackL' },
});
