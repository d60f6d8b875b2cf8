import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { CardWords, LinearGradient } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';

const GRADIENTS = {
  open: ['#FE6C07', '#F2240B'],
  soldOut: ['#FEB583', '#F89285'],
  upcoming: ['#FFD686', '#FFD686'],
} as const;

export type SaleState = keyof typeof GRADIENTS;

export interface PriceAndBuyProps {
  /** Price in cents. */
  price: number;
  /** Font size of the whole dollars in design px; with `dropsZeros`, of the whole amount. */
  size?: number;
  currency?: string;
  /** Omits trailing zeros: 19.9 and 20 instead of 19.90 and 20.00. */
  dropsZeros?: boolean;
  state?: SaleState;
  label: string;
  /** Content beside the price. */
  children?: ReactNode;
}

/** The bottom row of a product's card. Its button has no handler, since the whole card can be pressed. */
export function PriceAndBuy({
  price,
  size = 40,
  currency = 'HK$',
  dropsZeros,
  state = 'open',
  label,
  children,
}: PriceAndBuyProps) {
  const [dollars, cents] = dropsZeros ? [calcPrice(price)] : calcPrice(price, 2, true).split('.');
  return (
    <CardWords style={styles.row}>
      <View style={styles.priceBlock}>
        <Text style={styles.price}>
          {currency}
          <Text style={[styles.dollars, { fontSize: scalePx(size) }]}>{dollars}</Text>
          {cents && `.${cents}`}
        </Text>
        {children}
      </View>
      <LinearGradient colors={GRADIENTS[state]} style={styles.button}>
        <Text style={[styles.label, state === 'upcoming' && styles.onYellow]}>{label}</Text>
      </LinearGradient>
    </CardWords>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  priceBlock: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 20 },
  price: { fontSize: 26, color: '$Red' },
  dollars: { fontWeight: '$Medium' },
  button: { minWidth: 152, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 30 },
  label: { fontSize: 25, fontWeight: '$Medium', color: '$White' },
  onYellow: { color: '#9a5200' },
});
