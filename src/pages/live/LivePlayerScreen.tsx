import { ShelfButton } from '#/features/liveRoom';
import { useParams } from '#/navigation';
import { LiveRoom } from './room/LiveRoom';
import { UserInfoModalComponent } from './room/UserInfoModalComponent';
import { PinnedProducts } from './shop/PinnedProducts';
import { ShopSheets } from './shop/ShopSheets';
import { useShop } from './shop/useShop';
import type { OfLive } from './routes';
import { useLiveRecord } from './useLiveRecord';

export default function LivePlayerScreen() {
  const live = useParams('livePlayer');
  // The key remounts the room when a link or `navigate` opens another live in the same screen.
  return <ShopRoom key={live.id} {...live} />;
}

function ShopRoom({ id, imageUrl }: OfLive) {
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
      onReconnected={shop.reloadPins}
    >
      <ShopSheets shop={shop} pinnedIds={shop.pinnedIds} />
    </LiveRoom>
  );
}
