import { useParams } from '#/navigation';
import { useShopUser, useUserInfo } from '#/store/selectors';
import { PushRoom } from './room/PushRoom';

export default function LivePusherGiftScreen() {
  const { liveId = 0, isContinue } = useParams('livePusherGift') ?? {};
  const profile = useShopUser();
  const { NickName, Portrait } = useUserInfo();
  const anchor = { name: profile?.name || NickName, avatarUrl: profile?.avatarUrl || Portrait };
  return <PushRoom liveId={Number(liveId)} isContinue={isContinue} anchor={anchor} />;
}
