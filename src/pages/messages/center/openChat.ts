import { privateChatWith } from '#/features/chat';
import type { Conversation } from '#/platform/chat/chatProtocol';
import { toNavigate } from '#/navigation';
import { accountOf } from '../accountOf';

export function openChat({ groupID, userID = '', showName, faceUrl }: Conversation) {
  if (groupID) return toNavigate('messageMultiUserChat', { groupID, isMessageCenter: true, isGoBack: true });
  const peer = { ID: accountOf(userID), NickName: showName, Portrait: faceUrl, ChatUserID: userID };
  toNavigate('messagePrivateLetter', privateChatWith(peer, true));
}
