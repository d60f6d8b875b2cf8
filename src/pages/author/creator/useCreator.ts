import { getPersonCategory } from '#/net/endpoints/items';
import { useAppSelector } from '#/store/store';
import { useRequest } from '#/utils/loading/requests';
import { getAccount } from '../getAccount';
import { tabsOf } from './tabs';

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
