import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { goToLiveDetail, goToLiveRoom, handleOpenLive } from './goToLive';
import type { LiveFeedItem } from './liveFeedItem';
import { LIVE_KIND, LIVE_STATUS } from './liveStatus';

const ANCHOR = 7;
/** Opened routes, toasts and questions. */
const mockSeen: unknown[] = [];
const mockState = { authReducer: { isLogin: false }, userReducer: { userData: '' as '' | { id: number } } };
let mockIsVip = false;
let mockInfo = (): Promise<unknown> => Promise.reject(new Error('offline'));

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

/** What the rooms of a kind open in each of these states. */
async function opened(kind: number | undefined, states: number[]) {
  const names = [];
  for (const status of states) names.push(await outcome(() => goToLiveDetail(room(kind, status))));
  return names;
}

test.each([
  [LIVE_KIND.shop, ['liveNoticeInfo', 'livePlayer', '', 'livePlayerRecord', '']],
  [LIVE_KIND.entertainment, ['敬請期待', 'livePlayerGift', '', 'livePlayerRecordGift', 'liveAnchorUserinfo']],
  [undefined, ['敬請期待', 'livePlayerGift', '', 'livePlayerRecordGift', 'liveAnchorUserinfo']],
])('a room of kind %s opens by its status', async (kind, names) => {
  const { notice, living, ended, replay, resting } = LIVE_STATUS;
  expect(await opened(kind, [notice, living, ended, replay, resting])).toEqual(names);
  expect(await outcome(() => goToLiveRoom(room(kind, resting)))).toBe('');
});

test('an announced live that has begun since its list was loaded opens', async () => {
  mockInfo = async () => ({ status: LIVE_STATUS.living });
  expect(await opened(LIVE_KIND.entertainment, [LIVE_STATUS.notice])).toEqual(['livePlayerGift']);
});

test('a press on the own announced live asks to start it, or opens its notice if it sells products', async () => {
  mockState.userReducer.userData = { id: ANCHOR };
  expect(await opened(LIVE_KIND.shop, [LIVE_STATUS.notice])).toEqual(['liveNoticeInfo']);
  expect(await opened(LIVE_KIND.entertainment, [LIVE_STATUS.notice])).toEqual(['確認開始直播？']);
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
