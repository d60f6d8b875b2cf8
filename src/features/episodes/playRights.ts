import { frontRoute } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { ResourceID } from '#/net/contract/hall';
import { postHallJudgePlay } from '#/net/endpoints/hall';
import { isSuccess } from '#/net/returnCodes';
import { notices } from '#/utils/notices';

const REFUSED_HERE = -1;

/** Whether the service refuses to play a programme in the user's region. */
export async function isPlayRefused(ResourceID: ResourceID, options?: { showError: boolean }) {
  const answer = await postHallJudgePlay({ body: { IP: '', Type: 0, ResourceID }, ...options });
  return isSuccess(answer) && answer.Result === REFUSED_HERE;
}

/** An `attempt` at `isPlayRefused`, whose failure is not shown if the user has left the screen. */
export function askPlayRefused(ResourceID: number) {
  const screen = frontRoute()?.key;
  const tell = (message: string) => frontRoute()?.key === screen && notices.showError(message);
  return attempt(() => isPlayRefused(ResourceID, { showError: false }), '網絡異常，請稍後再試', tell);
}

/** Whether a programme may be played in the user's region. Shows a message if not, or if the request fails. */
export async function checkPlayRights(ResourceID: number) {
  const done = await askPlayRefused(ResourceID);
  if (done?.answer) notices.showWarn('因版權問題，無法播放內容');
  return done?.answer === false;
}
