import { LIVE_KIND, LIVE_STATUS, liveScreens } from '#/features/liveRoom';
import { toPush } from '#/navigation';
import type { LiveKind, LivePlayerRoom } from '#/net/contract/liveRooms';
import { configured } from '#/platform/vendors/configured';

/** The actions of a live record's card: one for its button, one for the rest of the card. */
export function tapsOf(live: LivePlayerRoom, kind: LiveKind, callBackRefresh: () => void) {
  const { id, status } = live;
  const screens = liveScreens(kind);
  const liveId = String(id);
  const openRoom = (params: { liveId: string; isContinue?: true }) =>
    configured.broadcasting ? () => toPush(screens.broadcast, params) : undefined;
  const start = openRoom({ liveId });
  const resume = openRoom({ liveId, isContinue: true });
  const replay = () => toPush(screens.replay, live);
  const showNotice = () => toPush('liveNoticeInfoMe', { id, callBackRefresh });

  switch (status) {
    case LIVE_STATUS.notice:
      return { onButton: start, onInfo: kind === LIVE_KIND.shop ? showNotice : undefined };
    case LIVE_STATUS.living:
      return { onButton: resume, onInfo: resume };
    case LIVE_STATUS.replay:
      return { onButton: replay, onInfo: replay };
    // Unlike a running live, a paused one needs the request that starts it.
    case LIVE_STATUS.resting:
      return { onButton: start };
    default:
      return {};
  }
}
