import { Toast } from '#/components';
import { useFollow } from '#/features/marks';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { postGetHeadlineUserInfo } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { useRequest } from '#/loading';

/** The profile of a live's anchor, and whether the viewer follows them. */
export function useAnchor(room: LivePlayerRoom | undefined) {
  const userId = room?.userId ?? 0;
  const { value: profile } = useRequest(
    async () => expectSuccess(await postGetHeadlineUserInfo({ body: { HeadlineUserID: userId } })).UserInfo,
    { key: userId, enabled: !!userId },
  );
  const follow = useFollow(userId, {
    attentionStatus: room?.attentionStatus,
    Kind: 1,
    onDone: (isFollowed) => Toast.showInfo(isFollowed ? '已添加關註' : '已取消關註'),
  });
  return { profile, ...follow };
}
