import { Text, View } from 'react-native';
import { CardWords } from '#/components';
import type { ListedProduct } from '#/net/contract/mall';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { type Offer, offerOf } from '../offer';
import { ProfitLabel } from '../ProfitLabel';
import { calcDeduction, calcPollen } from '../rewards';
import { ProductCard, type ProductCardProps } from './ProductCard';

interface OfferCardProps extends Omit<ProductCardProps, 'title' | 'picture' | 'pictureSize'> {
  item: ListedProduct;
}

/** A large card with a product's rewards, price and market price; `children` are its buttons. */
export function OfferCard({ item, labels, children, ...card }: OfferCardProps) {
  const offer = offerOf(item);
  return (
    <ProductCard
      {...card}
      title={offer.title}
      picture={offer.picture}
      pictureSize={280}
      labels={
        <View style={styles.labels}>
          <ProfitLabel type="deduction" value={calcDeduction(offer.award)} />
          <ProfitLabel type="pollen" value={calcPollen(offer.award)} />
          {labels}
        </View>
      }
    >
      <CardWords>
        <PriceLine {...offer} />
      </CardWords>
      {children}
    </ProductCard>
  );
}

const PRICE_GAP = '\u2002';

function PriceLine({ price, coupon, marketPrice }: Offer) {
  return (
    <Text style={styles.line}>
      <Text style={styles.red}>
        {coupon !== 0 && '券後價'}HK$<Text style={styles.amount}>{calcPrice(price)}</Text>
      </Text>
      {PRICE_GAP}
      {marketPrice !== 0 && <Text style={styles.market}>HK${calcPrice(marketPrice)}</Text>}
    </Text>
  );
}

const styles = scaleStyle({
  labels: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  line: { fontSize: 22, color: '$BlackL' },
  red: { fontWeight: '$Medium', color: '$Red' },
  amount: { fontSize: 38 },
  market: { textDecorationLine: 'line-through' },
});
