import { LIVE_KIND, LIVE_STATUS } from '#/features/liveRoom';
import type { LiveKind, LivePlayerRoom } from '#/net/contract/liveRooms';
import { tapsOf } from './recordTaps';

jest.mock('#/navigation', () => ({ toPush: (...target: unknown[]) => target }));

const { shop, entertainment } = LIVE_KIND;
const { notice, living, ended, replay, resting } = LIVE_STATUS;
const callBackRefresh = () => {};
const FRESH = { liveId: '7' };
const RUNNING = { liveId: '7', isContinue: true };
const REPLAY = { id: 7, status: replay };

test.each<[LiveKind, number, unknown, unknown]>([
  [shop, notice, ['liveNoticeInfoMe', { id: 7, callBackRefresh }], ['livePusher', FRESH]],
  [shop, living, ['livePusher', RUNNING], ['livePusher', RUNNING]],
  [shop, ended, undefined, undefined],
  [shop, replay, ['livePlayerRecord', REPLAY], ['livePlayerRecord', REPLAY]],
  [entertainment, notice, undefined, ['livePusherGift', FRESH]],
  [entertainment, living, ['livePusherGift', RUNNING], ['livePusherGift', RUNNING]],
  [entertainment, replay, ['livePlayerRecordGift', REPLAY], ['livePlayerRecordGift', REPLAY]],
  [entertainment, resting, undefined, ['livePusherGift', FRESH]],
])('where a record of kind %d and status %d leads', (kind, status, byInfo, byButton) => {
  const { onInfo, onButton } = tapsOf({ id: 7, status } as LivePlayerRoom, kind, callBackRefresh);
  expect([onInfo?.(), onButton?.()]).toEqual([byInfo, byButton]);
});
