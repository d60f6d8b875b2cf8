import { useIsFocused } from '@react-navigation/native';
import { Toast } from '#/components';
import * as older from '#/net/endpoints/older/account';
import { dealWithReturnCode, expectSuccess, isSuccess, SIGNED_IN_ELSEWHERE } from '#/net/returnCodes';
import { useAppSelector } from '#/store/store';
import { useRequest } from '#/utils/loading/requests';

async function getAuthor(UserID: number, TargetID: number) {
  const answer = await older.getUserInfo({ UserID, TargetID });
  // The client itself tells of a login that has ended.
  if (!isSuccess(answer) && answer.Code !== SIGNED_IN_ELSEWHERE) Toast.showWarn(dealWithReturnCode(answer.Code));
  return expectSuccess(answer).UserInfo;
}

/** An author's account. The user's own loads again on every return, as it may have been edited meanwhile. */
export function useAuthor(id: number) {
  const ownId = useAppSelector(({ omuReducer }) => omuReducer.userInfo.ID ?? 0);
  const isFocused = useIsFocused();
  return useRequest(() => getAuthor(id, ownId), { key: id, enabled: !!id && (isFocused || id !== ownId) });
}
