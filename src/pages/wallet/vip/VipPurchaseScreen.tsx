import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormCard, PageView, statusOf, StatusView, SubmitButton, Toast } from '#/components';
import { isMember } from '#/features/account';
import { defaultWay } from '#/features/payment';
import { postVipConfig } from '#/net/endpoints/wallet';
import { useUserInfo } from '#/store/selectors';
import type { PaymentWay } from '#/utils/constants';
import { useRequest } from '#/loading';
import { scaleStyle } from '#/theme';
import { Consent } from '../components/Consent';
import { PaymentWays } from '../components/PaymentWays';
import { Membership } from './Membership';
import { Plans } from './Plans';
import { Rights } from './Rights';
import { useVipPurchase } from './useVipPurchase';

export default function VipPurchaseScreen() {
  const { bottom } = useSafeAreaInsets();
  const userInfo = useUserInfo();
  const plans = useRequest(async () => {
    const { Data = [] } = await postVipConfig({ body: {} });
    return Data.filter(({ Price }) => Price > 0);
  });
  const [planIndex, setPlanIndex] = useState(0);
  const [way, setWay] = useState<PaymentWay>(defaultWay);
  const [hasAgreed, setAgreed] = useState(true);
  const buy = useVipPurchase();
  const status = statusOf(plans);

  function handleSubmit() {
    if (!hasAgreed) return Toast.showWarn('請選擇並閱讀《服務條款》');
    const plan = plans.value?.[planIndex];
    return plan && buy(way, plan.ID);
  }

  return (
    <PageView reachesEdge>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom }]}>
        <Membership />
        <FormCard title="會員套餐">
          {status ? (
            <StatusView {...status} style={styles.status} />
          ) : (
            <Plans plans={plans.value ?? []} chosen={planIndex} onChoose={setPlanIndex} />
          )}
        </FormCard>
        <FormCard>
          <PaymentWays chosen={way} onChoose={setWay} />
        </FormCard>
        <View>
          <SubmitButton noEarlyPress text={isMember(userInfo) ? '立即續費' : '立即開通'} onPress={handleSubmit} />
          <Consent
            isGiven={hasAgreed}
            link="同意《服務條款》"
            title="服務條款"
            onToggle={() => setAgreed(!hasAgreed)}
          />
        </View>
        <FormCard title="會員權益">
          <Rights />
        </FormCard>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 20, paddingHorizontal: 24, paddingTop: 24 },
  status: { minHeight: 230 },
});
