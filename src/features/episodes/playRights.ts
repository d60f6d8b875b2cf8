import { Toast } from '#/components';
import { frontRoute, onLeavingScreen } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { ResourceID } from '#/net/contract/hall';
import { postHallJudgePlay } from '#/net/endpoints/hall';
import { isSuccess } from '#/net/returnCodes';
import { notices } from '#/utils/notices';

const REFUSED_HERE = -1;

/** Milliseconds after which a wait is noticeable. */
const NOTICEABLE_WAIT = 300;

export const playCheckBody = (ResourceID: ResourceID) => ({ IP: '', Type: 0, ResourceID }) as const;

export const isPlayRefused = (answer: { Code?: number; Result?: number }) =>
  isSuccess(answer) && answer.Result === REFUSED_HERE;

/**
 * Asks whether a programme may be played in the user's region. Shows a message if the request fails, unless the user has
 * left the screen.
 */
export function askPlayRights(ResourceID: number) {
  const screen = frontRoute()?.key;
  const ask = () => postHallJudgePlay({ body: playCheckBody(ResourceID), showError: false });
  const tell = (message: string) => frontRoute()?.key === screen && notices.showError(message);
  return attempt(ask, '網絡異常，請稍後再試', tell);
}

/** Shows the loading toast while a pressed programme is looked up, unless that is quick or another screen opens. */
export function whileOpening<Result>(lookUp: () => Promise<Result>) {
  let hide = () => {};
  const timer = setTimeout(() => (hide = Toast.showLoading().destroy), NOTICEABLE_WAIT);
  function end() {
    clearTimeout(timer);
    hide();
  }
  const stopListening = onLeavingScreen(end);
  return lookUp().finally(() => {
    stopListening();
    end();
  });
}

/** Whether a programme may be played in the user's region. Shows a message if not, or if the request fails. */
export async function checkPlayRights(ResourceID: number) {
  const done = await askPlayRights(ResourceID);
  if (!done) return false;
  const isRefused = isPlayRefused(done.answer);
  if (isRefused) notices.showWarn('因版權問題，無法播放內容');
  return !isRefused;
}
