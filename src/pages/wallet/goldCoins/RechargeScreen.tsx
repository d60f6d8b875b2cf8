import { useState } from 'react';
import { Text, View } from 'react-native';
import { FormCard, HeaderBarButton, PageView, statusOf, StatusView, SubmitButton, Toast } from '#/components';
import { useRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { getHoneyRechargeConfig } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { scaleStyle } from '#/theme';
import { ALIPAY, BALANCE, PAYMENT_WAY_LIST, type PaymentWay, PAYPAL, WECHAT } from '#/utils/paymentWays';
import { PaymentGrid, type Way } from '../components/PaymentWays';
import { purse } from '../icons';
import { EMPTY_ORDER, toPurchase, withAmount, withTier } from './coinOrder';
import { COIN_COLOR, CoinTiers } from './CoinTiers';
import { AGREEMENT_TITLE, PurchaseHoney } from './PurchaseHoney';
import { RechargeAmount } from './RechargeAmount';
import { useCoinPurchase } from './useCoinPurchase';

const wayOf = (id: PaymentWay) => PAYMENT_WAY_LIST.find((way) => way.id === id)!;

const ways: readonly Way[] = [
  // The wide space aligns it with the labels of four characters.
  { ...wayOf(ALIPAY), label: '支付寶\u3000' },
  wayOf(WECHAT),
  { id: BALANCE, label: '余額支付', icon: { name: purse, color: '#F5A623' } },
  wayOf(PAYPAL),
];

/** Notes for buyers of gold coins. Pressing the pay button counts as consent to the terms. */
function Reminder() {
  const [isReading, setReading] = useState(false);
  return (
    <View style={styles.lines}>
      <Text accessibilityRole="header" style={styles.title}>
        溫馨提示
      </Text>
      <Text style={styles.line}>
        1.購買金幣前，請先閱讀
        <Text accessibilityRole="link" style={styles.link} onPress={() => setReading(true)}>
          {AGREEMENT_TITLE}
        </Text>
      </Text>
      <Text style={styles.line}>2.充值獲得的金幣為虛擬貨幣，一般不可退換，除非法律或協議 另有的規定除外。</Text>
      <Text style={styles.line}>3.未滿18周歲的未成年人應在法定監護人同意後進行充值。</Text>
      <Text style={styles.line}>4.點擊充值即表示您已閱讀並同意</Text>
      <PurchaseHoney visible={isReading} onClose={() => setReading(false)} />
    </View>
  );
}

export default function RechargeScreen() {
  const navigation = useStackNavigation();
  const tiers = useRequest(async () => {
    const { List = [] } = expectSuccess(await getHoneyRechargeConfig({ body: {} }));
    return List.filter(({ Amount }) => Amount > 0);
  });
  const [order, setOrder] = useState(EMPTY_ORDER);
  const [way, setWay] = useState<PaymentWay>();
  const status = statusOf(tiers);

  const buy = useCoinPurchase(() => {
    setOrder(EMPTY_ORDER);
    setWay(undefined);
  });

  function handleImmediatePayment() {
    if (!toPurchase(order)) return Toast.showWarn('请选择充值金额');
    if (!way) return Toast.showWarn('請選擇支付方式');
    return buy(way, order);
  }

  const records = <HeaderBarButton text="充值記錄" onPress={() => navigation.navigate('HoneyRechargeRecords')} />;
  return (
    <PageView headerObj={{ rightComponent: records }}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.page}
      >
        <FormCard>
          {status ? (
            <StatusView {...status} style={styles.status} />
          ) : (
            <CoinTiers tiers={tiers.value ?? []} chosen={order.tier} onChoose={(tier) => setOrder(withTier(tier))} />
          )}
          <RechargeAmount amount={order.amount} onChange={(amount) => setOrder(withAmount(order, amount))} />
        </FormCard>
        <FormCard title="選擇支付方式">
          <PaymentGrid ways={ways} color={COIN_COLOR} chosen={way} onChoose={setWay} />
        </FormCard>
        <Reminder />
      </KeyboardAwareScrollView>
      <SubmitButton noEarlyPress text="立即支付" onPress={handleImmediatePayment} />
    </PageView>
  );
}

const styles = scaleStyle({
  body: { flex: 1 },
  page: { gap: 20, padding: 24 },
  status: { minHeight: 448 },
  lines: { gap: 8, paddingHorizontal: 12 },
  title: { marginBottom: 4, fontSize: 28, fontWeight: 'bold', color: '$BlackM' },
  line: { fontSize: 24, lineHeight: 38, color: '$BlackL' },
  link: { color: '$Primary' },
});
