import { RequestError } from '#/net/RequestError';
import { connectClient } from '#/net/session';
import { storage } from '#/platform/files/storage';
import { pause } from '#/platform/pause';
import { ARRIVAL_TIME } from '#/platform/vendors/untilReturn';
import { BOOKING_TIME, type Deed, REQUEST_TIME } from '#/store/deeds';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { connectNotices, notices } from '#/utils/notices';
import type { PaymentOutcome } from './outcome';
import { payAlone } from './payAlone';
import { findOutcome, payOnce } from './payOnce';

jest.mock('./wallet', () => ({ getUserWalletBalance: async () => ({}) }));

const mockWatchers = new Set<(state: string) => void>();
jest.mock('#/platform/lifecycle/appState', () => ({
  onAppState(watcher: (state: string) => void) {
    mockWatchers.add(watcher);
    return () => void mockWatchers.delete(watcher);
  },
}));

const signIn = (ID: number) => {
  connectClient({ getToken: () => `token of ${ID}` });
  store.dispatch(reduxUserInfoKestro.fulfilled({ UserInfo: { ID } } as never));
};

/** How many purchases the service has booked. */
let booked = 0;
const readBooked = jest.fn(async () => booked);
const coins: Deed = { key: 'coins', read: readBooked };
const order: Deed = { key: 'order:7', isFinal: true, before: null, read: async () => (booked ? 'paid' : null) };

/** The money is taken; the service learns of it after `delay` ms. Without an ending the system ends the app. */
function takeMoney(delay: number, ending?: PaymentOutcome['status']) {
  setTimeout(() => (booked += 1), delay);
  return ending ? Promise.resolve({ status: ending }) : new Promise<never>(() => {});
}

/** Times of a booking, in ms after the payment. A service that is very late is only just still waited for. */
const SOON = BOOKING_TIME - 500;
const LATE = 3 * BOOKING_TIME;
const VERY_LATE = REQUEST_TIME - 5000;

/** Lets something happen while the service is asked for bookings; a second call, during the inquiry after that. */
const duringInquiry = (happen: () => void) =>
  readBooked.mockImplementationOnce(async () => {
    happen();
    return booked;
  });

const pay = jest.fn<Promise<PaymentOutcome>, []>();

/** Presses the button, waits for some seconds and returns the outcome, if there is one by then. */
async function press(deed: Deed, seconds = 10): Promise<PaymentOutcome | undefined> {
  let outcome: PaymentOutcome | undefined;
  void payOnce([deed], pay).then((end) => (outcome = end));
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  return outcome;
}

/** Returns to the app from another one. */
async function comeBack() {
  mockWatchers.forEach((tell) => tell('active'));
  await jest.advanceTimersByTimeAsync(4000);
}

let agrees = false;
const questions = () => jest.mocked(notices.alert).mock.calls.map(([, question]) => question);

beforeEach(async () => {
  jest.useFakeTimers();
  await storage.clear();
  mockWatchers.clear();
  booked = 0;
  agrees = false;
  pay.mockReset().mockResolvedValue({ status: 'paid' });
  connectNotices({
    ...notices,
    showError: jest.fn(),
    showSuccess: jest.fn(),
    showWarn: jest.fn(),
    alert: jest.fn((_title, _message, answers = [], options) => {
      if (agrees) answers.at(-1)?.onPress?.();
      options?.onClosed?.();
    }),
    letCancelWhile: (work) => work(new AbortController().signal),
  });
  signIn(1);
});

const EARLIER = { status: 'paid', earlier: '上次的支付已到賬' };

