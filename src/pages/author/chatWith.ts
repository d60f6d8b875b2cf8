import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import type { PublicUser } from '#/net/contract/account';

/** `FansFlag` of those who follow the user in turn. */
const MUTUAL = 2;

/** What the private chat with a person opens with. */
export const chatWith = (
  userId: number,
  {
    Portrait,
    NickName,
    ChatUserID,
    FansFlag,
  }: Partial<Pick<PublicUser, 'Portrait' | 'NickName' | 'ChatUserID'>> & { FansFlag?: number | string },
) => ({
  avatar: Portrait ? { uri: Portrait } : defaultAvatar,
  nickName: NickName,
  userId,
  chatUserId: ChatUserID,
  isGoBack: true,
  isInterrelation: Number(FansFlag) === MUTUAL,
});
