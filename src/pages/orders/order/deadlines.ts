import type { SelfOrder } from '#/net/contract/orders';
import { DAY, diffTimeHelper, HOUR, MINUTE, readTime } from '#/utils/time/time';
import { descTextPloy, type OrderState, stateOf } from './states';

type TimeLeft = ReturnType<typeof diffTimeHelper>;

const UNITS = { minute: MINUTE, day: DAY };

/** The time left until a deadline; undefined if it has passed or its start is unknown. */
export function calcTimeRemainStr(start: string | undefined, amount: number, unit: keyof typeof UNITS, now: number) {
  const left = readTime(start) + amount * UNITS[unit] * 1000 - now;
  return left > 0 ? diffTimeHelper(left) : undefined;
}

interface Deadline {
  left: (order: SelfOrder, now: number) => TimeLeft | undefined;
  tell: (left: TimeLeft) => string;
  fallback: string;
  /** Milliseconds between updates of the text. */
  pace: number;
}

const timeToPay: Deadline['left'] = ({ createdAt }, now) => calcTimeRemainStr(createdAt, 30, 'minute', now);

const DEADLINES: Partial<Record<OrderState, Deadline>> = {
  unpaid: {
    left: timeToPay,
    tell: ({ hours, mins, secs }) => `剩余${hours}:${mins}:${secs}自动取消订单`,
    fallback: '剩余00:00:00自動取消訂單',
    pace: 1000,
  },
  shipped: {
    left: ({ deliveryAt }, now) => calcTimeRemainStr(deliveryAt, 10, 'day', now),
    tell: ({ days, hours }) => `剩余${days}天${hours}时自动确认`,
    fallback: '還剩00天00時自動確認',
    pace: HOUR * 1000,
  },
};

/** The text below an order's status, and the interval in ms at which it has to be updated. */
export function remarkOn(order: SelfOrder, now: number): { text: string; pace: number | null } {
  const state = stateOf(order.status);
  const deadline = state && DEADLINES[state];
  if (!deadline) return { text: descTextPloy(order.status), pace: null };
  const { left, tell, fallback, pace } = deadline;
  const timeLeft = left(order, now);
  return timeLeft ? { text: tell(timeLeft), pace } : { text: fallback, pace: null };
}

/** The time left to pay, as shown on the order's card. When it is over or unknown, the last minute's text stays. */
export function timeToPayText(order: SelfOrder, now = Date.now()) {
  const left = timeToPay(order, now);
  return left && Number(left.mins) > 1 ? `${left.mins}分` : '1分鐘內';
}
