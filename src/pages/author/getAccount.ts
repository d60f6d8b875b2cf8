import type { PublicUser } from '#/net/contract/account';
import { postGetHeadlineUserInfo, postGetUserInfo } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';

/** The service includes the follow status only in other people's accounts, not in the user's own. */
export type CreatorAccount = Partial<PublicUser> & { UserName?: string };

export async function getAccount(id: number, isMe: boolean): Promise<CreatorAccount | undefined> {
  if (isMe) return expectSuccess(await postGetUserInfo({ body: { UserID: 0 } })).UserInfo;
  return (await postGetHeadlineUserInfo({ body: { HeadlineUserID: id } })).UserInfo;
}
