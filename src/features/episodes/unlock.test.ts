import { apiClient } from '#/net/apiClient';
import type { VideoEpisode } from '#/net/contract/hall';
import { anEpisode, enciphered } from '#/net/episode.testing';
import { RequestError } from '#/net/RequestError';
import { storage } from '#/platform/files/storage';
import { pause } from '#/platform/pause';
import { connectSession } from '#/store/session';
import { reduxLogin } from '#/store/slices/authReducer';
import { store } from '#/store/store';
import { connectNotices, notices } from '#/utils/notices';
import { PERMISSION } from './episodes';
import { handleSelectedShortDramas, onBuyBulkShortPlay } from './unlock';

jest.mock('#/net/apiClient', () => ({ apiClient: { post: jest.fn(), get: jest.fn() } }));
jest.useFakeTimers();

const FETCHED = 'https://cdn/fetched';
let service: {
  TotalHoney: number;
  bought: number[];
  /** Path of the request that returns the addresses of bought episodes. */
  list: string;
  payments: unknown[];
  balanceDelays: number[];
};
let messages: string[];
/** Milliseconds that the simulated user takes to answer each question. */
let hesitations: number[];
const resourceId = 1;
// The payment is sent two seconds after the user's confirmation.
const BEFORE_PAYMENT = 1000;
const AFTER_PAYMENT = 9000;

const waitUntilDone = () => jest.advanceTimersByTimeAsync(20_000);

const coinEpisode = (SerialNO: number) => anEpisode(SerialNO, PERMISSION.coins);
const { ID: FIRST_ID, Price: PRICE } = coinEpisode(1);

async function answer(path: string, body: unknown) {
  if (path.endsWith('/Payment')) service.payments.push(body);
  if (path.endsWith('/AmountStat')) await pause(service.balanceDelays.shift() ?? 0);
  const URL = enciphered(FETCHED);
  const Videos = service.bought.map((ID) => ({ ID, URL }));
  if (path.endsWith(service.list)) return { Code: 1000, Resource: { Videos }, Data: Videos };
  // While this list is late, its episodes have no address.
  if (path.endsWith('/GetVideoPlayURLByResourceID')) return { Code: 1000, Data: [coinEpisode(1)] };
  return { Code: 1000, UserInfo: { ID: 7 }, Data: { TotalHoney: service.TotalHoney, URL } };
}

/** Requests an episode for a user who agrees to every question. */
const press = (episode: VideoEpisode, uri = '') => handleSelectedShortDramas({ resourceId, episode, uri });
async function ask(...request: Parameters<typeof press>) {
  const address = press(...request);
  await waitUntilDone();
  return address;
}

beforeEach(async () => {
  // Paid episodes stay stored for a day.
  await storage.clear();
  connectSession({ loginAtShop: async () => {} });
  service = { TotalHoney: PRICE, bought: [], list: '/GetShortPlayVideos', payments: [], balanceDelays: [] };
  messages = [];
  hesitations = [];
  jest.mocked(apiClient.post).mockImplementation((path, options) => answer(path, options?.body));
  connectNotices({
    ...notices,
    showWarn: (message) => messages.push(message),
    showError: (message) => messages.push(message),
    alert(_, message, actions) {
      messages.push(message);
      setTimeout(() => actions?.at(-1)?.onPress?.(), hesitations.shift());
    },
  });
  await store.dispatch(reduxLogin({ Token: 't' }));
});

test.each([
  ['a free one plays', 'free', 'known', 'known', []],
  ['a free one without an address is fetched', 'free', '', FETCHED, []],
  ['one for VIP does not play, even with an address', 'vip', 'known', undefined, ['當前視頻需要購買VIP才能觀看']],
  ['one for money does nothing', 'paid', '', undefined, []],
  ['a bought one plays without a question', 'coins', 'known', 'known', []],
] as const)('%s', async (_, permission, known, played, told) => {
  expect(await ask(anEpisode(1, PERMISSION[permission]), known)).toBe(played);
  expect([messages, service.payments]).toEqual([told, []]);
});

test.each([
  [PRICE, '解锁本集需消耗12.5金币', FETCHED, [{ Kind: 12, Channel: 'balance', VideoID: FIRST_ID }]],
  [PRICE - 1, '妳的金幣余額不足，無法觀看', undefined, []],
])('a coin episode, with a balance of %i, asks: %s', async (TotalHoney, question, played, payments) => {
  service.TotalHoney = TotalHoney;
  expect(await ask(coinEpisode(1))).toBe(played);
  expect([messages, service.payments]).toEqual([[question], payments]);
});

test.each(['/GetShortPlayVideos', '/GetVideoPlayURLByResourceID'])(
  'a coin episode that was bought on another phone plays without another payment if %s shows it',
  async (list) => {
    Object.assign(service, { list, bought: [FIRST_ID] });
    expect(await ask(coinEpisode(1))).toBe(FETCHED);
    expect([messages, service.payments]).toEqual([[], []]);
  },
);

