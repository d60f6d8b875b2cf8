import { RequestError } from '#/net/RequestError';
import { storage } from '#/platform/files/storage';
import { KEY_DEEDS } from '#/utils/constants';
import { connectNotices, notices } from '#/utils/notices';
import { appStorage } from './appStorage';
import { BOOKING_TIME, type Deed, keepUntold, sendOnce } from './deeds';
import { reduxUserInfoKestro } from './slices/omuReducer';
import { store } from './store';

/** The fake clock moves by pauses, or when a test moves it. */
jest.mock('#/platform/pause', () => ({ pause: jest.advanceTimersByTimeAsync }));

/** Milliseconds after which a slow service carries out a request. */
const LATE = 3 * BOOKING_TIME;

/** The amounts that the service has carried out. */
let done: number[] = [];
let isReachable = true;

const read = async () => {
  if (!isReachable) throw new RequestError('no network');
  return done.length;
};
const withdrawal = (about?: object): Deed => ({ key: 'withdrawal', name: '提現', about, read });

/** Sends a withdrawal. With `delay`, its answer is lost, and the service carries it out that much later. */
async function withdraw(amount: number, { delay, ...about }: { delay?: number; [field: string]: unknown } = {}) {
  const sent = await sendOnce(withdrawal({ amount, ...about }), async () => {
    if (delay === undefined) return done.push(amount);
    if (delay < Infinity) setTimeout(() => done.push(amount), delay);
    isReachable = false;
    throw new RequestError('no answer');
  }).catch((failure: RequestError) => (failure.isTold ? 'held back' : 'unknown'));
  isReachable = true;
  if (typeof sent === 'string') return sent;
  return 'answer' in sent ? 'sent' : 'done before';
}

const alerts = () => jest.mocked(notices.alert).mock.calls.map(([, message]) => message);

beforeEach(async () => {
  jest.useFakeTimers();
  await storage.clear();
  done = [];
  connectNotices({ ...notices, alert: jest.fn() });
  store.dispatch(reduxUserInfoKestro.fulfilled({ UserInfo: { ID: 1 } } as never));
});

test.each([0, LATE])('a lost withdrawal carried out after %i ms holds back another amount once', async (delay) => {
  expect(await withdraw(10, { delay })).toBe('unknown');
  expect([await withdraw(25), done]).toEqual(['held back', [10]]);
  expect(alerts()).toEqual([expect.stringContaining('上次的提現已成功，這次的尚未提交')]);
  expect([await withdraw(25), done]).toEqual(['sent', [10, 25]]);
});

test('after a withdrawal that never arrived, another amount is sent, and only once', async () => {
  await withdraw(10, { delay: Infinity });
  expect(await withdraw(25, { delay: 0 })).toBe('unknown');
  expect([await withdraw(25), done]).toEqual(['done before', [25]]);
  expect(alerts()).toEqual([]);
});

test('a lost order does not count as placed because the one before it arrives late', async () => {
  const loseOrder = (amount: number, delay: number) =>
    sendOnce({ ...withdrawal({ amount }), isFree: true }, async () => {
      if (delay < Infinity) setTimeout(() => done.push(amount), delay);
      throw new RequestError('no answer');
    }).then(
      () => 'placed',
      () => 'unknown',
    );
  expect(await loseOrder(10, 1.5 * BOOKING_TIME)).toBe('unknown');
  expect(await loseOrder(25, Infinity)).toBe('unknown');
});

test('a withdrawal that succeeds while the next attempt waits for it is not repeated', async () => {
  const carryOut = () => new Promise((resolve) => setTimeout(() => resolve(done.push(10)), LATE));
  void sendOnce(withdrawal({ amount: 10 }), carryOut);
  await jest.advanceTimersByTimeAsync(1000);
  expect([await withdraw(10), done]).toEqual(['done before', [10]]);
});

test('a success of which the user was not told before the app ended is not repeated', async () => {
  await withdraw(10);
  void keepUntold();
  await jest.advanceTimersByTimeAsync(0);
  expect([await withdraw(10), done]).toEqual(['done before', [10]]);
});

test('a success of which the user was told is forgotten, but no newer attempt', async () => {
  await withdraw(10);
  const forget = keepUntold()!;
  await forget();
  // Attempts are told apart by their time.
  await jest.advanceTimersByTimeAsync(1);
  expect(await withdraw(10, { delay: 0 })).toBe('unknown');
  await forget();
  expect([await withdraw(10), done]).toEqual(['done before', [10, 10]]);
});

test('while the service leaves out earlier records, nothing counts as done and nothing is sent', async () => {
  done = [5];
  await withdraw(10, { delay: Infinity });
  done = [];
  expect([await withdraw(10), done]).toEqual(['unknown', []]);
  done = [5];
  expect([await withdraw(10), done]).toEqual(['sent', [5, 10]]);
});

test('an attempt is recognised by its fields, of which the secret ones are not stored', async () => {
  const secrets = { PayPassword: '424242', proof: { VerifyCode: '535353', token: '646464' } };
  await withdraw(10, { delay: 0, ...secrets, card: 2, note: undefined });
  const stored = await appStorage.getItem(`${KEY_DEEDS}1`);
  expect(stored).toContain('"card":2');
  expect(stored).not.toMatch(/424242|535353|646464/);
  expect(await withdraw(10, { card: 2, proof: {}, PayPassword: '000000' })).toBe('done before');
});

test('an attempt that a full phone cannot store still counts', async () => {
  const write = jest.spyOn(appStorage, 'setItem').mockRejectedValue(new Error('full'));
  await withdraw(10, { delay: 0 });
  write.mockRestore();
  expect([await withdraw(10), done]).toEqual(['done before', [10]]);
});

const storeEntry = (at: number) =>
  appStorage.setItem(`${KEY_DEEDS}1`, { withdrawal: { before: null, state: 'unknown', at } });

test('a stored attempt without an amount counts as another one', async () => {
  await storeEntry(Date.now());
  done = [10];
  expect([await withdraw(10), await withdraw(10)]).toEqual(['held back', 'sent']);
});

test('a stored attempt with a time in the future causes no wait', async () => {
  const now = Date.now();
  await storeEntry(now + 3_600_000);
  expect(await withdraw(10)).toBe('sent');
  expect(Date.now()).toBe(now);
});
