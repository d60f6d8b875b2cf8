import { act } from 'react';
import type { Receiver } from '#/net/contract/orders';
import { RequestError } from '#/net/RequestError';
import { connectClient } from '#/net/session';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { runHook } from '#/utils/hooks/runHook.testing';
import { useCheckout } from './useCheckout';

/** The total on the screen, and what the shop charges after a discount, in cents. */
const SHOWN = 4000;
const CHARGED = 3900;
const PAID = { data: { payAt: '2026-01-01' } };

/** The requests in the order in which they were sent. */
const mockSteps: string[] = [];
const takeSteps = () => mockSteps.splice(0);
function mockStep<Answer>(name: 'order' | 'cancel' | 'pay', request: () => Answer) {
  mockSteps.push(name);
  return request();
}

const mockGetChannel = jest.fn();
let mockNextId = 1;
const mockSubmitOrder = jest.fn(async () => ({ ids: [mockNextId++] }));
const mockGetOrder = jest.fn<Promise<{ data: object }>, []>();
const mockCancel = jest.fn(async () => ({}));
const mockPay = jest.fn(async () => 'cancelled');

jest.mock('#/features/payment/paymentApps', () => ({
  getChannel: () => mockGetChannel(),
  payInApp: () => mockStep('pay', mockPay),
}));
jest.mock('#/features/payment/wallet', () => ({ getUserWalletBalance: async () => ({}) }));
let mockReturn = () => {};
jest.mock('#/platform/vendors/untilReturn', () => ({
  ARRIVAL_TIME: 300_000,
  untilReturn: () => new Promise<void>((resolve) => (mockReturn = resolve)),
}));
jest.mock('#/platform/pause', () => ({ pause: jest.advanceTimersByTimeAsync }));
jest.mock('#/utils/notices', () => ({ ...jest.requireActual('#/utils/notices'), confirm: async () => true }));
jest.mock('#/net/endpoints/orders', () => ({
  submitOrder: () => mockStep('order', mockSubmitOrder),
  getOrderDetail: () => mockGetOrder(),
  getUserOrderList: async () => [],
  postPaySelfOrders: async () => ({ charge: 'order text' }),
  cancelSelfOrder: () => mockStep('cancel', mockCancel),
}));
const mockReplace = jest.fn();
jest.mock('#/navigation/navigation', () => ({ useStackNavigation: () => ({ replace: mockReplace }) }));
jest.mock('#/components/overlays/Toast', () => ({
  Toast: { showLoadingWhile: (work: () => unknown) => work(), showSuccess: () => {} },
}));

/** Opens the screen. Returns the function that its button calls. */
function openCheckout() {
  const { last } = runHook(useCheckout, {});
  return ({ note = '', total = SHOWN, num = 1, address = '88 King Road' } = {}) => {
    // A red packet whose amount changes with the price, which must not count as another order.
    const skus = [{ id: 1, num, deduction: total / 10 }];
    return act(() => last().checkOut('wechat', { id: 1, address } as Receiver, { skus, note }, total));
  };
}

beforeEach(() => {
  jest.clearAllMocks();
  takeSteps();
  jest.useFakeTimers();
  mockGetChannel.mockResolvedValue('eft_wechat_hk');
  mockGetOrder.mockResolvedValue({ data: { moneyTotal: CHARGED } });
  store.dispatch(reduxUserInfoKestro.fulfilled({ UserInfo: { ID: 1 } } as never));
});

test('nothing is ordered on a phone that cannot pay', async () => {
  mockGetChannel.mockResolvedValue(undefined);
  await openCheckout()();
  expect(takeSteps()).toEqual([]);
});

const REPLACED = ['cancel', 'order', 'pay'];

test.each([
  ['the same order is paid', {}, ['pay']],
  ['a corrected address needs a new order', { address: '99 King Road' }, REPLACED],
  ['a lower price needs a new order, which gets the discount of the shop, too', { total: SHOWN - 50 }, REPLACED],
  ['the old order is paid if a sale has ended since', { total: SHOWN + 50 }, ['pay']],
])('after a cancelled payment, %s', async (_, change, steps) => {
  const checkOut = openCheckout();
  await checkOut();
  expect(takeSteps()).toEqual(['order', 'pay']);
  await checkOut(change);
  expect(takeSteps()).toEqual(steps);
});

test('a changed order does not replace one that may have been paid', async () => {
  const checkOut = openCheckout();
  await checkOut();
  mockGetOrder.mockRejectedValueOnce(new RequestError('too many requests', 429));
  await checkOut({ note: 'changed' });
  expect(takeSteps()).toEqual(['order', 'pay']);
});

test('an unpaid order that was deleted on another phone is placed again', async () => {
  const checkOut = openCheckout();
  await checkOut();
  mockGetOrder.mockRejectedValue(new RequestError('no such order', 404));
  await checkOut();
  expect(takeSteps()).toEqual(['order', 'pay', ...REPLACED]);
});

test('nothing is ordered for the next user, who signs in while the unpaid order is cancelled', async () => {
  const checkOut = openCheckout();
  await checkOut();
  let token = 'buyer';
  connectClient({ getToken: () => token });
  mockCancel.mockImplementationOnce(async () => {
    token = 'next';
    return {};
  });
  await checkOut({ note: 'changed' });
  expect(takeSteps()).toEqual(['order', 'pay', 'cancel']);
});

test('another quantity of the same product is not ordered while the shop is still placing the first order', async () => {
  const checkOutElsewhere = openCheckout();
  mockSubmitOrder.mockImplementationOnce(async () => {
    await checkOutElsewhere({ total: 2 * SHOWN, num: 2 });
    return { ids: [mockNextId++] };
  });
  await openCheckout()();
  expect(takeSteps()).toEqual(['order', 'pay']);
});

test('a buyer who comes back orders nothing again that was paid, although the payment app said otherwise', async () => {
  await openCheckout()({ note: 'gift' });
  mockGetOrder.mockResolvedValue(PAID);
  const checkOut = openCheckout();
  await checkOut({ note: 'gift' });
  expect(takeSteps()).toEqual(['order', 'pay']);
  expect(mockReplace).toHaveBeenCalledWith('userOrder', { initialPage: 0, isCheckedOut: true });
  // Once the buyer knows about the payment, ordering again is a new purchase.
  await checkOut({ note: 'gift' });
  expect(takeSteps()).toEqual(['order', 'pay']);
});

test('a buyer who comes back with another note is told about the payment, and orders with the next press', async () => {
  await openCheckout()({ note: 'gift' });
  mockGetOrder.mockResolvedValue(PAID);
  expect(takeSteps()).toEqual(['order', 'pay']);
  const checkOut = openCheckout();
  await checkOut({ note: 'wrapped' });
  expect(takeSteps()).toEqual([]);
  await checkOut({ note: 'wrapped' });
  expect(takeSteps()).toEqual(['order', 'pay']);
});

test('a buyer who pays only after a return from the payment app is led to the orders', async () => {
  mockPay.mockResolvedValueOnce('unanswered');
  await openCheckout()();
  expect(mockReplace).not.toHaveBeenCalled();
  mockGetOrder.mockResolvedValue(PAID);
  mockReturn();
  await jest.advanceTimersByTimeAsync(0);
  expect(mockReplace).toHaveBeenCalledWith('userOrder', { initialPage: 0, isCheckedOut: true });
});
