import { Alert, Toast } from '#/components';
import { awaitShopUser, checkMayWatch } from '#/features/account';
import { frontRoute, toNavigate, toPush } from '#/navigation';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { getLivePlayerInfo } from '#/net/endpoints/live';
import { currentLogin } from '#/net/session';
import { inTime } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { configured } from '#/platform/vendors/configured';
import { type RootState, store } from '#/store/store';
import type { LiveFeedItem } from './liveFeedItem';
import { LIVE_KIND, LIVE_STATUS } from './liveStatus';

/** Whether the user can broadcast in a room: it has to be their own, and the build has to support it. */
export const canBroadcast = ({ userReducer: { userData } }: RootState, { userId }: LivePlayerRoom) =>
  configured.broadcasting && !!userData && !!userId && userData.id === userId;

const SHOP_SCREENS = { living: 'livePlayer', replay: 'livePlayerRecord', broadcast: 'livePusher' } as const;
const GIFT_SCREENS = { living: 'livePlayerGift', replay: 'livePlayerRecordGift', broadcast: 'livePusherGift' } as const;

/** Route names for a kind of live; everything but lives that sell products counts as entertainment. */
export const liveScreens = (kind: number | undefined) => (kind === LIVE_KIND.shop ? SHOP_SCREENS : GIFT_SCREENS);

/** Opens the live, its replay or, if it sells products, its announcement; nothing if it has ended or is paused. */
export function goToLiveRoom(room: LivePlayerRoom) {
  const { living, replay } = liveScreens(room.kind);
  if (room.status === LIVE_STATUS.living) return toPush(living, room);
  if (room.status === LIVE_STATUS.replay) return toPush(replay, room);
  if (room.status === LIVE_STATUS.notice)
    return room.kind === LIVE_KIND.shop ? toPush('liveNoticeInfo', room) : startOrAwait(room);
}

/** Like `goToLiveRoom`, but opens the profile of an entertainer whose live is paused. */
export function goToLiveDetail(room: LivePlayerRoom) {
  if (room.kind !== LIVE_KIND.shop && room.status === LIVE_STATUS.resting) return toPush('liveAnchorUserinfo', room);
  return goToLiveRoom(room);
}

/** Opens a live room of either service. For VIP rooms, other users see the membership page. */
export async function handleOpenLive(item: LiveFeedItem) {
  if (!(await checkMayWatch({ Permission: item.permission }))) return;
  if (!item.record) return toNavigate('LiveDetail', { ID: item.id });
  // Unlike the lists of lives, feeds and searches open no rooms of an unknown kind.
  if (item.record.kind === LIVE_KIND.shop || item.record.kind === LIVE_KIND.entertainment)
    return goToLiveRoom(item.record);
}

async function startOrAwait(room: LivePlayerRoom) {
  // The user's profile tells whether the room is their own.
  if (configured.broadcasting && !(await awaitShopUser())) return;
  if (!canBroadcast(store.getState(), room)) return openIfBegun(room);
  Alert.alert('提示', '確認開始直播？', [
    { text: '取消', style: 'cancel' },
    { text: '確認', onPress: () => toPush('livePusherGift', { liveId: room.id }) },
  ]);
}

/** Maximum time in ms for which a press waits for the live's newest state. */
const PATIENCE = 5000;

/** Opens an announced live that has begun since its list has loaded; otherwise tells the user to wait. */
async function openIfBegun(room: LivePlayerRoom): Promise<void> {
  const login = currentLogin();
  const screen = frontRoute()?.key;
  const load = () => inTime(getLivePlayerInfo({ params: { id: room.id }, showError: false }), PATIENCE);
  const status = (await Toast.showLoadingWhile(load).catch(reportError))?.status;
  if (!login.isCurrent() || frontRoute()?.key !== screen) return;
  if (status === LIVE_STATUS.living || status === LIVE_STATUS.replay) return goToLiveRoom({ ...room, status });
  Toast.showWarn('敬請期待');
}
