import { LIVE_KIND, LIVE_STATUS } from '#/features/liveRoom';
import type { LiveKind, LivePlayerRoom } from '#/net/contract/liveRooms';
import { bundled } from '#/platform/vendors/bundled';
import { toPush } from '#/navigation';
import { pushRoomOf } from '../lives';

/** What the button and the rest of a record's card open. */
export function tapsOf(live: LivePlayerRoom, kind: LiveKind, callBackRefresh: () => void) {
  const { id, status } = live;
  const isShop = kind === LIVE_KIND.shop;
  const broadcast = (isContinue?: true) =>
    bundled.broadcasting
      ? () => toPush(pushRoomOf(kind), { liveId: String(id), ...(isContinue && { isContinue }) })
      : undefined;
  const start = broadcast();
  const resume = broadcast(true);
  const replay = () => toPush(isShop ? 'livePlayerRecord' : 'livePlayerRecordGift', live);
  const showNotice = () => toPush('liveNoticeInfoMe', { id, callBackRefresh });

  switch (status) {
    case LIVE_STATUS.notice:
      return { onButton: start, onInfo: isShop ? showNotice : undefined };
    case LIVE_STATUS.living:
      return { onButton: resume, onInfo: resume };
    case LIVE_STATUS.replay:
      return { onButton: replay, onInfo: replay };
    case LIVE_STATUS.resting:
      return { onButton: start };
    default:
      return {};
  }
}
