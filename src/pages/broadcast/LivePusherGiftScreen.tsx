import { useParams } from '#/navigation';
import { PushRoom } from './room/PushRoom';

export default function LivePusherGiftScreen() {
  const { liveId = 0, isContinue } = useParams('livePusherGift') ?? {};
  return <PushRoom liveId={Number(liveId)} isContinue={isContinue} />;
}
