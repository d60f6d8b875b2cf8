import type { SupportedBank } from '#/net/contract/orders';

export interface BindForm {
  bank?: SupportedBank;
  name: string;
  cardId: string;
  phonenum: string;
}

export const EMPTY_FORM: BindForm = { name: '', cardId: '', phonenum: '' };

/** Converts the form to the request that saves a bank card, or returns the first error. */
export function readBindForm({ bank, ...fields }: BindForm) {
  const [name, cardId, phonenum] = [fields.name, fields.cardId, fields.phonenum].map((text) => text.trim());
  if (!bank) return { fault: '請選擇銀行' };
  if (!name) return { fault: '請輸入姓名' };
  if (!cardId) return { fault: '請輸入持卡人本人銀行卡號' };
  if (!phonenum) return { fault: '請輸入預留手機號' };
  return { body: { name, phonenum, bankCode: bank.code, cardId } };
}
