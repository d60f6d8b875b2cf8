import { goToLiveRoom, LIVE_KIND, LIVE_STATUS, liveScreens } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { toNavigate, toPush } from '#/navigation';

interface Visit {
  /** The page shows what viewers see. Anchors can open their own that way, too. */
  isAudience: boolean;
  isOwn: boolean;
  /** The user has deleted this notice of their own. */
  onDeleted: () => void;
}

/** Where a card of an anchor's page leads. A live that tells no kind is a shop live here. */
export function openLive(live: LivePlayerRoom, { isAudience, isOwn, onDeleted }: Visit) {
  const { id, status, kind = LIVE_KIND.shop } = live;
  if (status === LIVE_STATUS.notice && isOwn) return toPush('liveNoticeInfoMe', { id, callBackRefresh: onDeleted });
  if (status !== LIVE_STATUS.living) return goToLiveRoom({ ...live, kind });
  // Most visitors come from this room, so `navigate` returns to it.
  if (isAudience) return toNavigate(liveScreens(kind).living, live);
  toPush(liveScreens(kind).broadcast, { liveId: id, isContinue: true });
}
