import { Toast } from '#/components';
import { limitSpecialString } from '#/utils/text/validators';

/** The text as it is searched for; nothing, and the user is told why, where it cannot be. */
export function toKeyword(text: string) {
  const keyword = text.trim();
  if (!keyword) Toast.showInfo('搜索內容不能為空');
  else if (limitSpecialString(keyword)) Toast.showInfo('搜索內容不能包含非法字符');
  else return keyword;
}
