import { handleMoneyConversion, toWholeCents } from '#/utils/figures/money';
import { HOUR, MINUTE } from '#/utils/time/time';

export const TO_ADDRESS = 1;
export const TO_CARD = 2;
export type TargetKind = typeof TO_ADDRESS | typeof TO_CARD;

export const words: Record<TargetKind, { name: string; label: string; placeholder: string; bind: string }> = {
  [TO_ADDRESS]: { name: '錢包地址', label: '提現地址', placeholder: '請選擇提現地址', bind: '綁定地址' },
  [TO_CARD]: { name: '銀行卡', label: '銀行卡', placeholder: '請選擇銀行卡', bind: '綁定銀行卡' },
};

/** The error in an amount to withdraw. The minimum is in cents. */
export function faultOf(amount: string, minimum: number) {
  const cents = toWholeCents(amount);
  if (cents <= 0) return '提現金額不能為空';
  if (cents < minimum) return `提现金额不能小于HK$${handleMoneyConversion({ value: minimum })}`;
  return undefined;
}

export const netAmount = (amount: string, feePercent: number) =>
  handleMoneyConversion({ value: (toWholeCents(amount) * (100 - feePercent)) / 100 });

const CLOCK = /^\s*(\d{1,2}):(\d{2})(?::(\d{2}))?/;

/** The seconds from midnight until a time such as "09:00"; undefined if the text is no time. */
function secondsOf(clock: string) {
  const [, hours, minutes, seconds = 0] = CLOCK.exec(clock) ?? [];
  return hours === undefined ? undefined : Number(hours) * HOUR + Number(minutes) * MINUTE + Number(seconds);
}

/** Whether a time is within the opening hours, such as "09:00-18:00" or "22:00-02:00"; true if there are none. */
export function isOpenAt(openingHours: string | undefined, time: Date) {
  if (!openingHours) return true;
  const [start = 0, end = Infinity] = openingHours.split('-').map(secondsOf);
  const now = time.getHours() * HOUR + time.getMinutes() * MINUTE + time.getSeconds();
  const endsNextDay = start > end;
  return endsNextDay ? now >= start || now <= end : now >= start && now <= end;
}
