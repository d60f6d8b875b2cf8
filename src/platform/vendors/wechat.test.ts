import type * as real from './wechat';

type Listener = (event: unknown) => void;

/** Most bytes that WeChat's SDK takes; the thumbnail is Base64. */
const mockLimits = Object.entries({ title: 512, description: 1024, thumbnail: (32 * 1024 * 4) / 3 });

/** A phone on which WeChat opens in front of the app. */
const mockPhone = {
  state: 'active',
  stateListeners: new Set<Listener>(),
  answerListeners: new Set<Listener>(),
  hasWeChat: true,
  sent: [] as Record<string, string>[],
  setState(state: string) {
    mockPhone.state = state;
    mockPhone.stateListeners.forEach((tell) => tell(state));
  },
  async openWeChat(content: Record<string, string>) {
    const isTooLarge = mockLimits.some(([key, most]) => Buffer.byteLength(content[key] ?? '') > most);
    if (!mockPhone.hasWeChat || isTooLarge) return false;
    mockPhone.sent.push(content);
    mockPhone.setState('background');
    return true;
  },
  answerAndReturn(request: string, errCode: number, prepayId?: string) {
    mockPhone.answerListeners.forEach((tell) => tell({ request, errCode, prepayId }));
    mockPhone.setState('active');
  },
};
const mockListen = (listeners: Set<Listener>, listener: Listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

jest.mock('expo', () => ({
  requireNativeModule: () => ({
    addListener: (_: string, listener: Listener) => ({ remove: mockListen(mockPhone.answerListeners, listener) }),
    pay: mockPhone.openWeChat,
    share: (_: number, content: Record<string, string>) => mockPhone.openWeChat(content),
  }),
}));
jest.mock('../lifecycle/appState', () => ({
  getAppState: () => mockPhone.state,
  onAppState: (listener: Listener) => mockListen(mockPhone.stateListeners, listener),
}));
/** A picture whose file grows with its width. */
jest.mock('../media/savePicture', () => ({
  savePicture: async (address: string, { width }: { width: number }) => {
    if (address.endsWith('missing')) throw new Error('not found');
    return { base64: 'x'.repeat(width * 500) };
  },
}));

// The extension `.ts` is needed, or Jest would load the sandbox's version.
const { wechat, onWeChatResponse } = jest.requireActual<typeof real>('./wechat.ts');

const order = { partnerId: '1', prepayId: '2', nonceStr: '3', timeStamp: '4', package: '5', sign: '6' };
const card = { title: '茶', webpageUrl: 'https://a.b' };

const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
const MINUTE = 60_000;
const returnOnly = () => mockPhone.setState('active');
/** As on an iPhone, the answer does not name its payment. */
const succeed = () => mockPhone.answerAndReturn('pay', 0);

/** Pays, returns to the app and stays there until the payment ends even without an answer. */
async function payAndReturn(comeBack: () => void) {
  const paying = wechat.pay(order);
  await wait(0);
  comeBack();
  await wait(3000);
  return paying;
}

jest.useFakeTimers();
afterEach(() => expect([mockPhone.stateListeners.size, mockPhone.answerListeners.size]).toEqual([0, 0]));

test('a payment ends with the answer of WeChat, however long it takes', async () => {
  const paying = wechat.pay(order);
  await wait(10 * MINUTE);
  mockPhone.answerAndReturn('pay', -1);
  expect(await paying).toMatchObject({ errCode: -1 });
});

test('a late answer to a payment is heard, but ends no other request', async () => {
  expect(await payAndReturn(returnOnly)).toEqual({});
  const heard = jest.fn();
  const stop = onWeChatResponse(heard);
  const sharing = wechat.share(card);
  await wait(0);
  succeed();
  expect(heard.mock.calls).toEqual([[{ type: 'PayReq.Resp', errCode: 0 }]]);
  mockPhone.answerAndReturn('share', -4);
  expect(await sharing).toMatchObject({ errCode: -4 });
  stop();
});

test('a new payment ends the pending one, whose late answer is ignored', async () => {
  const first = wechat.pay(order);
  await wait(0);
  const second = wechat.pay(order);
  expect(await first).toEqual({});
  mockPhone.answerAndReturn('pay', 0, 'of the first');
  mockPhone.answerAndReturn('pay', -1, order.prepayId);
  expect(await second).toMatchObject({ errCode: -1 });
});

test('an iPhone ignores answers for five minutes after an unanswered payment, as they may belong to it', async () => {
  expect(await payAndReturn(returnOnly)).toEqual({});
  await wait(4 * MINUTE);
  expect(await payAndReturn(succeed)).toEqual({});
  // Five minutes after the first payment; the ignored answer has not begun another five.
  await wait(MINUTE);
  expect(await payAndReturn(succeed)).toMatchObject({ errCode: 0 });
});

test('answers count again once the clock was set back after an unanswered payment', async () => {
  expect(await payAndReturn(returnOnly)).toEqual({});
  jest.setSystemTime(Date.now() - 60 * MINUTE);
  expect(await payAndReturn(succeed)).toMatchObject({ errCode: 0 });
});

test('a request fails if WeChat does not open', async () => {
  jest.replaceProperty(mockPhone, 'hasWeChat', false);
  await expect(wechat.pay(order)).rejects.toThrow('WeChat has not opened');
  jest.restoreAllMocks();
});

test.each([
  ['empty texts in place of null', { title: null!, description: null! }, { title: '' }],
  ['a text of at most 1024 bytes', { description: '茶'.repeat(400) }, { description: '茶'.repeat(341) }],
  // Its width of 240 px is halved twice.
  ['a smaller thumbnail', { thumbImageUrl: 'https://a.b/c' }, { thumbnail: 'x'.repeat(60 * 500) }],
  ['no thumbnail if that is missing', { thumbImageUrl: 'https://a.b/missing' }, {}],
])('a card is shared with %s', async (_, content, sent) => {
  const sharing = wechat.share({ ...card, ...content });
  await wait(0);
  mockPhone.answerAndReturn('share', 0);
  expect(await sharing).toMatchObject({ errCode: 0 });
  expect(mockPhone.sent.at(-1)).toEqual({ ...card, description: '', ...sent });
});