describe.each([
  ['coins', coins],
  ['an order', order],
])('%s', (_, deed) => {
  test.each<[string, number, PaymentOutcome['status'] | undefined]>([
    ['the answer was lost', 0, 'unknown'],
    ['the payment app said "cancelled"', 0, 'cancelled'],
    ['"cancelled" came before the booking', SOON, 'cancelled'],
    ['the booking was late', LATE, 'cancelled'],
    ['the booking was very late', VERY_LATE, 'cancelled'],
    ['the system ended the app', SOON, undefined],
  ])('what was paid is not paid again, although %s', async (_mishap, delay, ending) => {
    pay.mockImplementation(() => takeMoney(delay, ending));
    await press(deed, 0.1);
    let last = await press(deed);
    // Until the booking each press ends as cancelled, since the user does not agree to pay again.
    for (let presses = 1; presses < 5 && last?.status === 'cancelled'; presses++) last = await press(deed);
    expect(last).toEqual(EARLIER);
    expect(pay).toHaveBeenCalledTimes(1);
  });
});

test.each([
  ['finds it', 0, async () => booked, EARLIER],
  ['comes before the booking', LATE, async () => booked, { status: 'cancelled' }],
  ['fails', 0, () => Promise.reject(new Error('no answer')), { status: 'unknown' }],
])('after a payment whose app has not answered, the inquiry %s', async (_, delay, answer, outcome) => {
  pay.mockImplementationOnce(() => {
    void takeMoney(delay);
    readBooked.mockImplementationOnce(answer);
    return findOutcome([coins]);
  });
  expect(await press(coins)).toEqual(outcome);
  const told = outcome.status === 'cancelled' ? [['尚未確認付款結果，若已付款請稍後查看']] : [];
  expect(jest.mocked(notices.showWarn).mock.calls).toEqual(told);
});

describe('a payment that the user makes only after a return from the payment app', () => {
  const reload = jest.fn();
  const onLate = jest.fn();
  /** Expects that the user, the balances and the screen have learnt of the payment so many times. */
  const expectTold = (times: number) =>
    [notices.showSuccess, reload, onLate].forEach((tell) => expect(tell).toHaveBeenCalledTimes(times));

  async function leaveUnpaid(deed: Deed) {
    pay.mockImplementationOnce(() => findOutcome([deed], { reload, onLate }));
    await press(deed);
    await comeBack();
    expectTold(0);
  }

  beforeEach(() => jest.clearAllMocks());
  afterEach(async () => {
    await jest.advanceTimersByTimeAsync(ARRIVAL_TIME);
    expect(mockWatchers.size).toBe(0);
  });

  test.each([
    ['coins', coins, { status: 'paid' }],
    ['an order', order, EARLIER],
  ])('is told once, although the app was left twice: %s', async (_, deed, next) => {
    // Slow answers, so that neither inquiry after the return could know that the other has found the payment.
    const slowRead: Deed['read'] = (about, before) => pause(100).then(() => deed.read(about, before));
    agrees = true;
    await leaveUnpaid({ ...deed, read: slowRead });
    await leaveUnpaid({ ...deed, read: slowRead });
    booked += 1;
    await comeBack();
    await comeBack();
    expectTold(1);
    expect(notices.showSuccess).toHaveBeenCalledWith(EARLIER.earlier);
    // Coins can be bought again, but an order is paid only once.
    expect(await press(deed)).toEqual(next);
  });

  test('is told by a press that comes before the answer of the services', async () => {
    await leaveUnpaid(coins);
    booked += 1;
    readBooked.mockImplementationOnce(() => pause(2000).then(() => booked));
    await comeBack();
    expect(await payAlone(() => press(coins))).toEqual(EARLIER);
    await comeBack();
    expectTold(0);
  });

  test('is told after another payment that is under way at the return', async () => {
    await leaveUnpaid(coins);
    booked += 1;
    void payAlone(() => pause(10_000));
    await comeBack();
    expectTold(0);
    await jest.advanceTimersByTimeAsync(10_000);
    expectTold(1);
  });

  test('is told even if only one of its deeds can be asked for', async () => {
    const purchase: Deed = { key: 'purchase', before: null, read: async () => booked || null };
    pay.mockImplementationOnce(() => findOutcome([order, purchase], { reload, onLate }));
    void payOnce([order, purchase], pay);
    await jest.advanceTimersByTimeAsync(10_000);
    booked += 1;
    jest.spyOn(purchase, 'read').mockRejectedValue(new Error('no answer'));
    await comeBack();
    await comeBack();
    expectTold(1);
  });

  test('is told once, although two orders were placed for it', async () => {
    agrees = true;
    let paidOrder: number | undefined;
    const pressFor = async (id: number) => {
      const deeds: Deed[] = [
        { ...order, key: `order:${id}`, read: async () => (paidOrder === id ? 'paid' : null) },
        { key: 'purchase', before: id, read: async (_, before) => (paidOrder === before ? 'paid' : null) },
      ];
      pay.mockImplementationOnce(() => findOutcome(deeds, { reload, onLate: () => onLate(id) }));
      void payOnce(deeds, pay);
      await jest.advanceTimersByTimeAsync(10_000);
    };
    await pressFor(7);
    await pressFor(8);
    paidOrder = 8;
    await comeBack();
    await comeBack();
    expect(onLate.mock.calls).toEqual([[8]]);
  });

  test('is asked for until its time is over, although the clock was set back', async () => {
    // Slow, or a loop that never ends would block the test run instead of failing.
    await leaveUnpaid({ ...coins, read: () => pause(1000).then(readBooked) });
    jest.setSystemTime(Date.now() - 3_600_000);
    await jest.advanceTimersByTimeAsync(ARRIVAL_TIME);
    readBooked.mockClear();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(readBooked).not.toHaveBeenCalled();
  });

  test('is told to no other user', async () => {
    await leaveUnpaid(coins);
    booked += 1;
    duringInquiry(() => signIn(2));
    await comeBack();
    await comeBack();
    expectTold(0);
    signIn(1);
    expect(await press(coins)).toEqual(EARLIER);
  });
});

