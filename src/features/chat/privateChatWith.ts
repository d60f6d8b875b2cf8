import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import type { PublicUser } from '#/net/contract/account';

/** `FansFlag` of those who follow the user in turn. */
const MUTUAL = 2;

type Peer = Partial<Pick<PublicUser, 'ID' | 'NickName' | 'Portrait' | 'ChatUserID'>> & { FansFlag?: number | string };

/** What the private chat with a person opens with. Only those with an interrelation can be asked into a group there. */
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
