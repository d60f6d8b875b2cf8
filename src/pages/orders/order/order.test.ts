import type { SelfOrder } from '#/net/contract/orders';
import { HOUR, MINUTE } from '#/utils/time/time';
import { remarkOn, timeToPayText } from './deadlines';
import { CARD_LABELS, getButtons, headingOf, stateOf } from './states';

const NOW = Date.parse('2026-03-02T08:00:00Z');
const ago = (seconds: number) => new Date(NOW - seconds * 1000).toISOString();
const order = (fields: Partial<SelfOrder>) => ({ kind: 2, ...fields }) as SelfOrder;

test.each([
  [0, '待付款', '待支付', ['取消訂單', '付款']],
  [10, '待付款', '待支付', ['取消訂單', '付款']],
  [11, '', undefined, []],
  [20, '買家已付款', '待發貨', []],
  [29, '買家已付款', '待發貨', []],
  [30, '賣家已發貨', '待收貨', ['確認收貨']],
  [40, '', undefined, []],
  [41, '交易成功', '已完成', ['刪除訂單']],
  [50, '', undefined, []],
  [69, '交易關閉', '已關閉', ['刪除訂單']],
  [-1, '', undefined, []],
])('the heading, label and buttons of an order with status %i', (status, heading, label, buttons) => {
  const state = stateOf(status);
  expect(headingOf(order({ status }))).toBe(heading);
  expect(state && CARD_LABELS[state].text).toBe(label);
  expect(getButtons(status).map((button) => button.label)).toEqual(buttons);
});

test('a completed top-up has a heading of its own', () => {
  expect(headingOf(order({ status: 41, kind: 3 }))).toBe('充值成功');
});

test.each([
  [{ status: 0, createdAt: ago(MINUTE + 1) }, '剩余00:28:59自动取消订单', 1000],
  [{ status: 0, createdAt: ago(30 * MINUTE) }, '剩余00:00:00自動取消訂單', null],
  [{ status: 0, createdAt: 'yesterday' }, '剩余00:00:00自動取消訂單', null],
  [{ status: 30, deliveryAt: ago(1) }, '剩余09天23时自动确认', HOUR * 1000],
  [{ status: 30 }, '還剩00天00時自動確認', null],
  [{ status: 61 }, '用戶取消訂單', null],
  [{ status: 62 }, '商戶取消訂單', null],
  [{ status: 63 }, '訂單超時取消', null],
  [{ status: 64 }, '', null],
  [{ status: 20 }, '', null],
])('the remark on an order with %j is %s', (fields, text, pace) => {
  expect(remarkOn(order(fields), NOW)).toEqual({ text, pace });
});

test.each([
  [25 * MINUTE, '05分'],
  [28 * MINUTE, '02分'],
  [28.5 * MINUTE, '1分鐘內'],
  [31 * MINUTE, '1分鐘內'],
])('the time left to pay for an order placed %d s ago is %s', (age, text) => {
  expect(timeToPayText(order({ createdAt: ago(age) }), NOW)).toBe(text);
});
