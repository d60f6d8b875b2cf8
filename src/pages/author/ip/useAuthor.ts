import { useIsFocused } from '@react-navigation/native';
import { postGetUserInfo } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { useUserInfo } from '#/store/selectors';
import { useRequest } from '#/loading';

const getUserInfoIp = async (UserID: number, TargetID: number) =>
  expectSuccess(await postGetUserInfo({ body: { UserID, TargetID } })).UserInfo;

/** An author's account. The user's own account is reloaded whenever the screen is focused, because it can be edited. */
export function useAuthor(id: number) {
  const ownId = useUserInfo().ID ?? 0;
  const isFocused = useIsFocused();
  return useRequest(() => getUserInfoIp(id, ownId), { key: id, enabled: !!id && (isFocused || id !== ownId) });
}
