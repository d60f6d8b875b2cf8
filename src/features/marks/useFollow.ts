import { useToggle } from '#/components';
import { toNavigate } from '#/navigation';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
import { changeFollow, FOLLOWED, type FollowOptions } from './follows';

interface Options extends FollowOptions {
  /** The loaded record's `AttentionStatus`; without it the list of followed people decides. */
  attentionStatus?: number;
}

/** State and handler for a follow button. */
export function useFollow(userId: number | undefined, { attentionStatus, ...options }: Options = {}) {
  const isLogin = useIsLogin();
  const ownId = useUserInfo().ID;
  const isSelf = !!userId && ownId === userId;
  /** Whether the user follows the person; undefined until loaded. */
  const follows = useAppSelector(({ marksReducer, omuReducer }) => {
    if (!isLogin || !userId) return false;
    const wasFollowed = attentionStatus
      ? attentionStatus >= FOLLOWED
      : omuReducer.attentions?.some(({ ID }) => ID === userId);
    return marksReducer.userFollows[userId] ?? wasFollowed;
  });

  const toggle = useToggle(!!follows, (follow) => {
    if (userId) void changeFollow(userId, follow, options);
  });
  return {
    isFollowed: !!follows,
    isSelf,
    /** Whether to show a follow button: not for oneself, and not until it is known who that is and whom they follow. */
    mayFollow: !!userId && !isSelf && (!isLogin || (ownId !== undefined && follows !== undefined)),
    toggleFollow: () => (isLogin ? toggle() : toNavigate('Login')),
  };
}