test.each<[PaymentOutcome['status'], string[]]>([
  ['refused', []],
  ['cancelled', ['若你已付款，請稍候再查看']],
])('after a payment that was %s, the next press asks %j and pays', async (status, asked) => {
  agrees = true;
  pay.mockResolvedValueOnce({ status } as PaymentOutcome);
  await press(coins);
  expect(await press(coins)).toEqual({ status: 'paid' });
  expect(await press(coins)).toEqual({ status: 'paid' });
  expect(questions()).toEqual(asked);
  expect(pay).toHaveBeenCalledTimes(3);
});

test('after the system has ended the app, the user is asked, however long ago the payment app was opened', async () => {
  pay.mockImplementationOnce(() => new Promise(() => {}));
  await press(order, (2 * ARRIVAL_TIME) / 1000);
  expect(await press(order)).toEqual({ status: 'cancelled' });
  expect(questions()).toEqual(['若你已付款，請稍候再查看']);
  booked = 1;
  expect(await press(order)).toEqual(EARLIER);
  expect(pay).toHaveBeenCalledTimes(1);
});

test('what was paid is no answer to another purchase, which the next press pays', async () => {
  pay.mockImplementationOnce(() => takeMoney(0, 'cancelled'));
  await press({ ...coins, about: { HoneyPrice: 2 } });
  const other = { ...coins, about: { HoneyPrice: 50 } };
  expect(await press(other)).toEqual({ status: 'cancelled' });
  expect(questions()).toEqual([expect.stringContaining('這次的尚未提交')]);
  expect(await press(other)).toEqual({ status: 'paid' });
});

test('what arrives while the user is asked whether to pay again is not paid again', async () => {
  pay.mockResolvedValueOnce({ status: 'cancelled' });
  await press(coins);
  jest.mocked(notices.alert).mockImplementationOnce((_title, _message, answers = []) => {
    booked += 1;
    answers.at(-1)?.onPress?.();
  });
  expect(await press(coins)).toEqual(EARLIER);
  expect(pay).toHaveBeenCalledTimes(1);
});

test.each([
  ['that fails', new RequestError('overloaded', 503)],
  ['that does not come', Object.assign(new RequestError('too slow'), { name: 'TimeoutError' })],
])('a first payment needs no list of earlier ones %s; before the next the user is asked', async (_, failure) => {
  readBooked.mockRejectedValueOnce(failure);
  pay.mockResolvedValueOnce({ status: 'cancelled' });
  await press(coins);
  await jest.advanceTimersByTimeAsync(3_600_000);
  agrees = true;
  expect(await press(coins)).toEqual({ status: 'paid' });
  expect(questions()).toHaveLength(1);
});

