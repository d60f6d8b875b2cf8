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

/** Milliseconds in the app after which the user counts as returned. */
const PATIENCE = 3000;
const MINUTE = 60_000;
const ELSEWHERE = 'vazirod://elsewhere';
const PAID = 'zavorevod://safepay/?9000';

/** Pays, returns to the app by a link and stays there. */
async function payAndReturn(link: string) {
  const paying = AliPay('order');
  mockPhone.setState('background');
  mockPhone.setState('active');
  mockPhone.openLink(link);
  await wait(PATIENCE);
  return paying;
}

jest.useFakeTimers();
afterEach(() =>
  expect([mockPhone.stateListeners.size, mockPhone.linkListeners.size, jest.getTimerCount()]).toEqual([0, 0, 0]),
);

test.each([
  ['Android', () => mockPhone.answer({ resultStatus: '9000' })],
  ['an iPhone', () => mockPhone.openLink(PAID)],
])('on %s a payment ends with the answer, however long the user takes', async (_, answer) => {
  const paying = AliPay('order');
  mockPhone.setState('background');
  await wait(10 * MINUTE);
  mockPhone.setState('active');
  await wait(PATIENCE - 1);
  answer();
  expect(await paying).toEqual({ resultStatus: '9000' });
});

test.each([ELSEWHERE, 'zavorevod://unknown'])('a return by %s ends a payment without an answer', async (link) => {
  expect(await payAndReturn(link)).toBeNull();
});

test('a late answer does not end the next payment', async () => {
  await payAndReturn(ELSEWHERE);
  const answerLate = mockPhone.answer;
  const next = AliPay('next');
  answerLate({ resultStatus: '9000' });
  await wait(0);
  mockPhone.answer({ resultStatus: '4000' });
  expect(await next).toEqual({ resultStatus: '4000' });
});

test('an iPhone ignores answers for five minutes after an unanswered payment, as they may belong to it', async () => {
  expect(await payAndReturn(ELSEWHERE)).toBeNull();
  await wait(4 * MINUTE);
  expect(await payAndReturn(PAID)).toBeNull();
  await wait(MINUTE);
  expect(await payAndReturn(PAID)).toEqual({ resultStatus: '9000' });
});

test('a short look into the app does not end a payment', async () => {
  const paying = AliPay('order');
  for (const state of ['background', 'active', 'background']) {
    mockPhone.setState(state);
    await wait(PATIENCE - 1);
  }
  mockPhone.answer({ resultStatus: '9000' });
  expect(await paying).toEqual({ resultStatus: '9000' });
});

test('an empty answer of the SDK ends a payment', async () => {
  const paying = AliPay('order');
  mockPhone.answer(null);
  expect(await paying).toBeNull();
});
