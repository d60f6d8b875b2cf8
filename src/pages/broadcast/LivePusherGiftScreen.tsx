import { useAppSelector } from '#/store/store';
import { useParams } from '#/navigation';
import { PushRoom } from './room/PushRoom';

export default function LivePusherGiftScreen() {
  const { liveId = 0, isContinue } = useParams('livePusherGift') ?? {};
  const profile = useAppSelector(({ userReducer }) => userReducer.userData || undefined);
  const { NickName, Portrait } = useAppSelector(({ omuReducer }) => omuReducer.userInfo);
  const anchor = { name: profile?.name || NickName, avatarUrl: profile?.avatarUrl || Portrait };
  return <PushRoom liveId={Number(liveId)} isContinue={isContinue} anchor={anchor} />;
}
