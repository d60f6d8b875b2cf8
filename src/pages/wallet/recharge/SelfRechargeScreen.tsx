import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, FormCard, Icon, ImageBackground, PageView, statusOf, StatusView, Toast } from '#/components';
import { defaultWay, handlePayRechange, reloadLater, whileBooked } from '#/features/payment';
import { useRequest } from '#/loading';
import { getRechargeConfig } from '#/net/endpoints/orders';
import { FittingText } from '#/platform/views/FittingText';
import { BOOKING_TIME } from '#/store/deeds';
import { getAccountStats } from '#/store/slices/userReducer';
import { store } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { PAYMENT_WAY_LIST, type PaymentWay, PAYPAL } from '#/utils/paymentWays';
import { Consent } from '../components/Consent';
import { PaymentGrid } from '../components/PaymentWays';
import { purse } from '../icons';
import { moneyText } from '../moneyText';
import { selectAccountStats, useAccountStats } from '../useAccountStats';
import background from './assets/balance.svg';
import { RechargeTiers } from './RechargeTiers';

const balance = () => selectAccountStats(store.getState())?.money;

async function rechargeBalance(way: PaymentWay, tierId: number) {
  const balanceBefore = balance();
  const reload = () => store.dispatch(getAccountStats({ showError: false }));
  const { status, earlier } = await handlePayRechange(way, tierId);
  if (status !== 'paid' || !(await whileBooked(BOOKING_TIME, reload))) return;
  if (earlier || balance() !== balanceBefore) return Toast.showSuccess(earlier ?? '支付成功');
  Toast.showSuccess('支付成功，余額稍後更新');
  reloadLater(reload);
}

function Balance() {
  const { money } = useAccountStats() ?? {};
  return (
    <ImageBackground src={background} style={styles.card}>
      <View style={styles.row}>
        <Icon name={purse} size={scalePx(36)} color={themeMap.$White} />
        <Text style={styles.label}>我的余額</Text>
      </View>
      <FittingText style={styles.amount}>{moneyText('HK$', money)}</FittingText>
    </ImageBackground>
  );
}

/** The shop service accepts no PayPal. */
const WAYS = PAYMENT_WAY_LIST.filter(({ id }) => id !== PAYPAL);

export default function SelfRechargeScreen() {
  const { bottom } = useSafeAreaInsets();
  const tiers = useRequest(async () => (await getRechargeConfig()).filter(({ price }) => price > 0));
  const [chosenId, setChosenId] = useState<number>();
  const [way, setWay] = useState<PaymentWay>(defaultWay);
  const [hasAgreed, setAgreed] = useState(false);
  const tierId = chosenId ?? tiers.value?.[0]?.id;
  const status = statusOf(tiers);

  function onConfirm() {
    if (!hasAgreed) return Toast.showError('請閱讀並同意《用戶充值協議》');
    if (tierId === undefined) return Toast.showError('暫不支持充值');
    return rechargeBalance(way, tierId);
  }

  return (
    <PageView reachesEdge>
      <ScrollView style={styles.body} contentContainerStyle={styles.page}>
        <Balance />
        <FormCard>
          {status ? (
            <StatusView {...status} style={styles.status} />
          ) : (
            <RechargeTiers tiers={tiers.value ?? []} chosenId={tierId} onChoose={setChosenId} />
          )}
        </FormCard>
        <FormCard title="支付方式">
          <PaymentGrid ways={WAYS} color={themeMap.$Primary} chosen={way} onChoose={setWay} />
        </FormCard>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom }]}>
        <Text style={styles.note}>未成年不得充值</Text>
        <Button noEarlyPress title="立即充值" style={styles.button} onPress={onConfirm} />
        <Consent
          isGiven={hasAgreed}
          label="已閱讀並同意"
          link="《用戶充值協議》"
          title="用戶充值協議"
          onToggle={() => setAgreed(!hasAgreed)}
        />
      </View>
    </PageView>
  );
}

const styles = scaleStyle({
  body: { flex: 1 },
  page: { gap: 20, padding: 24 },
  status: { minHeight: 300 },
  footer: { paddingHorizontal: 24, borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: '$White' },
  note: { paddingTop: 20, textAlign: 'center', fontSize: 24, color: '$BlackL' },
  button: { marginTop: 16, borderRadius: 44 },
  card: { height: 220, justifyContent: 'center', gap: 16, paddingHorizontal: 36, borderRadius: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { fontSize: 28, color: '$White' },
  amount: { fontSize: 56, fontWeight: 'bold', color: '$White' },
});
