import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { goToLiveDetail, goToLiveRoom, handleOpenLive } from './goToLive';
import type { LiveFeedItem } from './liveFeedItem';

const ANCHOR = 7;
const mockSeen: unknown[] = [];
const mockState = { userReducer: { userData: '' as '' | { id: number } }, isVip: false };

jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));
jest.mock('#/features/account/membership', () => ({ isValidVip: () => mockState.isVip }));
jest.mock('#/navigation', () => {
  const open = (name: string) => mockSeen.push(name);
  return { toPush: open, toNavigate: open };
});
jest.mock('#/components/overlays/Toast', () => ({ Toast: { showWarn: (text: string) => mockSeen.push(text) } }));
jest.mock('#/components/overlays/Alert', () => ({
  Alert: { alert: (_: string, question: string) => mockSeen.push(question) },
}));

const room = (kind: number | undefined, status: number) => ({ id: 1, userId: ANCHOR, kind, status }) as LivePlayerRoom;

function outcome(action: () => void) {
  action();
  return mockSeen.splice(0).join();
}

test.each([
  [1, ['liveNoticeInfo', 'livePlayer', '', 'livePlayerRecord', '']],
  [2, ['敬請期待', 'livePlayerGift', '', 'livePlayerRecordGift', 'liveAnchorUserinfo']],
  [undefined, ['敬請期待', 'livePlayerGift', '', 'livePlayerRecordGift', 'liveAnchorUserinfo']],
])('a room of kind %s opens by its status', (kind, opened) => {
  expect([0, 2, 3, 4, 5].map((status) => outcome(() => goToLiveDetail(room(kind, status))))).toEqual(opened);
  expect(outcome(() => goToLiveRoom(room(kind, 5)))).toBe('');
});

test('only the own entertainment notice offers the start', () => {
  mockState.userReducer.userData = { id: ANCHOR };
  expect([1, 2].map((kind) => outcome(() => goToLiveDetail(room(kind, 0))))).toEqual([
    'liveNoticeInfo',
    '確認開始直播？',
  ]);
});

test.each([
  [{ permission: 1 }, false, 'LiveDetail'],
  [{ permission: 2 }, false, 'vip'],
  [{ permission: 2 }, true, 'LiveDetail'],
  [{ permission: 1, record: room(1, 2) }, false, 'livePlayer'],
  [{ permission: 1, record: room(undefined, 2) }, false, ''],
])('a feed opens %j for a VIP (%s) as %s', (item, isVip, opened) => {
  mockState.isVip = isVip;
  expect(outcome(() => handleOpenLive(item as LiveFeedItem))).toBe(opened);
});
