import { ShelfButton } from '#/features/liveRoom';
import { useParams } from '#/navigation';
import { ReplayRoom } from './room/ReplayRoom';
import { UserInfoModalComponent } from './room/UserInfoModalComponent';
import { ShopSheets } from './shop/ShopSheets';
import { useShop } from './shop/useShop';
import { useLiveRecord } from './useLiveRecord';

export default function LivePlayerRecordScreen() {
  const live = useParams('livePlayerRecord');
  const record = useLiveRecord(live);
  const shop = useShop(live.id, record.value?.userId);
  return (
    <ReplayRoom record={record} AnchorCard={UserInfoModalComponent} firstInBar={<ShelfButton shelf={shop} />}>
      <ShopSheets isReplay shop={shop} />
    </ReplayRoom>
  );
}
