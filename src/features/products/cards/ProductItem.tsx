import { Text, View } from 'react-native';
import { Image, PressView, TextLabel } from '#/components';
import type { ListedProduct } from '#/net/contract/mall';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { offerOf } from '../offer';
import { ProfitLabel } from '../ProfitLabel';
import { calcDeduction, calcPollen } from '../rewards';
import { labelTB, labelZmb } from '../shopLabels';

/** A card for a product in a two-column grid. */
export function ProductItem({ product, onPress }: { product: ListedProduct; onPress: () => void }) {
  const { isOwn, title, picture, price, award } = offerOf(product);
  return (
    <PressView style={styles.card} onPress={onPress}>
      <Image src={picture} resizeMode="stretch" style={styles.picture} />
      <View style={styles.words}>
        <TextLabel label={isOwn ? labelZmb : labelTB} content={title} numberOfLines={2} />
        <View style={styles.rewards}>
          <ProfitLabel type="deduction" value={calcDeduction(award)} />
          <ProfitLabel type="pollen" value={calcPollen(award)} />
        </View>
        <Text style={styles.price}>HK${calcPrice(price)}</Text>
      </View>
    </PressView>
  );
}

const styles = scaleStyle({
  card: { width: 354, marginLeft: 14, marginTop: 14, overflow: 'hidden', borderRadius: 12, backgroundColor: '$White' },
  picture: { width: 354, height: 354 },
  words: { flexGrow: 1, justifyContent: 'space-between', gap: 6, padding: 16 },
  rewards: { flexDirection: 'row', gap: 8 },
  price: { fontSize: 32, fontWeight: '$Medium', color: '$Primary' },
});
