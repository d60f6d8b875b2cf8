import { dealWithReturnCode, SIGNED_IN_ELSEWHERE } from '#/net/returnCodes';
import { toNavigate } from '#/utils/navigation';
import { notices } from '#/utils/notices';
import { showToast } from '#/utils/toasts';

const LOGIN_CODES = [SIGNED_IN_ELSEWHERE, 1001];

/** An `onFailed` that leads to `Login` when the service misses a login, and tells of any other refusal. */
export function explainFollowFailure(_follow: boolean, Code?: number) {
  if (!Code) return;
  if (LOGIN_CODES.includes(Code)) toNavigate('Login');
  else showToast(dealWithReturnCode(Code));
}

/** An `onFailed` that tells of every failure, also of a lost answer. */
export const tellFollowFailure = (_follow: boolean, Code?: number) =>
  Code ? showToast(dealWithReturnCode(Code)) : notices.showError('操作失敗');
