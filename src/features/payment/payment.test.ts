import { buildConfig } from '#/config/buildConfig';
import { apiClient } from '#/net/apiClient';
import { RequestError } from '#/net/RequestError';
import { connectClient } from '#/net/session';
import { canOpenAddress } from '#/platform/connections/links';
import { pause } from '#/platform/pause';
import { AliPay } from '#/platform/vendors/alipay';
import { wechat } from '#/platform/vendors/wechat';
import { connectNotices, notices } from '#/utils/notices';
import type { PaymentOutcome } from './outcome';
import { handlePay, handlePayProduct, handlePayRechange } from './payment';
import { handlePaypal, payByPaypal } from './paypal';
import { spend } from './spend';

const mockFindOutcome = jest.fn();
jest.mock('./payOnce', () => ({
  payOnce: (_deeds: unknown, pay: () => unknown) => pay(),
  findOutcome: () => mockFindOutcome(),
}));
jest.mock('#/platform/vendors/alipay', () => ({ AliPay: jest.fn() }));
jest.mock('#/platform/connections/links', () => ({ canOpenAddress: jest.fn() }));
jest.mock('#/platform/vendors/wechat', () => ({
  wechat: { registerApp: jest.fn(), isInstalled: jest.fn(), pay: jest.fn() },
}));
jest.mock('#/net/apiClient', () => ({ apiClient: { post: jest.fn(), get: jest.fn() } }));

const post = jest.mocked(apiClient.post);
const sent = () => post.mock.calls.map(([path, options]) => [path, options?.body]);

const credentials = { partnerid: 15, prepayid: 'x', noncestr: null, sign: 's', timestamp: 1 };

function install(...schemes: string[]) {
  jest.mocked(canOpenAddress).mockImplementation(async (address) => schemes.includes(address.split(':', 1)[0] ?? ''));
}

/** Also runs the timers that follow a payment, such as the reload of the balances. */
async function statusOf(payment: Promise<PaymentOutcome>) {
  await jest.runAllTimersAsync();
  const { status } = await payment;
  await jest.runAllTimersAsync();
  return status;
}

jest.useFakeTimers();

beforeEach(() => {
  jest.resetAllMocks();
  jest.clearAllTimers();
  connectClient({ getToken: () => undefined });
  connectNotices({ ...notices, alert: jest.fn(), showError: jest.fn(), showInfo: jest.fn(), showWarn: jest.fn() });
});

const answered = (status: number, body: object) => new RequestError('', status, body);

test.each([
  [['alipay'], 'eft_alipay_cn'],
  [['alipays'], 'eft_alipay_cn'],
  [['alipayhk'], 'eft_alipay_hk'],
  [['alipay', 'alipayhk'], 'eft_alipay_hk'],
])('with %j installed an order is paid by %s', async (schemes, channel) => {
  install(...schemes);
  post.mockResolvedValue({ charge: 'order text' });
  jest.mocked(AliPay).mockResolvedValue({ resultStatus: '9000' });
  expect(await statusOf(handlePayProduct('alipay', { orderIds: [7] }))).toBe('paid');
  expect(sent()).toEqual([['/c/orders/self/pay', { orderIds: [7], channel }]]);
  expect(AliPay).toHaveBeenCalledWith('order text');
});

test('without the app the user is led to the store and nothing is ordered', async () => {
  expect(await statusOf(handlePay('alipay', { Kind: 1 }))).toBe('refused');
  expect(notices.alert).toHaveBeenCalledWith('系統提示', '請先安裝支付寶客戶端', expect.any(Array));
  expect(post).not.toHaveBeenCalled();
});

test('PayPal, which has a function of its own, is refused by the others', async () => {
  expect(await statusOf(handlePay('paypal', { Kind: 1 }))).toBe('refused');
  expect(post).not.toHaveBeenCalled();
});

