import { getPersonCategory } from '#/net/endpoints/items';
import { useUserInfo } from '#/store/selectors';
import { useRequest } from '#/loading';
import { getAccount } from '../getAccount';
import { getTypeList } from './tabs';

async function getCreator(id: number, isMe: boolean) {
  const [account, { Categories }] = await Promise.all([
    getAccount(id, isMe),
    getPersonCategory({ body: { UserID: id } }),
  ]);
  return account && { account, tabs: getTypeList(account.AccountType, Categories) };
}

/** A creator's account and tabs. Web pages pass the ID as a string and always open the public view. */
export function useCreator(ID: number | string = 0) {
  const id = Number(ID);
  const myID = useUserInfo().ID;
  const isMe = !!id && ID === myID;
  const creator = useRequest(() => getCreator(id, isMe), { key: [ID, myID], enabled: !!id });
  return { ...creator, id, isMe };
}
