import { View } from 'react-native';
import { PinnedTile } from '#/features/liveRoom';
import { scaleStyle } from '#/theme';
import type { Shop } from './useShop';

export function PinnedProducts({ shop: { pinned, buy } }: { shop: Shop }) {
  if (!pinned.length) return null;
  return (
    <View role="group" accessibilityLabel="講解中的商品" style={styles.column}>
      {pinned.map((product) => (
        <PinnedTile key={product.id} product={product} onPress={() => buy(product.id)} />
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
});
