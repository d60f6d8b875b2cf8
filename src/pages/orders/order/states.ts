import type { SelfOrder } from '#/net/contract/orders';
import { themeMap } from '#/theme';

export type OrderState = 'unpaid' | 'paid' | 'shipped' | 'completed' | 'closed';

/** The tabs of the order list. Each index is the service's number for the orders in it. */
export const ORDER_TABS = ['全部', '待付款', '待發貨', '待收貨', '已完成'];

/** The status of an order that has just been paid. */
export const PAID = 20;

/** The statuses of orders that the user has just received or cancelled. */
export const RECEIVED = 41;
export const CANCELLED = 61;

/** Each state's range of status numbers; `below` is exclusive. */
const RANGES: { state: OrderState; from: number; below: number }[] = [
  { state: 'unpaid', from: 0, below: 11 },
  { state: 'paid', from: PAID, below: 30 },
  { state: 'shipped', from: 30, below: 40 },
  { state: 'completed', from: RECEIVED, below: 50 },
  { state: 'closed', from: 60, below: 70 },
];

/** The state for a status number; undefined for a missing status, as for those that are not shown to buyers. */
export const stateOf = (status = NaN) => RANGES.find(({ from, below }) => status >= from && status < below)?.state;

const HEADINGS: Record<OrderState, string> = {
  unpaid: '待付款',
  paid: '買家已付款',
  shipped: '賣家已發貨',
  completed: '交易成功',
  closed: '交易關閉',
};

// Values of an order's `kind`.
export const TOP_UP = 3;
const GOODS = [2, 4, 5, 7];

export const isGoods = ({ kind }: Pick<SelfOrder, 'kind'>) => GOODS.includes(kind);

export function headingOf({ status, kind }: Pick<SelfOrder, 'status' | 'kind'>) {
  const state = stateOf(status);
  if (state === 'completed' && kind === TOP_UP) return '充值成功';
  return state ? HEADINGS[state] : '';
}

/** The label of each state on the cards of the order list. */
export const CARD_LABELS: Record<OrderState, { text: string; color: string }> = {
  unpaid: { text: '待支付', color: '#FFC332' },
  paid: { text: '待發貨', color: themeMap.$Primary },
  shipped: { text: '待收貨', color: themeMap.$Primary },
  completed: { text: '已完成', color: themeMap.$Green },
  closed: { text: '已關閉', color: themeMap.$BlackL },
};

const CLOSED_REASONS: Partial<Record<number, string>> = {
  [CANCELLED]: '用戶取消訂單',
  62: '商戶取消訂單',
  63: '訂單超時取消',
};

/** The reason why an order was closed; empty if unknown. */
export const descTextPloy = (status: number) => CLOSED_REASONS[status] ?? '';

export interface OrderButton {
  type: 'normal' | 'gradient';
  label: string;
  action: 'cancel' | 'pay' | 'confirm' | 'delete';
}

const deletion: OrderButton = { type: 'normal', label: '刪除訂單', action: 'delete' };

const BUTTONS: Record<OrderState, OrderButton[]> = {
  unpaid: [
    { type: 'normal', label: '取消訂單', action: 'cancel' },
    { type: 'gradient', label: '付款', action: 'pay' },
  ],
  paid: [],
  shipped: [{ type: 'gradient', label: '確認收貨', action: 'confirm' }],
  completed: [deletion],
  closed: [deletion],
};

/** The buttons on an order's page. */
export function getButtons(status: number) {
  const state = stateOf(status);
  return state ? BUTTONS[state] : [];
}
