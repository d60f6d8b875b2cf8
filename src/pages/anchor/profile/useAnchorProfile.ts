import { useIsFocused } from '@react-navigation/native';
import { useHaveArrived, useRequest } from '#/loading';
import { postGetHeadlineUserInfo, postGetUserInfo } from '#/net/endpoints/account';
import { getLivePlayerInfo } from '#/net/endpoints/live';
import { useShopUser } from '#/store/selectors';
import { ageOf } from './age';

/** An anchor's profile from both services. The shop service returns other anchors' profiles only as part of a live. */
export function useAnchorProfile(liveId: number | string | undefined, userId: number | undefined) {
  const isFocused = useIsFocused();
  const ownShopUser = useShopUser();
  const isOwn = !!ownShopUser && ownShopUser.id === userId;

  const userRequest = useRequest(
    async () => {
      const { UserInfo } = await (isOwn
        ? postGetUserInfo({ body: { UserID: 0 } })
        : postGetHeadlineUserInfo({ body: { HeadlineUserID: userId } }));
      return UserInfo;
    },
    { key: [userId, isOwn], enabled: isFocused },
  );
  const user = userRequest.value;
  const liveRequest = useRequest(() => getLivePlayerInfo({ params: { id: String(liveId) } }), {
    key: liveId,
    enabled: !!liveId,
  });
  const live = liveRequest.value;
  const shopUser = live ?? (isOwn ? ownShopUser : undefined);

  return {
    hasArrived: useHaveArrived([userRequest, liveRequest]),
    isOwn,
    user,
    /** Only defined if the profile failed to load. */
    retry: userRequest.hasFailed && !user ? userRequest.reload : undefined,
    anchorId: live?.userId || userId,
    name: user?.NickName || live?.userName,
    age: liveRequest.isLoading ? undefined : ageOf(shopUser?.liveAuthentication?.info),
  };
}
