import { useState } from 'react';
import { FormCard, HeaderBarButton, PageView, statusOf, StatusView, SubmitButton, Toast } from '#/components';
import { getHoneyRechargeConfig } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import type { PaymentWay } from '#/utils/constants';
import { useRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { PaymentWays } from '../components/PaymentWays';
import { AmountField } from './AmountField';
import { EMPTY_ORDER, toPurchase, withAmount, withTier } from './coinOrder';
import { Reminder } from './Reminder';
import { Tiers } from './Tiers';
import { useCoinPurchase } from './useCoinPurchase';
import { ways } from './ways';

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
            <Tiers tiers={tiers.value ?? []} chosen={order.tier} onChoose={(tier) => setOrder(withTier(tier))} />
          )}
          <AmountField amount={order.amount} onChange={(amount) => setOrder(withAmount(order, amount))} />
        </FormCard>
        <FormCard title="選擇支付方式">
          <PaymentWays ways={ways} cellColor="#E65833" chosen={way} onChoose={setWay} />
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
});
