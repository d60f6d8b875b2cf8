import { useIsFocused } from '@react-navigation/native';
import { useHaveArrived, useRequest } from '#/loading';
import { postGetHeadlineUserInfo, postGetUserInfo } from '#/net/endpoints/account';
import { getLivePlayerInfo } from '#/net/endpoints/live';
import { useShopUser } from '#/store/selectors';
import { ageOf } from './age';

/** An anchor's profile from both services. The shop service returns other anchors' profiles only as part of a live. */
export function useAnchorProfile(liveId: number | string | undefined, userId: number | undefined) {
  const isFocused = useIsFocused();
  const profile = useShopUser();
  const isOwn = !!profile && profile.id === userId;

  const record = useRequest(
    async () => {
      const { UserInfo } = await (isOwn
        ? postGetUserInfo({ body: { UserID: 0 } })
        : postGetHeadlineUserInfo({ body: { HeadlineUserID: userId } }));
      return UserInfo;
    },
    { key: [userId, isOwn], enabled: isFocused },
  );
  const user = record.value;
  const liveRecord = useRequest(() => getLivePlayerInfo({ params: { id: String(liveId) } }), {
    key: liveId,
    enabled: !!liveId,
  });
  const live = liveRecord.value;
  const shopRecord = live ?? (isOwn ? profile : undefined);

  return {
    hasArrived: useHaveArrived([record, liveRecord]),
    isOwn,
    user,
    /** Only defined if the profile failed to load. */
    retry: record.hasFailed && !user ? record.reload : undefined,
    anchorId: live?.userId || userId,
    name: user?.NickName || live?.userName,
    age: liveRecord.isLoading ? undefined : ageOf(shopRecord?.liveAuthentication?.info),
  };
}
