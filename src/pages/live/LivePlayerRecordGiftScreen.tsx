import { useParams } from '#/navigation';
import { ReplayRoom } from './room/ReplayRoom';
import { UserInfoModalGift } from './room/UserInfoModalGift';
import { useLiveRecord } from './useLiveRecord';

export default function LivePlayerRecordGiftScreen() {
  const live = useParams('livePlayerRecordGift');
  const record = useLiveRecord(live);
  return <ReplayRoom isGiftLive record={record} AnchorCard={UserInfoModalGift} />;
}
