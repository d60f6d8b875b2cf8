import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { askShopWay } from '#/features/payment';
import { scalePx, themeMap } from '#/theme';
import { PAYMENT_WAY_LIST, type PaymentWay } from '#/utils/paymentWays';
import { panelStyles } from './panelStyles';

interface PaymentWaySelectorProps {
  way: PaymentWay;
  handleChangePay: (way: PaymentWay) => void;
}

export function PaymentWaySelector({ way, handleChangePay }: PaymentWaySelectorProps) {
  async function choose() {
    const chosen = await askShopWay();
    if (chosen) handleChangePay(chosen);
  }
  return (
    <PressView bounce={false} style={panelStyles.panel} onPress={choose}>
      <View style={panelStyles.row}>
        <Text style={panelStyles.label}>支付方式</Text>
        <Text style={panelStyles.value}>{PAYMENT_WAY_LIST.find(({ id }) => id === way)?.label}</Text>
        <Icon name="right" size={scalePx(32)} color={themeMap.$BlackL} />
      </View>
    </PressView>
  );
}
