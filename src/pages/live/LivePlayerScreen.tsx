import { View } from 'react-native';
import { PinnedTile, ShelfButton } from '#/features/liveRoom';
import { useParams } from '#/navigation';
import { scaleStyle } from '#/theme';
import { LiveRoom } from './room/LiveRoom';
import { UserInfoModalComponent } from './room/UserInfoModalComponent';
import type { LiveToOpen } from './routes';
import { ShopSheets } from './shop/ShopSheets';
import { type Shop, useShop } from './shop/useShop';
import { useLiveRecord } from './useLiveRecord';

function PinnedProducts({ shop: { pinned, buy } }: { shop: Shop }) {
  if (!pinned.length) return null;
  return (
    <View role="group" accessibilityLabel="講解中的商品" style={styles.column}>
      {pinned.map((product) => (
        <PinnedTile key={product.id} product={product} onPress={() => buy(product.id)} />
      ))}
    </View>
  );
}

export default function LivePlayerScreen() {
  const live = useParams('livePlayer');
  // The key remounts the room when a link or `navigate` opens another live in the same screen.
  return <ShopRoom key={live.id} {...live} />;
}

function ShopRoom({ id, imageUrl }: LiveToOpen) {
  const record = useLiveRecord({ id, imageUrl });
  const shop = useShop(id, record.value?.userId);
  return (
    <LiveRoom
      id={id}
      record={record}
      AnchorCard={UserInfoModalComponent}
      underHeader={<PinnedProducts shop={shop} />}
      firstInBar={<ShelfButton shelf={shop} />}
      onPins={shop.setPins}
      onReconnected={shop.reload}
    >
      <ShopSheets shop={shop} />
    </LiveRoom>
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
