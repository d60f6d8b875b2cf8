import { Toast } from '#/components';
import { limitSpecialString } from '#/utils/text/validators';

/** Trims the search text. If it is empty or invalid, tells the user and returns undefined. */
export function toKeyword(text: string) {
  const keyword = text.trim();
  if (!keyword) Toast.showInfo('搜索內容不能為空');
  else if (limitSpecialString(keyword)) Toast.showInfo('搜索內容不能包含非法字符');
  else return keyword;
}
