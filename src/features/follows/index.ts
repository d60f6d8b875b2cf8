export { changeFollow, type FollowOptions, handleInitUserFollowPro } from './follows';
export { useFollow, useIsFollowed } from './useFollow';
