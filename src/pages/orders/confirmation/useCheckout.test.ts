import { act, createElement } from 'react';
import { createRoot } from 'test-renderer';
import { RequestError } from '#/net/RequestError';
import { connectClient } from '#/net/session';
import { useCheckout } from './useCheckout';

const mockGetChannel = jest.fn();
const mockSubmitOrder = jest.fn(async () => ({ ids: [7] }));
const mockGetOrder = jest.fn(async () => ({ data: {} }));
const mockCancel = jest.fn(async () => ({}));
const mockPay = jest.fn(async () => ({ status: 'cancelled' }));

jest.mock('#/features/payment/paymentApps', () => ({ getChannel: () => mockGetChannel() }));
jest.mock('#/features/payment/payment', () => ({ handlePayProduct: () => mockPay() }));
jest.mock('#/net/endpoints/orders', () => ({
  submitOrder: () => mockSubmitOrder(),
  getOrderDetail: () => mockGetOrder(),
  cancelSelfOrder: () => mockCancel(),
}));
jest.mock('#/navigation/navigation', () => ({ useStackNavigation: () => ({}) }));
jest.mock('#/components/overlays/Toast', () => ({ Toast: { showLoadingWhile: (work: () => unknown) => work() } }));

test('nothing is ordered on a phone that cannot pay, and only once after a cancelled payment', async () => {
  const hooks: ReturnType<typeof useCheckout>[] = [];
  const Page = () => {
    hooks.push(useCheckout());
    return null;
  };
  act(() => createRoot().render(createElement(Page)));
  const checkOut = (note = '') => hooks[0]!('wechat', { skus: [{ id: 1, num: 1 }], receiverId: 1, note });

  await checkOut();
  expect(mockSubmitOrder).not.toHaveBeenCalled();

  mockGetChannel.mockResolvedValue('eft_wechat_hk');
  await checkOut();
  await checkOut();
  expect([mockSubmitOrder.mock.calls.length, mockPay.mock.calls.length]).toEqual([1, 2]);

  // The first order may have been paid, so a changed one must not replace it.
  mockGetOrder.mockRejectedValueOnce(new RequestError('too many requests', 429));
  await checkOut('changed');
  expect(mockSubmitOrder).toHaveBeenCalledTimes(1);

  // Another user signs in while the app cancels the first user's unpaid order.
  let token = 'buyer';
  connectClient({ getToken: () => token });
  mockCancel.mockImplementation(async () => {
    token = 'next';
    return {};
  });
  await checkOut('changed');
  expect(mockCancel).toHaveBeenCalledTimes(1);
  expect(mockSubmitOrder).toHaveBeenCalledTimes(1);
});
