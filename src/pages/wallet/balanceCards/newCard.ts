import type { SupportedBank } from '#/net/contract/orders';
import { isValidBankCardNumber, isValidChinesePhoneNumber } from '#/utils/text/validators';

export interface NewCard {
  bank?: SupportedBank;
  name: string;
  phone: string;
  card: string;
}

export const EMPTY_CARD: NewCard = { name: '', phone: '', card: '' };

/** Converts the form to the request that saves a bank card, or returns the first error. */
export function readNewCard({ bank, name, phone, card }: NewCard) {
  const Name = name.trim();
  const Phone = phone.trim();
  const Card = card.trim();
  if (!bank) return { fault: '請選擇銀行' };
  if (!Name) return { fault: '持卡人姓名不能為空' };
  if (!Phone) return { fault: '手機號不能為空' };
  if (!isValidChinesePhoneNumber(Phone)) return { fault: '請輸入正確的手機號' };
  if (!Card) return { fault: '銀行卡號不能為空' };
  if (!isValidBankCardNumber(Card)) return { fault: '請輸入正確的銀行卡號' };
  return { body: { BankCode: bank.code, BankName: bank.name, Card, Name, Phone } };
}
