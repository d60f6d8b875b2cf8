import { useParams } from '#/utils/navigation';
import { ReplayRoom } from './room/ReplayRoom';
import { UserInfoModalComponent } from './room/UserInfoModalComponent';
import { ShelfButton } from './shop/ShelfButton';
import { ShopSheets } from './shop/ShopSheets';
import { useShop } from './shop/useShop';
import { useLiveRecord } from './useLiveRecord';

export default function LivePlayerRecordScreen() {
  const { id } = useParams('livePlayerRecord');
  const record = useLiveRecord(id);
  const shop = useShop(id, record.value?.userId);
  return (
    <ReplayRoom record={record} AnchorCard={UserInfoModalComponent} firstInBar={<ShelfButton shop={shop} />}>
      <ShopSheets shop={shop} />
    </ReplayRoom>
  );
}
