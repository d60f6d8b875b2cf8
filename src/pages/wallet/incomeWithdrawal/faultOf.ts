import type { ShopBankCard } from '#/net/contract/orders';
import { toCents } from '#/utils/figures/money';

const AMOUNT = /^(0|[1-9]\d*)(\.\d{0,2})?$/;

/** Whether the text is a valid amount with at most two decimals; zero is valid. */
export const isAmount = (text: string) => AMOUNT.test(text);

interface Withdrawal {
  amount: string;
  card?: ShopBankCard;
  /** The maximum withdrawal in cents; undefined until loaded. */
  canWithdraw?: number;
}

export function faultOf({ amount, card, canWithdraw = Infinity }: Withdrawal) {
  if (!amount) return '請輸入提現金額';
  if (!isAmount(amount)) return '請輸入正確的金額(最多兩位小數)';
  if (!toCents(amount)) return '提現金額不能為0';
  if (!card) return '請選擇銀行卡';
  if (toCents(amount) > canWithdraw) return '可提現金額不足';
  return undefined;
}
