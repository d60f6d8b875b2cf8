import { useParams } from '#/navigation';
import { ReplayRoom } from './room/ReplayRoom';
import { UserInfoModalGift } from './room/UserInfoModalGift';
import { useLiveRecord } from './useLiveRecord';

export default function LivePlayerRecordGiftScreen() {
  const record = useLiveRecord(useParams('livePlayerRecordGift'));
  return <ReplayRoom isGiftLive record={record} AnchorCard={UserInfoModalGift} />;
}
