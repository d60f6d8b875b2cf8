import { goToLiveRoom, LIVE_KIND, LIVE_STATUS, liveScreens } from '#/features/liveRoom';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { toNavigate, toPush } from '#/navigation';

interface Visit {
  /** Opens lives as a viewer, which anchors can also do with their own. */
  isAudience: boolean;
  isOwn: boolean;
  /** Called when the user has deleted their own notice. */
  onDeleted: () => void;
}

/** Opens the screen for a live: notice, room, replay or broadcast. Lives without a `kind` are shop lives. */
export function openLive(live: LivePlayerRoom, { isAudience, isOwn, onDeleted }: Visit) {
  const { id, status, kind = LIVE_KIND.shop } = live;
  if (status === LIVE_STATUS.notice && isOwn) return toPush('liveNoticeInfoMe', { id, callBackRefresh: onDeleted });
  if (status !== LIVE_STATUS.living) return goToLiveRoom({ ...live, kind });
  // `navigate` instead of `push`: viewers usually come from this live room and return to it.
  if (isAudience) return toNavigate(liveScreens(kind).living, live);
  toPush(liveScreens(kind).broadcast, { liveId: id, isContinue: true });
}
