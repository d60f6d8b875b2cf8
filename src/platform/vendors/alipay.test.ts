import type * as real from './alipay';

type Listener = (event: string) => void;
type Answer = { resultStatus: string } | null;

/** A phone on which Alipay opens in front of the app. */
const mockPhone = {
  watchers: new Set<Listener>(),
  listeners: new Set<Listener>(),
  show: (state: string) => mockPhone.watchers.forEach((tell) => tell(state)),
  open: (address: string) => mockPhone.listeners.forEach((tell) => tell(address)),
  /** Android's SDK answers itself. */
  answer: (_: Answer) => {},
};
const mockListen = (listeners: Set<Listener>) => (listener: Listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

jest.mock('expo', () => ({
  requireNativeModule: () => ({
    pay: () => new Promise((resolve) => (mockPhone.answer = resolve)),
    // The SDK of iPhones is silent about addresses that are not Alipay's.
    readAnswer: (address: string) =>
      new Promise((resolve) => {
        const [, resultStatus] = /^zavorevod:\/\/safepay\/\?(\d+)$/.exec(address) ?? [];
        if (resultStatus) resolve({ resultStatus });
      }),
  }),
}));
jest.mock('../lifecycle/appState', () => ({ onAppState: mockListen(mockPhone.watchers) }));
jest.mock('../connections/links', () => ({ onLink: mockListen(mockPhone.listeners) }));

// The extension `.ts` is needed, or Jest would load the sandbox's version.
const { AliPay } = jest.requireActual<typeof real>('./alipay.ts');

const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

jest.useFakeTimers();
afterEach(() => expect([mockPhone.watchers.size, mockPhone.listeners.size, jest.getTimerCount()]).toEqual([0, 0, 0]));

test.each([
  ['Android', () => mockPhone.answer({ resultStatus: '9000' })],
  ['an iPhone', () => mockPhone.open('zavorevod://safepay/?9000')],
])('on %s a payment ends with the answer, however long the user takes', async (_, answer) => {
  const paying = AliPay('order');
  mockPhone.show('background');
  await wait(600_000);
  mockPhone.show('active');
  await wait(2000);
  answer();
  expect(await paying).toEqual({ resultStatus: '9000' });
});

test('a payment ends without an answer once the user has returned, and a late answer does not end the next one', async () => {
  const first = AliPay('first');
  const answerLate = mockPhone.answer;
  mockPhone.show('background');
  mockPhone.show('active');
  mockPhone.open('vazirod://elsewhere');
  mockPhone.open('zavorevod://unknown');
  await wait(3000);
  expect(await first).toBeNull();

  const second = AliPay('second');
  answerLate({ resultStatus: '9000' });
  await wait(0);
  mockPhone.answer({ resultStatus: '4000' });
  expect(await second).toEqual({ resultStatus: '4000' });
});

test('on an iPhone, an answer that may be that of an earlier payment does not count', async () => {
  async function payAndReturn(address: string) {
    const paying = AliPay('order');
    mockPhone.show('background');
    mockPhone.show('active');
    mockPhone.open(address);
    await wait(3000);
    return paying;
  }
  expect(await payAndReturn('vazirod://elsewhere')).toBeNull();
  await wait(200_000);
  expect(await payAndReturn('zavorevod://safepay/?9000')).toBeNull();
  await wait(100_000);
  expect(await payAndReturn('zavorevod://safepay/?9000')).toEqual({ resultStatus: '9000' });
});

test('a look into the app and back does not end a payment, and an SDK without an answer does', async () => {
  const paying = AliPay('order');
  for (const state of ['background', 'active', 'background']) {
    mockPhone.show(state);
    await wait(2000);
  }
  await wait(10_000);
  mockPhone.answer(null);
  expect(await paying).toBeNull();
});
