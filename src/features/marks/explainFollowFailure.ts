import { dealWithReturnCode, SIGNED_IN_ELSEWHERE } from '#/net/returnCodes';
import { toNavigate } from '#/navigation';
import { notices } from '#/utils/notices';
import { showToast } from '#/utils/toasts';

const LOGIN_CODES = [SIGNED_IN_ELSEWHERE, 1001];

/** An `onFailed` that shows every failure to the user. */
export function tellFollowFailure(_follow: boolean, Code?: number) {
  if (Code) showToast(dealWithReturnCode(Code));
  else notices.showError('操作失敗');
}

/** The same, but it leads to `Login` when the service misses a login. */
export function explainFollowFailure(follow: boolean, Code?: number) {
  if (Code && LOGIN_CODES.includes(Code)) toNavigate('Login');
  else tellFollowFailure(follow, Code);
}
