import { attempt } from '#/net/attempt';
import type { ResourceID } from '#/net/contract/hall';
import { postHallJudgePlay } from '#/net/endpoints/hall';
import { isSuccess } from '#/net/returnCodes';
import { notices } from '#/utils/notices';

const REFUSED_HERE = -1;

export const playCheckBody = (ResourceID: ResourceID) => ({ IP: '', Type: 0, ResourceID }) as const;

export const isPlayRefused = (answer: { Code?: number; Result?: number }) =>
  isSuccess(answer) && answer.Result === REFUSED_HERE;

/** Whether a programme may be played in the user's region. Shows a message if not, or if the request fails. */
export async function checkPlayRights(ResourceID: number) {
  const check = () => postHallJudgePlay({ body: playCheckBody(ResourceID), showError: false });
  const done = await attempt(check, '網絡異常，請稍後再試');
  if (!done) return false;
  const isRefused = isPlayRefused(done.answer);
  if (isRefused) notices.showWarn('因版權問題，無法播放內容');
  return !isRefused;
}
