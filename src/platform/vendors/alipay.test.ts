import type * as real from './alipay';

type Listener = (event: string) => void;

/** A phone on which Alipay opens in front of the app. */
const mockPhone = {
  stateListeners: new Set<Listener>(),
  linkListeners: new Set<Listener>(),
  setState: (state: string) => mockPhone.stateListeners.forEach((tell) => tell(state)),
  openLink: (address: string) => mockPhone.linkListeners.forEach((tell) => tell(address)),
  /** Ends the call of the SDK, as on Android; iPhones get the answer with a link. */
  answer: (_: { resultStatus: string } | null) => {},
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
jest.mock('../lifecycle/appState', () => ({ onAppState: mockListen(mockPhone.stateListeners) }));
jest.mock('../connections/links', () => ({ onLink: mockListen(mockPhone.linkListeners) }));

// The extension `.ts` is needed, or Jest would load the sandbox's version.
const { AliPay } = jest.requireActual<typeof real>('./alipay.ts');

const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

/** Milliseconds in the app that are too short to count as the user's return. */
const SHORT_LOOK = 2000;

jest.useFakeTimers();
afterEach(() =>
  expect([mockPhone.stateListeners.size, mockPhone.linkListeners.size, jest.getTimerCount()]).toEqual([0, 0, 0]),
);

test.each([
  ['Android', () => mockPhone.answer({ resultStatus: '9000' })],
  ['an iPhone', () => mockPhone.openLink('zavorevod://safepay/?9000')],
])('on %s a payment ends with the answer, however long the user takes', async (_, answer) => {
  const paying = AliPay('order');
  mockPhone.setState('background');
  await wait(600_000);
  mockPhone.setState('active');
  await wait(SHORT_LOOK);
  answer();
  expect(await paying).toEqual({ resultStatus: '9000' });
});

test('a payment ends without an answer once the user has returned, and a late answer does not end the next one', async () => {
  const first = AliPay('first');
  const answerLate = mockPhone.answer;
  mockPhone.setState('background');
  mockPhone.setState('active');
  mockPhone.openLink('vazirod://elsewhere');
  mockPhone.openLink('zavorevod://unknown');
  await wait(3000);
  expect(await first).toBeNull();

  const second = AliPay('second');
  answerLate({ resultStatus: '9000' });
  await wait(0);
  mockPhone.answer({ resultStatus: '4000' });
  expect(await second).toEqual({ resultStatus: '4000' });
});

test('an iPhone ignores answers for five minutes after an unanswered payment, as they may belong to it', async () => {
  async function payAndReturn(address: string) {
    const paying = AliPay('order');
    mockPhone.setState('background');
    mockPhone.setState('active');
    mockPhone.openLink(address);
    await wait(3000);
    return paying;
  }
  expect(await payAndReturn('vazirod://elsewhere')).toBeNull();
  await wait(200_000);
  expect(await payAndReturn('zavorevod://safepay/?9000')).toBeNull();
  await wait(100_000);
  expect(await payAndReturn('zavorevod://safepay/?9000')).toEqual({ resultStatus: '9000' });
});

test('a short look into the app does not end a payment, but an empty answer of the SDK does', async () => {
  const paying = AliPay('order');
  for (const state of ['background', 'active', 'background']) {
    mockPhone.setState(state);
    await wait(SHORT_LOOK);
  }
  await wait(10_000);
  mockPhone.answer(null);
  expect(await paying).toBeNull();
});
