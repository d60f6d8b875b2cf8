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

let service: {
  TotalHoney: number;
  bought: number[];
  /** Path of the request that returns the addresses of bought episodes. */
  list: string;
  payments: unknown[];
  balanceDelays: number[];
  URL: string;
};
let messages: string[];
/** Milliseconds that the simulated user takes to answer each question. */
let hesitations: number[];
const resourceId = 1;

const waitUntilDone = () => jest.advanceTimersByTimeAsync(20_000);

const coinEpisode = (SerialNO: number) => anEpisode(SerialNO, PERMISSION.coins);
const { ID: FIRST_ID, Price: PRICE } = coinEpisode(1);

async function answer(path: string, body: unknown) {
  if (path.endsWith('/Payment')) service.payments.push(body);
  if (path.endsWith('/AmountStat')) await pause(service.balanceDelays.shift() ?? 0);
  const URL = enciphered(service.URL);
  const Videos = service.bought.map((ID) => ({ ID, URL }));
  if (path.endsWith(service.list)) return { Code: 1000, Resource: { Videos }, Data: Videos };
  // While this list is late, its episodes have no address.
  if (path.endsWith('/GetVideoPlayURLByResourceID')) return { Code: 1000, Data: [coinEpisode(1)] };
  return { Code: 1000, UserInfo: { ID: 7 }, Data: { TotalHoney: service.TotalHoney, URL } };
}

/** Requests an episode for a user who agrees to every question. */
async function ask(episode: VideoEpisode, uri = '', presses = 1) {
  const press = () => handleSelectedShortDramas({ resourceId, episode, uri });
  const addresses = Promise.all(Array.from({ length: presses }, press));
  await waitUntilDone();
  return (await addresses)[0];
}

beforeEach(async () => {
  // Paid episodes stay stored for a day.
  await storage.clear();
  connectSession({ loginAtShop: async () => {} });
  const list = '/GetShortPlayVideos';
  service = { TotalHoney: PRICE, bought: [], list, payments: [], balanceDelays: [], URL: 'https://cdn/fetched' };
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
  ['a free one without an address is fetched', 'free', '', 'https://cdn/fetched', []],
  ['one for VIP does not play, even with an address', 'vip', 'known', undefined, ['當前視頻需要購買VIP才能觀看']],
  ['one for money does nothing', 'paid', '', undefined, []],
  ['a bought one plays without a question', 'coins', 'known', 'known', []],
] as const)('%s', async (_, permission, known, played, told) => {
  expect(await ask(anEpisode(1, PERMISSION[permission]), known)).toBe(played);
  expect([messages, service.payments]).toEqual([told, []]);
});

test.each([
  [PRICE, '解锁本集需消耗12.5金币', 'https://cdn/fetched', [{ Kind: 12, Channel: 'balance', VideoID: FIRST_ID }]],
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
    expect(await ask(coinEpisode(1))).toBe('https://cdn/fetched');
    expect([messages, service.payments]).toEqual([[], []]);
  },
);

test('an episode that was just paid for is not offered again while both lists are late', async () => {
  await ask(coinEpisode(1));
  expect(await ask(coinEpisode(1))).toBe('https://cdn/fetched');
  expect([messages.length, service.payments.length]).toEqual([1, 1]);
});

test('an episode that was just bought together with others is not offered again', async () => {
  service.TotalHoney = 2 * PRICE;
  void onBuyBulkShortPlay({ resourceId, videos: [coinEpisode(1), coinEpisode(2)] });
  await waitUntilDone();
  expect(await ask(coinEpisode(2))).toBe('https://cdn/fetched');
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
  ['gets its balance together with the first', [0, 0], []],
  ['gets its balance before the first is paid', [0, 1000], []],
  ['gets its balance after the first is paid', [0, 9000], []],
  ['is confirmed after the first is paid', [0, 0], [0, 9000]],
])('two presses pay once if the second %s', async (_, balanceDelays, answerDelays) => {
  service.balanceDelays = balanceDelays;
  hesitations = answerDelays;
  await ask(coinEpisode(1), '', 2);
  expect(service.payments).toHaveLength(1);
});

test.each([
  ['the last one is bought', 500, coinEpisode(2), [undefined, 'https://cdn/fetched']],
  ['the first one is bought if it has already asked', 1500, coinEpisode(1), ['https://cdn/fetched', undefined]],
])('of two episodes that were pressed in a row, %s', async (_, interval, { ID: VideoID }, addresses) => {
  service.balanceDelays = [1000];
  const first = handleSelectedShortDramas({ resourceId, episode: coinEpisode(1), uri: '' });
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
  const address = handleSelectedShortDramas({ resourceId, episode: coinEpisode(1), uri: '' });
  // The payment is sent two seconds after the confirmation.
  await jest.advanceTimersByTimeAsync(1000);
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
  void handleSelectedShortDramas({ resourceId, episode: coinEpisode(1), uri: '' });
  await waitUntilDone();
  await store.dispatch(reduxLogin({ Token: 'another' }));
  expect(await ask(coinEpisode(2))).toBe('https://cdn/fetched');
  expect(service.payments).toHaveLength(2);
});

test('the address of a paid episode is requested again when the connection fails', async () => {
  let lost = false;
  jest.mocked(apiClient.post).mockImplementation((path, options) => {
    if (service.payments.length && !lost) {
      lost = true;
      return Promise.reject(new RequestError('no answer'));
    }
    return answer(path, options?.body);
  });
  expect(await ask(coinEpisode(1))).toBe('https://cdn/fetched');
  expect([lost, service.payments]).toEqual([true, [expect.anything()]]);
});
