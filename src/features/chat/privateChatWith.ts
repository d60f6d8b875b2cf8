import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import type { PublicUser } from '#/net/contract/account';

/** Value of `FansFlag` when two users follow each other. */
const MUTUAL = 2;

type Peer = Partial<Pick<PublicUser, 'ID' | 'NickName' | 'Portrait' | 'ChatUserID'>> & { FansFlag?: number | string };

/** Route params of a private chat. `isInterrelation` lets the user start a group with this person from there. */
export const privateChatWith = (
  { ID, NickName, Portrait, ChatUserID, FansFlag }: Peer,
  isInterrelation = Number(FansFlag) === MUTUAL,
) => ({
  avatar: Portrait ? { uri: Portrait } : defaultAvatar,
  nickName: NickName,
  userId: ID,
  chatUserId: ChatUserID,
  isGoBack: true,
  isInterrelation,
});
