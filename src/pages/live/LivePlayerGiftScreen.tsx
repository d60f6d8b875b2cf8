import { useParams } from '#/navigation';
import { LiveRoom } from './room/LiveRoom';
import { UserInfoModalGift } from './room/UserInfoModalGift';
import { useLiveRecord } from './useLiveRecord';

export default function LivePlayerGiftScreen() {
  const live = useParams('livePlayerGift');
  const record = useLiveRecord(live);
  return <LiveRoom key={live.id} isGiftLive id={live.id} record={record} AnchorCard={UserInfoModalGift} />;
}
