import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Alert, FormCard, Icon, PageView, PressView, SubmitButton, Toast } from '#/components';
import {
  canAfford,
  getUserWalletBalance,
  listedDeed,
  QuickAmounts,
  spendAtMain,
  storedBalance,
  useFreshWallet,
  whileBooked,
} from '#/features/payment';
import { useSysConfigValue } from '#/features/sysConfig';
import { useParams, useStackNavigation } from '#/navigation';
import { getWithdraw, handleUserBalanceWithdraw } from '#/net/endpoints/wallet';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { useWalletBalance } from '#/store/selectors';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { amountText, handleMoneyConversion, toWholeCents } from '#/utils/figures/money';
import { AmountInput } from '../components/AmountInput';
import { faultOf, isOpenAt, netAmount, type TargetKind, TO_ADDRESS, TO_CARD, words } from './rules';
import { type Target, TargetField } from './TargetField';
import { WithdrawalAgreementPanel } from './WithdrawalAgreementPanel';

const WITHDRAWAL_BOOKING_TIME = 1000;

/** Space in design px below the amount, so that the keyboard leaves the minimum, the fee and the net amount visible. */
const FACTS_HEIGHT = 370;

const withdrawal = listedDeed('withdrawal', getWithdraw, {});

/** The form for withdrawing money to a bank card or a wallet address. */
export default function BankCardWithdrawalScreen() {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  // Web pages pass `kind` as a string.
  const kind: TargetKind = Number(useParams('BankCardWithdrawal')?.kind) === TO_ADDRESS ? TO_ADDRESS : TO_CARD;
  const balance = useWalletBalance().TotalAmount;
  const statusObj = useFreshWallet((dispatch) => getUserWalletBalance({ isAction: true, dispatch }), balance);
  const [target, setTarget] = useState<Target>();
  const [amount, setAmount] = useState('');
  const [isReading, setReading] = useState(false);

  const minimum = useSysConfigValue('withdrawMin');
  const fee = useSysConfigValue('withdrawFeeRatio');
  const openingHours = useSysConfigValue('withdrawTime');

  function handleWithdrawal() {
    if (!isOpenAt(openingHours, new Date())) {
      return Alert.alert('溫馨提示', `提现时间范围为: ${openingHours}才可提现`, [{ text: '知道了' }]);
    }
    if (!target) return Toast.showError(`请选择${words[kind].name}`);
    const fault = faultOf(amount, Number(minimum) || 0);
    if (fault) return Toast.showError(fault);
    return withdraw(target.ID);
  }
  async function withdraw(ID: number) {
    const account = kind === TO_ADDRESS ? { Kind: kind, UserAddressID: ID } : { Kind: kind, UserBankID: ID };
    const Amount = toWholeCents(amount);
    const isCovered = () => storedBalance('TotalAmount') >= Amount;
    if (!(await canAfford(isCovered, () => Toast.showError('提現金額不能大於總余額')))) return;
    const body = { Amount, ...account };
    const options = { name: '提現', once: withdrawal, progress: '請稍後...' };
    const { status, earlier } = await spendAtMain(handleUserBalanceWithdraw, body, options);
    if (status !== 'paid' || !(await whileBooked(WITHDRAWAL_BOOKING_TIME))) return;
    Toast.showSuccess(earlier ?? '提現成功');
    if (navigation.isFocused()) navigation.goBack();
  }

  return (
    <PageView
      reachesEdge
      title={`${words[kind].name}提现`}
      statusObj={statusObj}
      headerObj={{
        rightComponent: (
          <PressView
            accessibilityLabel="提現記錄"
            hitSlop={10}
            onPress={() => navigation.navigate('WithdrawalRecords')}
          >
            <Icon name="menu" size={scalePx(40)} />
          </PressView>
        ),
      }}
    >
      <KeyboardAwareScrollView
        bottomOffset={scalePx(FACTS_HEIGHT)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        <FormCard title={words[kind].label}>
          <TargetField kind={kind} target={target} onSelect={setTarget} />
        </FormCard>
        <FormCard>
          <Text style={styles.label}>錢包總余額</Text>
          <Text style={styles.balance}>{`HK$${amountText(balance)}`}</Text>
        </FormCard>
        <FormCard title="提現金額">
          <AmountInput sign="HK$" amount={amount} onChange={setAmount} />
          <QuickAmounts amount={amount} onSelect={setAmount} />
        </FormCard>
        <FormCard>
          <Fact label="最低提現" value={minimum !== undefined && `HK$${handleMoneyConversion({ value: minimum })}`} />
          <Fact label="手續費" value={fee !== undefined && `${fee}%`} />
          <Fact label="到賬金額" value={fee !== undefined && `HK$${netAmount(amount, Number(fee) || 0)}`} />
          {!!openingHours && <Text style={styles.label}>{`提現時間限制為 ${openingHours}`}</Text>}
        </FormCard>
      </KeyboardAwareScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + scalePx(20) }]}>
        <PressView bounce={false} hitSlop={8} style={styles.agreement} onPress={() => setReading(true)}>
          {/* Always ticked, as the withdrawal itself counts as consent. */}
          <Icon name="check-box" size={scalePx(28)} color={themeMap.$Primary} />
          <Text style={styles.label}>
            同意<Text style={styles.link}>《提現協議》</Text>
          </Text>
        </PressView>
        <SubmitButton isPure noEarlyPress text="立即提現" onPress={handleWithdrawal} />
      </View>
      <WithdrawalAgreementPanel visible={isReading} onClose={() => setReading(false)} />
    </PageView>
  );
}

const Fact = ({ label, value }: { label: string; value: string | false }) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value || '--'}</Text>
  </View>
);

const styles = scaleStyle({
  page: { gap: 20, padding: 24 },
  label: { fontSize: 26, color: '$BlackM' },
  balance: { fontSize: 48, fontWeight: '600', color: '$BlackS' },
  fact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  value: { fontSize: 26, color: '$BlackS' },
  foot: { gap: 16, paddingHorizontal: 30, paddingTop: 16, backgroundColor: '$White' },
  agreement: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  link: { color: '$Primary' },
});
