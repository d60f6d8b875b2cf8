import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { goToLiveDetail, goToLiveRoom, handleOpenLive } from './goToLive';
import type { LiveFeedItem } from './liveFeedItem';
import { LIVE_KIND, LIVE_STATUS } from './liveStatus';

const ANCHOR = 7;
const mockSeen: unknown[] = [];
const mockState = { authReducer: { isLogin: false }, userReducer: { userData: '' as '' | { id: number } } };
let mockIsVip = false;
const mockInfo = jest.fn((): Promise<unknown> => Promise.reject(new Error('offline')));

jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));
jest.mock('#/features/account/membership', () => ({
  isUserPending: () => false,
  isShopUserPending: () => false,
  isValidVip: () => mockIsVip,
}));
jest.mock('#/navigation', () => {
  const open = (name: string) => mockSeen.push(name);
  return { toPush: open, toNavigate: open, frontRoute: () => undefined };
});
jest.mock('#/net/endpoints/live', () => ({ getLivePlayerInfo: () => mockInfo() }));
jest.mock('#/components/overlays/Toast', () => ({
  Toast: { showWarn: (text: string) => mockSeen.push(text), showLoadingWhile: (work: () => unknown) => work() },
}));
jest.mock('#/components/overlays/Alert', () => ({
  Alert: { alert: (_: string, question: string) => mockSeen.push(question) },
}));

const room = (kind: number | undefined, status: number) => ({ id: 1, userId: ANCHOR, kind, status }) as LivePlayerRoom;

async function outcome(action: () => unknown) {
  await action();
  return mockSeen.splice(0).join();
}

const press = (kind: number | undefined, status: number) => outcome(() => goToLiveDetail(room(kind, status)));

test.each([
  ['notice', 'liveNoticeInfo', '敬請期待'],
  ['living', 'livePlayer', 'livePlayerGift'],
  ['ended', '', ''],
  ['replay', 'livePlayerRecord', 'livePlayerRecordGift'],
  ['resting', '', 'liveAnchorUserinfo'],
] as const)('in the state %s, a room that sells products opens %p, others %p', async (state, shopScreen, screen) => {
  const status = LIVE_STATUS[state];
  expect(await press(LIVE_KIND.shop, status)).toBe(shopScreen);
  expect(await press(LIVE_KIND.entertainment, status)).toBe(screen);
  expect(await press(undefined, status)).toBe(screen);
});

test('only `goToLiveDetail` opens the profile of an entertainer whose live is paused', async () =>
  expect(await outcome(() => goToLiveRoom(room(LIVE_KIND.entertainment, LIVE_STATUS.resting)))).toBe(''));

test('an announced live that has begun since its list was loaded opens', async () => {
  mockInfo.mockResolvedValueOnce({ status: LIVE_STATUS.living });
  expect(await press(LIVE_KIND.entertainment, LIVE_STATUS.notice)).toBe('livePlayerGift');
});

test('a press on the own announced live asks to start it, or opens its notice if it sells products', async () => {
  mockState.userReducer.userData = { id: ANCHOR };
  expect(await press(LIVE_KIND.shop, LIVE_STATUS.notice)).toBe('liveNoticeInfo');
  expect(await press(LIVE_KIND.entertainment, LIVE_STATUS.notice)).toBe('確認開始直播？');
  mockState.userReducer.userData = '';
});

test.each([
  [{ permission: 1 }, 'another user', 'LiveDetail'],
  [{ permission: 2 }, 'another user', 'vip'],
  [{ permission: 2 }, 'a VIP', 'LiveDetail'],
  [{ permission: 1, record: room(LIVE_KIND.shop, LIVE_STATUS.living) }, 'another user', 'livePlayer'],
  [{ permission: 1, record: room(undefined, LIVE_STATUS.living) }, 'another user', ''],
])('for the feed item %j, %s sees %p', async (item, viewer, name) => {
  mockIsVip = viewer === 'a VIP';
  expect(await outcome(() => handleOpenLive(item as LiveFeedItem))).toBe(name);
});
