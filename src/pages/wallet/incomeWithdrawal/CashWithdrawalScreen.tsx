import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { FormCard, GradientButton, Icon, Image, PageView, PressView, Toast } from '#/components';
import { spend } from '#/features/payment';
import { useStackNavigation } from '#/navigation';
import type { OrderCalls, ShopBankCard } from '#/net/contract/orders';
import { getWithdrawFee, getWithdrawList, postWithdraw } from '#/net/endpoints/orders';
import { tellFailure } from '#/net/RequestError';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import type { Deed } from '#/store/deeds';
import { getAccountStats } from '#/store/slices/userReducer';
import { useAppDispatch } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { tailOf } from '#/utils/figures/bankCard';
import { handleMoneyConversion, toCents } from '#/utils/figures/money';
import { AmountInput } from '../components/AmountInput';
import { useAccountStats } from '../useAccountStats';
import bank from './assets/bank.svg';
import { faultOf, isAmount } from './faultOf';
import { ALL_STATES } from './WithdrawalRow';

type Quote = OrderCalls['GET /c/withdraw/withdrawalFee']['answer'];

const TYPING_PAUSE = 1000;

const withdrawal: Deed = {
  key: 'withdrawal of income',
  async read() {
    const query = { pageNo: 1, pageSize: 1, status: ALL_STATES };
    return (await getWithdrawList({ query, showError: false }))?.data?.[0]?.createdAt;
  },
};

/** Requests the fee once the user stops typing the amount. The previous fee stays visible meanwhile. */
function useFee(amount: string) {
  const [quote, setQuote] = useState<Quote & { amount: string }>();
  const newestAmount = useRef(amount);

  async function askFee() {
    if (!isAmount(amount)) return;
    const query = { channel: 'bank', money: toCents(amount) };
    const answer = await getWithdrawFee({ query });
    // A late answer must not replace a newer one.
    if (answer && newestAmount.current === amount) setQuote({ ...answer, amount });
    return answer;
  }

  const askNewest = useEffectEvent(askFee);
  useEffect(() => {
    newestAmount.current = amount;
    const timer = setTimeout(() => askNewest().catch(reportError), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [amount]);

  // The visible fee may be that of an earlier amount. If the service sends no total, the fee is unknown, too.
  const isFeeKnown = quote?.amount === amount && !!quote.totalAmount;
  return { fee: quote?.fee, isFeeKnown, askFee };
}

/** The bank card that receives the withdrawal. */
const PayMethodItem = ({ card, onPress }: { card: ShopBankCard | undefined; onPress: () => void }) => (
  <PressView bounce={false} style={styles.row} onPress={onPress}>
    <Image src={bank} style={styles.picture} />
    <Text style={styles.label}>{card ? `${card.bankName ?? ''}   (尾號${tailOf(card.cardId)})` : '選擇銀行卡'}</Text>
    <Icon name="right" size={scalePx(36)} color={themeMap.$BlackL} />
  </PressView>
);

const yuan = (value: number) => handleMoneyConversion({ value });

export default function CashWithdrawalScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const canWithdraw = useAccountStats()?.liveIncome?.canWithdraw;
  const [amount, setAmount] = useState('');
  const [card, setCard] = useState<ShopBankCard>();
  const { fee = 0, isFeeKnown, askFee } = useFee(amount);

  async function withdraw(bankCardId: number) {
    const body = { money: toCents(amount), bankCardId, channel: 'bank' } as const;
    const request = () => postWithdraw({ body, showError: false });
    const options = { name: '提現', once: { ...withdrawal, about: body }, progress: '請稍後...' };
    const { status, earlier } = await spend(request, options);
    if (status !== 'paid') return;
    setAmount('');
    setCard(undefined);
    dispatch(getAccountStats({ showError: false })).catch(reportError);
    if (navigation.isFocused()) navigation.push('cashWithdrawalStatus');
    Toast.showSuccess(earlier ?? '申請成功');
  }

  const chooseCard = () =>
    navigation.push('bankCardList', { onChange: setCard, onDelete: (id) => id === card?.id && setCard(undefined) });

  async function handleConfirm() {
    const fault = faultOf({ amount, card, canWithdraw });
    if (fault) return Toast.showError(fault);
    if (isFeeKnown) return withdraw(card!.id);
    Toast.showError('手續費計算中，請稍後');
    // Requests the fee again, in case the last request has failed.
    const answer = await askFee().catch(tellFailure);
    // Until this function ends, the button ignores presses, so that a double tap does not accept the fee unread.
    if (answer) await pause(500);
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
          <PayMethodItem card={card} onPress={chooseCard} />
        </FormCard>
        <GradientButton noEarlyPress title="提現" style={styles.button} onPress={handleConfirm} />
      </KeyboardAwareScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 20, padding: 24 },
  link: { fontSize: 28, color: '$Primary' },
  facts: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  fact: { flexShrink: 1, fontSize: 26, color: '$BlackL' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 56, height: 56 },
  label: { flex: 1, fontSize: 30, color: '$BlackS' },
  button: { width: '100%' },
});
