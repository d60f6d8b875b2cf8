import { ScrollView, Text } from 'react-native';
import { PressView } from '#/components';
import type { VipConfig } from '#/net/contract/wallet';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle } from '#/theme';
import { calcPrice, handleMoneyConversion } from '#/utils/figures/money';

interface PlansProps {
  plans: readonly VipConfig[];
  chosenIndex: number;
  onChoose: (index: number) => void;
}

export const Plans = ({ plans, chosenIndex, onChoose }: PlansProps) => (
  <ScrollView
    horizontal
    role="radiogroup"
    aria-label="會員套餐"
    showsHorizontalScrollIndicator={false}
    style={styles.scroller}
    contentContainerStyle={styles.row}
  >
    {plans.map(({ ID, Name, Price, LocalCurrency, LocalCurrencyPrice }, index) => (
      <PressView
        key={ID}
        accessibilityRole="radio"
        aria-checked={index === chosenIndex}
        style={[styles.plan, index === chosenIndex && styles.chosen]}
        onPress={() => onChoose(index)}
      >
        <FittingText style={styles.name}>{Name}</FittingText>
        <FittingText style={styles.price}>
          <Text style={styles.sign}>HK$</Text>
          {calcPrice(Price)}
        </FittingText>
        <FittingText style={styles.local}>
          {LocalCurrency}≈{handleMoneyConversion({ value: LocalCurrencyPrice })}
        </FittingText>
      </PressView>
    ))}
  </ScrollView>
);

const styles = scaleStyle({
  scroller: { marginHorizontal: -scalePx(28) },
  row: { gap: 16, paddingHorizontal: 24 },
  plan: {
    width: 207,
    height: 230,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    paddingHorizontal: 8,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: '$Divider',
    backgroundColor: '$White',
  },
  chosen: { borderColor: '$Primary', backgroundColor: '#FFF5F5' },
  name: { fontSize: 28, color: '$BlackS' },
  price: { fontSize: 44, fontWeight: 'bold', color: '$Primary' },
  sign: { fontSize: 26 },
  local: { fontSize: 22, color: '$BlackL' },
});
