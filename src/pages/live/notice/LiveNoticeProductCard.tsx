import { Text, View } from 'react-native';
import { Image, PressView, TextLabel } from '#/components';
import { calcDeduction, calcPollen, isOwnProduct, offerOf, ProfitLabel } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';
import { calcPrice } from '#/utils/figures/money';
import { toPush } from '#/utils/navigation';
import { scaleStyle } from '#/utils/theme';

export function LiveNoticeProductCard({ product, anchorId }: { product: ListedProduct; anchorId: number }) {
  const { id, title, picture, price, award } = offerOf(product);
  const gatherId = isOwnProduct(product) ? product.GatherSitem?.gatherId?.toString() : undefined;
  return (
    <PressView
      style={styles.card}
      onPress={() => toPush('productDetailSelf', { itemId: String(id), gatherId, anchorId: String(anchorId) })}
    >
      <Image src={picture} resizeMode="stretch" style={styles.picture} />
      <View style={styles.words}>
        <TextLabel content={title} numberOfLines={2} />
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