test.each<[errCode: number, status: string, warnings: string[][], errors: string[][]]>([
  [0, 'paid', [], []],
  [-2, 'cancelled', [['沒有完成支付']], []],
  [-1, 'cancelled', [], [['支付失敗']]],
])('WeChat answers %s: the payment ends as %s', async (errCode, status, warnings, errors) => {
  jest.mocked(wechat.isInstalled).mockResolvedValue(true);
  jest.mocked(wechat.pay).mockResolvedValue({ errCode });
  post.mockResolvedValue({ Code: 1000, Data: JSON.stringify({ credentials }) });
  expect(await statusOf(handlePay('wechat', { Kind: 1, VipConfigID: 3 }))).toBe(status);
  expect(sent()).toEqual([
    ['/UserHandler/Payment', { Channel: 'eft_wechat_hk', Kind: 1, VipConfigID: 3 }],
    // A payment reported as cancelled may have gone through, so the balances are reloaded.
    ...(status === 'cancelled' ? [['/UserHandler/AmountStat', {}]] : []),
  ]);
  const texts = { partnerId: '15', prepayId: 'x', nonceStr: '', sign: 's', timeStamp: '1' };
  expect(wechat.pay).toHaveBeenCalledWith({ ...texts, package: 'Sign=WXPay' });
  expect(wechat.registerApp).toHaveBeenCalledWith(buildConfig.WX_PAY_APPID, expect.anything());
  expect(jest.mocked(notices.showWarn).mock.calls).toEqual(warnings);
  expect(jest.mocked(notices.showError).mock.calls).toEqual(errors);
});

test.each([
  ['is lost', () => post.mockRejectedValue(new Error('no answer'))],
  ['cannot be read', () => post.mockResolvedValue({ Code: 1000, Data: '<html>' })],
  ['holds no credentials', () => post.mockResolvedValue({ Code: 1000, Data: 'null' })],
  ['refuses', () => post.mockRejectedValue(answered(200, { Code: 3001, Msg: '餘額不足' }))],
])('an answer that %s fails a payment before its app opens', async (_, answer) => {
  answer();
  jest.mocked(wechat.isInstalled).mockResolvedValue(true);
  expect(await statusOf(handlePay('wechat', { Kind: 1 }))).toBe('refused');
  expect(notices.showError).toHaveBeenCalledTimes(1);
});

test.each([
  ['is lost', 'unknown', new RequestError('no answer'), undefined],
  ['comes from a gateway', 'unknown', answered(504, {}), undefined],
  ['cannot be read', 'unknown', new RequestError('no JSON'), undefined],
  ['is a refusal of the shop', 'refused', answered(400, { message: '餘額不足' }), '餘額不足'],
  ['is a refusal of the main service', 'refused', answered(200, { Code: 3001, Msg: '餘額不足' }), '餘額不足'],
  ['gives only a code', 'refused', answered(200, { Code: 1001 }), '參數錯誤'],
  ['gives an unknown code', 'refused', answered(200, { Code: 3001 }), '支付失敗'],
])('when its answer %s, a payment from the balance ends as %s', async (_, status, failure, toast) => {
  post.mockRejectedValueOnce(failure).mockResolvedValue({ Code: 1000, Data: { TotalAmount: 7 } });
  const reload = jest.fn();
  await expect(handlePayProduct('balance', { orderIds: [7] }, { reload })).resolves.toMatchObject({ status });
  expect(jest.mocked(notices.showError).mock.calls).toEqual(toast ? [[toast]] : []);
  expect(notices.alert).toHaveBeenCalledTimes(toast ? 0 : 1);
  expect(reload).toHaveBeenCalledTimes(1);
  expect(sent().filter(([path]) => path === '/UserHandler/AmountStat')).toHaveLength(1);
});

test.each([
  ['6001', 'cancelled'],
  ['8000', 'unknown'],
])('Alipay answers %s: the payment ends as %s', async (resultStatus, status) => {
  install('alipay');
  post.mockResolvedValue({ Code: 1000, Data: JSON.stringify({ credentials: 'order text' }) });
  jest.mocked(AliPay).mockResolvedValue({ resultStatus });
  await expect(handlePay('alipay', { Kind: 1 })).resolves.toEqual({ status });
});

