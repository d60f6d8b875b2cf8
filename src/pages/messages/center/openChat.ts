import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import type { Conversation } from '#/platform/vendors/chatProtocol';
import { toNavigate } from '#/utils/navigation';
import { accountOf } from '../members';

export function openChat({ groupID, userID = '', showName, faceUrl }: Conversation) {
  if (groupID) return toNavigate('messageMultiUserChat', { groupID, isMessageCenter: true, isGoBack: true });
  toNavigate('messagePrivateLetter', {
    avatar: faceUrl ? { uri: faceUrl } : defaultAvatar,
    nickName: showName,
    userId: accountOf(userID),
    chatUserId: userID,
    isGoBack: true,
    isInterrelation: true,
  });
}
