import { dealWithReturnCode, SIGNED_IN_ELSEWHERE } from '#/net/returnCodes';
import { toNavigate } from '#/utils/navigation';
import { showToast } from '#/utils/toasts';

const LOGIN_CODES = [SIGNED_IN_ELSEWHERE, 1001];

/** An `onFailed` that leads to `Login` when the service misses a login, and tells of any other refusal. */
export function explainFollowFailure(_follow: boolean, Code?: number) {
  if (!Code) return;
  if (LOGIN_CODES.includes(Code)) toNavigate('Login');
  else showToast(dealWithReturnCode(Code));
}
