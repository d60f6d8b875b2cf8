export { explainFollowFailure, tellFollowFailure } from './explainFollowFailure';
export { changeFollow, handleInitUserFollowPro } from './follows';
export { IpItem } from './IpItem';
export { PrivateModal, type PrivateModalHandle } from './PrivateModal';
export { useFollow, useIsFollowed } from './useFollow';
