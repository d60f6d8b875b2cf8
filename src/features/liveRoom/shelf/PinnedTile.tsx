import { Image, PressView } from '#/components';
import type { Sitem } from '#/net/contract/mall';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';

export function PinnedTile({ product, onPress }: { product: Sitem | undefined; onPress: () => void }) {
  const price = `HK$${calcPrice(product?.price)}`;
  return (
    <PressView accessibilityLabel={`${product?.name ?? ''} ${price}`} style={styles.tile} onPress={onPress}>
      <Image src={product?.thumbnail} style={styles.picture} />
      <FittingText style={styles.price}>{price}</FittingText>
    </PressView>
  );
}

const styles = scaleStyle({
  tile: { overflow: 'hidden', borderRadius: 10 },
  picture: { width: 140, height: 140 },
  price: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    textAlign: 'center',
    borderTopRightRadius: 6,
    fontSize: 20,
    lineHeight: 28,
    color: '#f42d06',
    backgroundColor: '$White',
  },
});