test.each([
  ['alipay', 'order text', 'paid'],
  ['wechat', credentials, 'cancelled'],
] as const)('after a return from %s without an answer, the services are asked', async (app, charge, status) => {
  install('alipay');
  jest.mocked(wechat.isInstalled).mockResolvedValue(true);
  post.mockResolvedValue({ charge });
  jest.mocked(AliPay).mockResolvedValue(null);
  jest.mocked(wechat.pay).mockResolvedValue({});
  mockFindOutcome.mockResolvedValue({ status });
  expect(await statusOf(handlePayProduct(app, { orderIds: [7] }))).toBe(status);
});

test.each([
  ['in the payment app', { resultStatus: '9000' }],
  ['while the services are asked about it', null],
])('a payment whose login ends %s ends as unknown, without a message', async (moment, answer) => {
  let token = 'first';
  connectClient({ getToken: () => token });
  install('alipay');
  post.mockResolvedValue({ Code: 1000, Data: JSON.stringify({ credentials: 'order text' }) });
  jest.mocked(AliPay).mockImplementation(async () => {
    if (moment === 'in the payment app') token = 'second';
    return answer;
  });
  mockFindOutcome.mockImplementation(async () => {
    token = 'second';
    return { status: 'unknown' };
  });
  await expect(handlePay('alipay', { Kind: 1 })).resolves.toEqual({ status: 'unknown' });
  expect(notices.alert).not.toHaveBeenCalled();
});

const payWithin = (seconds: number) => spend(() => pause(seconds * 1000), { once: false });

test('while a payment is under way, other presses pay nothing and say so', async () => {
  const payment = payWithin(5);
  for (const press of [handlePay('balance', { Kind: 11 }), payByPaypal({ Kind: 11 }), payWithin(1)]) {
    await expect(press).resolves.toEqual({ status: 'cancelled' });
  }
  expect(notices.showInfo).toHaveBeenCalledTimes(3);
  expect(post).not.toHaveBeenCalled();
  expect(await statusOf(payment)).toBe('paid');
  expect(await statusOf(payWithin(1))).toBe('paid');
});

test('the next user can pay, one payment at a time, while that of the former one is still under way', async () => {
  connectClient({ getToken: () => 'first' });
  void payWithin(1);
  connectClient({ getToken: () => 'second' });
  const payment = payWithin(5);
  await jest.advanceTimersByTimeAsync(2000);
  await expect(payWithin(1)).resolves.toEqual({ status: 'cancelled' });
  expect(await statusOf(payment)).toBe('paid');
});

test('after a payment that has ended the login nothing more is asked of the services', async () => {
  let token: string | undefined = 'first';
  connectClient({ getToken: () => token });
  post.mockImplementation(async () => {
    token = undefined;
    throw answered(200, { Code: 20202 });
  });
  expect(await statusOf(handlePay('balance', { Kind: 1 }))).toBe('refused');
  expect(sent()).toHaveLength(1);
  expect(notices.showError).not.toHaveBeenCalled();
});

test('a top-up is ordered before it is paid', async () => {
  post.mockResolvedValueOnce({ orderId: 5 }).mockResolvedValueOnce({});
  expect(await statusOf(handlePayRechange('balance', 2))).toBe('paid');
  expect(sent()).toEqual([
    ['/c/recharge/balance', { rechargeConfigId: 2 }],
    ['/c/recharge/pay', { orderId: 5, Channel: 'balance' }],
  ]);
});

test('PayPal is paid on a page that needs all credentials', async () => {
  const answer = (given: object) =>
    post.mockResolvedValue({ Code: 1000, Data: JSON.stringify({ credentials: given }) });
  answer({ clientId: 'a&b', currency: 'HKD', paypalId: '9' });
  await expect(handlePaypal({ Kind: 1, Channel: 'paypal' })).resolves.toMatch(
    /\/paypal\?clientId=a%26b&currency=HKD&paypalId=9$/,
  );
  answer({ clientId: 'a', currency: 'HKD' });
  await expect(handlePaypal({ Kind: 1, Channel: 'paypal' })).resolves.toBe('');
});
