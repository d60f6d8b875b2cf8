import { useIsLogin } from '#/store/logins';
import { useAppSelector } from '#/store/store';
import { toNavigate } from '#/navigation';
import { changeFollow, type FollowOptions, isFollowedStatus } from './follows';

/**
 * Whether the user follows a person: by what was learnt last, else by the `AttentionStatus` of the record on show,
 * else by the account's list.
 */
export const useIsFollowed = (userId: number | undefined, attentionStatus?: number) =>
  useAppSelector(({ authReducer, microReducer, omuReducer }) => {
    if (!authReducer.isLogin || !userId) return false;
    return (
      microReducer.userFollows[userId] ??
      (attentionStatus ? isFollowedStatus(attentionStatus) : omuReducer.attentions.some(({ ID }) => ID === userId))
    );
  });

interface Options extends FollowOptions {
  attentionStatus?: number;
}

/** All that a follow button needs. */
export function useFollow(userId: number | undefined, { attentionStatus, ...options }: Options = {}) {
  const isLogin = useIsLogin();
  const isSelf = useAppSelector(({ omuReducer }) => !!userId && omuReducer.userInfo.ID === userId);
  const isFollowed = useIsFollowed(userId, attentionStatus);

  function toggleFollow() {
    if (!isLogin) return toNavigate('Login');
    if (userId) void changeFollow(userId, !isFollowed, options);
  }

  return { isFollowed, isSelf, toggleFollow };
}
