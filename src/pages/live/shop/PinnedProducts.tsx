import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { calcPrice } from '#/utils/money';
import { scaleStyle } from '#/utils/theme';
import type { Shop } from './useShop';

export function PinnedProducts({ shop: { pinned, buy } }: { shop: Shop }) {
  if (!pinned.length) return null;
  return (
    <View role="group" accessibilityLabel="講解中的商品" style={styles.column}>
      {pinned.map(({ id, name, thumbnail, price }) => (
        <PressView key={id} accessibilityLabel={name} style={styles.tile} onPress={() => buy(id)}>
          <Image src={thumbnail} style={styles.picture} />
          <Text style={styles.price}>HK${calcPrice(price)}</Text>
        </PressView>
      ))}
    </View>
  );
}

const styles = scaleStyle({
  column: {
    marginLeft: 24,
    marginTop: 18,
    gap: 10,
    padding: 10,
    borderRadius: 10,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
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
