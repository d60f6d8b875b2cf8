import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { PAYMENT_WAY_LIST, type PaymentWay } from '#/utils/constants';
import { scalePx, scaleStyle } from '#/theme';
import { ChosenMark } from './ChosenMark';

const [WECHAT_PAY, ALIPAY_PAY] = PAYMENT_WAY_LIST;

interface PaymentItemsProps {
  chosen: PaymentWay;
  onChoose: (way: PaymentWay) => void;
}

export const PaymentItems = ({ chosen, onChoose }: PaymentItemsProps) => (
  <View role="radiogroup" aria-label="支付方式" style={styles.row}>
    {[WECHAT_PAY, ALIPAY_PAY].map(({ id, label, icon }) => (
      <PressView
        key={id}
        accessibilityRole="radio"
        aria-checked={id === chosen}
        style={[styles.item, id === chosen && styles.chosen]}
        onPress={() => onChoose(id)}
      >
        <Icon name={icon.name} size={scalePx(48)} color={icon.color} />
        <Text style={[styles.label, id === chosen && styles.chosenLabel]}>{label}</Text>
        {id === chosen && <ChosenMark />}
      </PressView>
    ))}
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', gap: 18 },
  item: {
    flex: 1,
    height: 104,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    overflow: 'hidden',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: '$Divider',
  },
  chosen: { borderColor: '$Primary' },
  label: { fontSize: 28, color: '$BlackM' },
  chosenLabel: { color: '$BlackS' },
});
