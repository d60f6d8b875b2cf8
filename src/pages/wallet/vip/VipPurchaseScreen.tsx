import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { box, circle, type IconDrawing } from '#/assets/drawing';
import { FormCard, Icon, PageView, statusOf, StatusView, SubmitButton, Toast } from '#/components';
import { hasHadVip } from '#/features/account';
import { defaultWay } from '#/features/payment';
import { useRequest } from '#/loading';
import { postVipConfig } from '#/net/endpoints/wallet';
import { useUserInfo } from '#/store/selectors';
import { cellWidth, scalePx, scaleStyle } from '#/theme';
import type { PaymentWay } from '#/utils/paymentWays';
import { Consent } from '../components/Consent';
import { PaymentRows } from '../components/PaymentWays';
import { Membership } from './Membership';
import { Plans } from './Plans';
import { useVipPurchase } from './useVipPurchase';

/** The benefits of a membership with their icons, in display order. */
const rights: Record<string, IconDrawing> = {
  超清畫質: { line: box(3, 5, 18, 14, 3) + 'M7 9.2v5.6M11 9.2v5.6M7 12h4M14 9.2v5.6h1a2.8 2.8 0 0 0 0-5.6z' },
  院線新片: { line: box(3, 9.5, 18, 10.5, 2) + 'M3.4 9.3 19.6 4.5l.9 3M8 8l2.4-1M13 6.5l2.4-1M3 13.5h18' },
  解鎖VIP視頻: { line: box(4.5, 10.5, 15, 10, 2.5) + 'M8 10.5v-3a4 4 0 0 1 7.8-1.3', fill: 'M10.6 13.2v4.6l3.8-2.3z' },
  搶先看專屬: { line: circle(12, 13, 7.5) + 'M12 9v4.2l2.6 1.7M9.5 2.8h5M18 5.6l1.6 1.6' },
  身份升級: { line: 'M5.4 17.5 3.6 8.2l4.8 3.2L12 5l3.6 6.4 4.8-3.2-1.8 9.3zM6 20.5h12' },
};

const Rights = () => (
  <View style={styles.rights}>
    {Object.entries(rights).map(([label, icon]) => (
      <View key={label} style={styles.right}>
        <View style={styles.disc}>
          <Icon name={icon} size={scalePx(52)} color="#8A5A1C" />
        </View>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      </View>
    ))}
  </View>
);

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
            <Plans plans={plans.value ?? []} chosenIndex={planIndex} onChoose={setPlanIndex} />
          )}
        </FormCard>
        <FormCard>
          <PaymentRows chosen={way} onChoose={setWay} />
        </FormCard>
        <View>
          <SubmitButton noEarlyPress text={hasHadVip(userInfo) ? '立即續費' : '立即開通'} onPress={handleSubmit} />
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
  rights: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 32, marginHorizontal: -scalePx(28) },
  right: { width: `${cellWidth(4, 100)}%`, alignItems: 'center', gap: 14 },
  disc: {
    width: 92,
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 46,
    backgroundColor: '#FDEFD5',
  },
  label: { fontSize: 24, color: '$BlackM' },
});
