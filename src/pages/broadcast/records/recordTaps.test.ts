import type { LiveKind, LivePlayerRoom } from '#/net/contract/liveRooms';
import { tapsOf } from './recordTaps';

jest.mock('#/navigation', () => ({ toPush: (...target: unknown[]) => target }));

const callBackRefresh = () => {};
const FRESH = { liveId: '7' };
const RUNNING = { liveId: '7', isContinue: true };
const REPLAY = { id: 7, status: 4 };

test.each<[LiveKind, number, unknown, unknown]>([
  [1, 0, ['liveNoticeInfoMe', { id: 7, callBackRefresh }], ['livePusher', FRESH]],
  [1, 2, ['livePusher', RUNNING], ['livePusher', RUNNING]],
  [1, 3, undefined, undefined],
  [1, 4, ['livePlayerRecord', REPLAY], ['livePlayerRecord', REPLAY]],
  [2, 0, undefined, ['livePusherGift', FRESH]],
  [2, 2, ['livePusherGift', RUNNING], ['livePusherGift', RUNNING]],
  [2, 4, ['livePlayerRecordGift', REPLAY], ['livePlayerRecordGift', REPLAY]],
  [2, 5, undefined, ['livePusherGift', FRESH]],
])('where a record of kind %d and status %d leads', (kind, status, byInfo, byButton) => {
  const { onInfo, onButton } = tapsOf({ id: 7, status } as LivePlayerRoom, kind, callBackRefresh);
  expect([onInfo?.(), onButton?.()]).toEqual([byInfo, byButton]);
});
