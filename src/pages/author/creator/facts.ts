import { handleCountFormat } from '#/features/sysConfig';
import type { CreatorAccount } from '../getAccount';

export const getSelfMediaTitle = ({ NickName, UserName }: CreatorAccount) => NickName || UserName || '';

const count = (value?: number | null) => handleCountFormat({ count: value || 0 });

/** The creator's counts, formatted for display. */
export const countsOf = ({ HeadLineCount, Attentions, Fans, GetlikeCount }: CreatorAccount) => ({
  頭條: count(HeadLineCount),
  關註: count(Attentions),
  粉絲: count(Fans),
  獲贊: count(GetlikeCount),
});
