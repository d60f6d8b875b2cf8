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

  const isKnown = !isLogin || (ownId !== undefined && follows !== undefined);
  const toggle = useToggle(!!follows, (follow) => {
    if (userId) void changeFollow(userId, follow, options);
  });
  return {
    isFollowed: !!follows,
    isSelf,
    /** Whether to show a follow button: not for oneself, and not before the user and their follows have loaded. */
    mayFollow: !!userId && !isSelf && isKnown,
    toggleFollow: () => (isLogin ? toggle() : toNavigate('Login')),
  };
}
