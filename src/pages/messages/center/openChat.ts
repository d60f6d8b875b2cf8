import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import type { Conversation } from '#/platform/vendors/chatProtocol';
import { toNavigate } from '#/utils/navigation';

export function openChat({ groupID, userID = '', showName, faceUrl }: Conversation) {
  if (groupID) return toNavigate('messageMultiUserChat', { groupID, isMessageCenter: true, isGoBack: true });
  toNavigate('messagePrivateLetter', {
    avatar: faceUrl ? { uri: faceUrl } : defaultAvatar,
    nickName: showName,
    userId: Number(userID.split('-')[1]),
    chatUserId: userID,
    isGoBack: true,
    isInterrelation: true,
  });
}
