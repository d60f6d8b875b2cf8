import { Text, View } from 'react-native';
import { CardWords } from '#/components';
import type { ListedProduct } from '#/net/contract/mall';
import { scaleStyle } from '#/theme';
import { calcHoneyData, calcPrice } from '#/utils/figures/money';
import { offerOf } from '../offer';
import { ProfitLabel } from '../ProfitLabel';
import { labelTB, labelZmb } from '../shopLabels';
import { useProductLinks } from '../useProductLinks';
import { CardButton } from './CardButton';
import { OfferCard } from './OfferCard';

/** The standard card for a product in the mall. It opens the product or its promotion poster. */
export function ProductListHdk({ item }: { item: ListedProduct }) {
  const { openDetail, openPoster } = useProductLinks();
  const { isOwn, coupon, rewardGold } = offerOf(item);
  const labels = (
    <>
      {coupon !== 0 && <Coupon cents={coupon} />}
      <ProfitLabel type="rewardGold" value={calcHoneyData(rewardGold)} />
    </>
  );
  return (
    <OfferCard item={item} shopLabel={isOwn ? labelZmb : labelTB} labels={labels} onPress={() => openDetail(item)}>
      <View style={styles.buttons}>
        <CardButton type="Outline" title="好物推薦" onPress={() => openPoster(item)} />
        <CardButton title="立即購買" onPress={() => openDetail(item)} />
      </View>
    </OfferCard>
  );
}

const DASHES = [0, 1, 2, 3];

const Coupon = ({ cents }: { cents: number }) => (
  <CardWords style={styles.coupon}>
    <Text style={styles.couponText}>返券</Text>
    <View style={styles.dashes}>
      {DASHES.map((dash) => (
        <View key={dash} style={styles.dash} />
      ))}
    </View>
    <Text style={styles.couponText}>HK${calcPrice(cents)}</Text>
  </CardWords>
);

const styles = scaleStyle({
  buttons: { flexDirection: 'row', gap: 20 },
  coupon: { flexDirection: 'row', borderRadius: 6, backgroundColor: '$Red' },
  couponText: { paddingHorizontal: 10, fontSize: 20, lineHeight: 32, color: '$White' },
  dashes: { justifyContent: 'space-around' },
  dash: { width: 1, height: 4, backgroundColor: '$White' },
});
