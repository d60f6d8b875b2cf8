import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, FormCard, PageView, statusOf, StatusView, Toast } from '#/components';
import { defaultShopWay, shopPaymentStatus } from '#/features/payment';
import { getRechargeConfig } from '#/net/endpoints/orders';
import { PAYMENT_WAY_LIST, type PaymentWay } from '#/utils/constants';
import { useRequest } from '#/loading';
import { scaleStyle, themeMap } from '#/theme';
import { Consent } from '../components/Consent';
import { PaymentWays } from '../components/PaymentWays';
import { Balance } from './Balance';
import { RechargeTiers } from './RechargeTiers';
import { rechargeBalance } from './rechargeBalance';

const [WECHAT_PAY, ALIPAY_PAY] = PAYMENT_WAY_LIST;
const WAYS = [WECHAT_PAY, ALIPAY_PAY];

export default function SelfRechargeScreen() {
  const { bottom } = useSafeAreaInsets();
  const tiers = useRequest(async () => (await getRechargeConfig()).filter(({ price }) => price > 0));
  const [chosenId, setChosenId] = useState<number>();
  const [way, setWay] = useState<PaymentWay>(defaultShopWay);
  const [hasAgreed, setAgreed] = useState(false);
  const tierId = chosenId ?? tiers.value?.[0]?.id;
  const status = statusOf(tiers);

  function onConfirm() {
    if (!hasAgreed) return Toast.showError('請閱讀並同意《用戶充值協議》');
    if (tierId === undefined) return Toast.showError('暫不支持充值');
    return rechargeBalance(way, tierId);
  }

  return (
    <PageView reachesEdge statusObj={shopPaymentStatus}>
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
          <PaymentWays ways={WAYS} cellColor={themeMap.$Primary} chosen={way} onChoose={setWay} />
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
});
