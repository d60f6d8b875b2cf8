import { notices } from '#/utils/notices';
import { postHallJudgePlay } from '#/net/endpoints/hall';

const REFUSED_HERE = -1;

/** Whether a programme may be shown where the user is, who learns of a refusal. */
export async function judgePlay(ResourceID: number) {
  const { Code, Result } = await postHallJudgePlay({ body: { IP: '', Type: 0, ResourceID } });
  const isRefused = Code === 1000 && Result === REFUSED_HERE;
  if (isRefused) notices.showWarn('因版權問題，無法播放內容');
  return !isRefused;
}