test('without a connection no payment begins, so that the next press pays at once', async () => {
  readBooked.mockRejectedValueOnce(Object.assign(new RequestError('offline'), { name: 'ConnectionError' }));
  expect(await press(coins)).toEqual({ status: 'cancelled' });
  expect(pay).not.toHaveBeenCalled();
  expect(await press(coins, 0.1)).toEqual({ status: 'paid' });
  expect(questions()).toEqual([]);
});

test('after a lost answer a slow service is waited for, before the user may pay again', async () => {
  agrees = true;
  pay.mockImplementationOnce(() => takeMoney(VERY_LATE, 'unknown'));
  await press(coins, 1);
  expect(await press(coins, 30)).toEqual(EARLIER);
  expect(pay).toHaveBeenCalledTimes(1);
});

test.each<[string, (cancel: () => void) => void]>([
  ['between two inquiries', (cancel) => void setTimeout(cancel, BOOKING_TIME)],
  [
    'during the last inquiry',
    (cancel) => {
      // The service can then no longer carry out the request, so the wait ends with the second inquiry.
      duringInquiry(() => jest.setSystemTime(Date.now() + REQUEST_TIME));
      duringInquiry(cancel);
    },
  ],
])('cancelling the wait %s pays nothing', async (_, planCancelling) => {
  const stop = new AbortController();
  connectNotices({ ...notices, letCancelWhile: (work) => work(stop.signal) });
  pay.mockImplementationOnce(() => takeMoney(VERY_LATE, 'unknown'));
  await press(coins, 1);
  planCancelling(() => stop.abort());
  expect(await press(coins, 30)).toEqual({ status: 'cancelled' });
  expect(notices.showError).toHaveBeenCalledWith(expect.stringContaining('暫時無法確認是否成功'));
  expect(await press(coins)).toEqual(EARLIER);
  expect(pay).toHaveBeenCalledTimes(1);
});

test('nothing is paid while the service cannot be asked', async () => {
  pay.mockImplementation(() => takeMoney(0, 'cancelled'));
  await press(coins);
  readBooked.mockRejectedValueOnce(new Error('no answer'));
  expect(await press(coins)).toEqual({ status: 'cancelled' });
  expect(notices.showError).toHaveBeenCalledWith('網絡異常，請稍後再試');
  expect(await press(coins)).toEqual(EARLIER);
  expect(pay).toHaveBeenCalledTimes(1);
});

test('an order that is paid stays so, whatever the shop says; another user buys for himself', async () => {
  expect(await press(order)).toEqual({ status: 'paid' });
  expect(await press(order)).toEqual(EARLIER);
  signIn(2);
  expect(await press(order)).toEqual({ status: 'paid' });
  signIn(1);
  expect(await press(order)).toEqual(EARLIER);
  expect(pay).toHaveBeenCalledTimes(2);
});

test('a payment that outlives its login is looked for once its user is back', async () => {
  pay.mockImplementationOnce(() => takeMoney(5000, 'unknown'));
  await press(coins, 1);
  signIn(2);
  expect(await press(coins)).toEqual({ status: 'paid' });
  signIn(1);
  expect(await press(coins)).toEqual(EARLIER);
  expect(pay).toHaveBeenCalledTimes(2);
});

test("what the next user has bought is not taken for the first one's payment", async () => {
  pay.mockImplementationOnce(() => takeMoney(LATE, 'unknown'));
  await press(coins, 1);
  // The second press is still asking about the first payment when the next user signs in.
  await press(coins, 1);
  signIn(2);
  booked = 5;
  await jest.advanceTimersByTimeAsync(5000);
  signIn(1);
  booked = 0;
  await jest.advanceTimersByTimeAsync(5000);
  expect(await press(coins)).toEqual(EARLIER);
  expect(pay).toHaveBeenCalledTimes(1);
});
