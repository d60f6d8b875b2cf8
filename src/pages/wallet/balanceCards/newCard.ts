import type { Bank } from '#/net/contract/orders';
import { isValidBankCardNumber, isValidChinesePhoneNumber } from '#/utils/text/validators';

interface NewCard {
  bank?: Bank;
  name: string;
  phone: string;
  card: string;
}

/** The first thing that is missing or wrong; nothing when the card can be added. */
export function faultOf({ bank, name, phone, card }: NewCard) {
  if (!bank) return '請選擇銀行';
  if (!name) return '持卡人姓名不能為空';
  if (!phone) return '手機號不能為空';
  if (!isValidChinesePhoneNumber(phone)) return '請輸入正確的手機號';
  if (!card) return '銀行卡號不能為空';
  return isValidBankCardNumber(card) ? undefined : '請輸入正確的銀行卡號';
}