test('an episode that was just paid for is not offered again while both lists are late', async () => {
  await ask(coinEpisode(1));
  expect(await ask(coinEpisode(1))).toBe(FETCHED);
  expect([messages.length, service.payments.length]).toEqual([1, 1]);
});

test('an episode that was just bought together with others is not offered again', async () => {
  service.TotalHoney = 2 * PRICE;
  void onBuyBulkShortPlay({ resourceId, videos: [coinEpisode(1), coinEpisode(2)] });
  await waitUntilDone();
  expect(await ask(coinEpisode(2))).toBe(FETCHED);
  expect([messages.length, service.payments.length]).toEqual([1, 1]);
});

test('episodes that were just bought one by one are not offered together', async () => {
  const videos = [coinEpisode(1), coinEpisode(2)];
  for (const episode of videos) await ask(episode);
  const bulk = onBuyBulkShortPlay({ resourceId, videos });
  await waitUntilDone();
  expect([await bulk, messages.length, service.payments.length]).toEqual([true, 2, 2]);
});

test.each([
  { balance: 0, answer: 0 },
  { balance: BEFORE_PAYMENT, answer: 0 },
  { balance: AFTER_PAYMENT, answer: 0 },
  { balance: 0, answer: AFTER_PAYMENT },
])('two presses pay once: second balance after $balance ms, second answer after $answer ms', async (second) => {
  service.balanceDelays = [0, second.balance];
  hesitations = [0, second.answer];
  void press(coinEpisode(1));
  await ask(coinEpisode(1));
  expect(service.payments).toHaveLength(1);
});

test.each([
  ['the last one is bought', 500, coinEpisode(2), [undefined, FETCHED]],
  ['the first one is bought if it has already asked', 1500, coinEpisode(1), [FETCHED, undefined]],
])('of two episodes that were pressed in a row, %s', async (_, interval, { ID: VideoID }, addresses) => {
  // The first one asks when its balance has come.
  service.balanceDelays = [1000];
  const first = press(coinEpisode(1));
  await jest.advanceTimersByTimeAsync(interval);
  const last = await ask(coinEpisode(2));
  expect([await first, last]).toEqual(addresses);
  expect([messages.length, service.payments]).toEqual([1, [expect.objectContaining({ VideoID })]]);
});

test.each([
  ['暫無播放資源', async () => ({ Code: 1000, Data: {} })],
  ['暫無播放資源', async () => ({})],
  ['播放地址加載失敗，請稍後再試', () => Promise.reject(new RequestError('no answer'))],
])('a free episode without an address shows %p', async (message, request) => {
  jest.mocked(apiClient.post).mockImplementation(request);
  expect(await ask(anEpisode(1, PERMISSION.free))).toBeUndefined();
  expect(messages).toEqual([message]);
});

test('when the address of a bought episode does not load, the message says that it is unlocked', async () => {
  jest.mocked(apiClient.post).mockImplementation(async (path, options) => {
    if (path.endsWith('/GetVideoPlayURL')) throw new RequestError('refused', 200, { Code: 1001, Msg: '系統繁忙' });
    return answer(path, options?.body);
  });
  expect(await ask(coinEpisode(1))).toBeUndefined();
  expect(messages.slice(1)).toEqual(['已解鎖，播放地址加載失敗，請稍後再試']);
});

test('if the login changes between the confirmation and the payment, nothing is paid', async () => {
  const address = press(coinEpisode(1));
  await jest.advanceTimersByTimeAsync(BEFORE_PAYMENT);
  expect(messages).toHaveLength(1);
  await store.dispatch(reduxLogin({ Token: 'another' }));
  await waitUntilDone();
  expect([await address, service.payments]).toEqual([undefined, []]);
});

test('a payment without an answer does not keep the next user from buying', async () => {
  jest.mocked(apiClient.post).mockImplementation((path, options) => {
    const answered = answer(path, options?.body);
    return path.endsWith('/Payment') && service.payments.length === 1 ? new Promise(() => {}) : answered;
  });
  void press(coinEpisode(1));
  await waitUntilDone();
  await store.dispatch(reduxLogin({ Token: 'another' }));
  expect(await ask(coinEpisode(2))).toBe(FETCHED);
  expect(service.payments).toHaveLength(2);
});

test('the address of a paid episode is requested again when the connection fails', async () => {
  let lost = false;
  jest.mocked(apiClient.post).mockImplementation((path, options) => {
    if (!service.payments.length || lost) return answer(path, options?.body);
    lost = true;
    return Promise.reject(new RequestError('no answer'));
  });
  expect(await ask(coinEpisode(1))).toBe(FETCHED);
  expect([lost, service.payments]).toEqual([true, [expect.anything()]]);
});
