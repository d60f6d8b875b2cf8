import type { AddressForm } from '#/features/addresses';
import { limitSpecialString } from '#/utils/text/validators';

interface Tip {
  type: 'warning' | 'info';
  text: string;
}

const isInvalid = (text: string, least: number, most: number) =>
  text.length < least || text.length > most || limitSpecialString(text);

/** The first error in an address form, whose texts must already be trimmed. */
export function toVerTips({ name, phonenum, regionId, address }: AddressForm): Tip | undefined {
  if (!name) return { type: 'warning', text: '收貨人不能為空' };
  if (isInvalid(name, 2, 25)) return { type: 'info', text: '收貨人長度為2-25個字符，不能包含非法字符' };
  if (!phonenum) return { type: 'warning', text: '手機號不能為空' };
  if (!regionId) return { type: 'warning', text: '請選擇正確的地區' };
  if (isInvalid(address, 5, 120)) return { type: 'info', text: '詳細地址要在5-120個字符之間，不能包含非法字符' };
  return undefined;
}
