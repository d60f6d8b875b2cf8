import { useParams } from '#/navigation';
import { LiveRoom } from './room/LiveRoom';
import { UserInfoModalGift } from './room/UserInfoModalGift';
import { useLiveRecord } from './useLiveRecord';

export default function LivePlayerGiftScreen() {
  const { id } = useParams('livePlayerGift');
  const record = useLiveRecord(id);
  return <LiveRoom key={id} isGiftLive id={id} record={record} AnchorCard={UserInfoModalGift} />;
}
