import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { PAYMENT_WAY_LIST, type PaymentWay } from '#/utils/constants';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface PayWaysProps {
  chosen: PaymentWay;
  onChoose: (way: PaymentWay) => void;
}

export const PayWays = ({ chosen, onChoose }: PayWaysProps) => (
  <View role="radiogroup" aria-label="支付方式" style={styles.rows}>
    {PAYMENT_WAY_LIST.map(({ id, label, icon }, index) => (
      <PressView
        key={id}
        bounce={false}
        accessibilityRole="radio"
        aria-checked={id === chosen}
        style={[styles.row, index > 0 && styles.line]}
        onPress={() => onChoose(id)}
      >
        <Icon name={icon.name} size={scalePx(52)} color={icon.color} />
        <Text style={styles.label}>{label}</Text>
        <Icon
          name={id === chosen ? 'radio-button-checked' : 'radio-button-unchecked'}
          size={scalePx(40)}
          color={id === chosen ? themeMap.$Primary : themeMap.$BlackXL}
        />
      </PressView>
    ))}
  </View>
);

const styles = scaleStyle({
  rows: { marginVertical: -scalePx(28) },
  row: { height: 104, flexDirection: 'row', alignItems: 'center', gap: 24 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '$Divider' },
  label: { flex: 1, fontSize: 30, color: '$BlackS' },
});
