import { useParams } from '#/navigation';
import { useShopUser, useUserInfo } from '#/store/selectors';
import { PushRoom } from './room/PushRoom';

/** The room for entertainment. Its header shows the main account where the user's shop profile is incomplete. */
export default function LivePusherGiftScreen() {
  const { liveId = 0, isContinue } = useParams('livePusherGift') ?? {};
  const profile = useShopUser();
  const { NickName, Portrait } = useUserInfo();
  const anchor = { name: profile?.name || NickName, avatarUrl: profile?.avatarUrl || Portrait };
  return <PushRoom liveId={Number(liveId)} isContinue={isContinue} anchor={anchor} />;
}
