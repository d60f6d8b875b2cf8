import { BigNumber } from 'bignumber.js';
import { isUnsignedDecimal } from '#/utils/figures/money';
import { isMistyped } from '#/utils/figures/walletAddress';

interface Transfer {
  token?: string;
  address: string;
  /** The amount as entered. */
  amount: string;
  available: string;
  /** Undefined if the service sets no minimum for the token. */
  minimum?: string;
}

/** The first error that prevents a transfer. */
export function faultOf({ token, address, amount, available, minimum = '0' }: Transfer) {
  if (!token) return '請選擇貨幣種類';
  if (!address) return '請填寫轉賬地址';
  if (isMistyped(address)) return '無效的轉賬地址';
  if (new BigNumber(available).isZero()) return '當前幣種無可用余額';
  if (!isUnsignedDecimal(amount)) return '請填寫轉賬數量';
  if (new BigNumber(amount).gt(available)) return '不能大於可用數量';
  if (new BigNumber(amount).lt(minimum)) return '不能小於最低數量';
  return undefined;
}
