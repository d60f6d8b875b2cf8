import type { ListedUser } from '#/net/contract/account';
import type { ChatMember } from '#/platform/chat/chatProtocol';
import type { Person } from '#/store/slices/messageReducer';
import { shownName } from '../texts';

export const readContact = ({ ID = 0, NickName, Portrait, ChatUserID }: Partial<ListedUser>): Person => ({
  ID,
  name: shownName(NickName),
  portrait: Portrait,
  chatID: ChatUserID ?? '',
});

export const readMember = ({ userID, nickName, faceUrl }: ChatMember): Person => ({
  ID: userID,
  name: shownName(nickName),
  portrait: faceUrl,
  chatID: userID,
});
