import type { PublicUser } from '#/net/contract/account';
import { postGetHeadlineUserInfo } from '#/net/endpoints/account';
import { getPersonCategory } from '#/net/endpoints/items';
import * as older from '#/net/endpoints/older/account';
import { expectSuccess } from '#/net/returnCodes';
import { useAppSelector } from '#/store/store';
import { useRequest } from '#/utils/loading/requests';
import { tabsOf } from './tabs';

/** The service tells only of others how the user stands to them. */
export type CreatorAccount = Partial<PublicUser> & { UserName?: string };

async function getAccount(id: number, isMe: boolean): Promise<CreatorAccount | undefined> {
  if (isMe) return expectSuccess(await older.getUserInfo({ UserID: 0 })).UserInfo;
  return (await postGetHeadlineUserInfo({ body: { HeadlineUserID: id } })).UserInfo;
}

async function getCreator(id: number, isMe: boolean) {
  const [account, { Categories }] = await Promise.all([
    getAccount(id, isMe),
    getPersonCategory({ body: { UserID: id } }),
  ]);
  return account && { account, tabs: tabsOf(account.AccountType, Categories) };
}

/** A creator's account and the tabs of their works. */
export function useCreator(id = 0) {
  const myID = useAppSelector(({ omuReducer }) => omuReducer.userInfo.ID);
  const isMe = !!id && id === myID;
  const creator = useRequest(() => getCreator(id, isMe), { key: [id, myID], enabled: !!id });
  return { ...creator, isMe };
}

export type Creator = ReturnType<typeof useCreator>;
