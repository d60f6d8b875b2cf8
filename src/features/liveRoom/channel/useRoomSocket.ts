import { buildConfig } from '#/config/buildConfig';
import type { Handshake, RoomEvents } from '#/net/contract/liveChannel';
import { shopAuth } from '#/net/session';
import { useShopUser } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
import { type Listeners, useSocketIO } from './useSocketIO';

export interface RoomSocketOptions {
  liveId: number | string;
  isAnchor?: boolean;
  /** `false` keeps the socket closed. */
  autoConnect?: boolean;
}

/** Matches half an emoji, which remains when a service shortens a name. The socket's address cannot contain it. */
const HALF_EMOJI = /\p{Cs}/gu;

/** Opens the user's socket to a live room. Also returns the name and picture shown with the user's messages. */
export function useRoomSocket(
  { liveId, isAnchor = false, autoConnect }: RoomSocketOptions,
  listeners: Listeners<RoomEvents>,
) {
  const profile = useShopUser();
  /** An anchor's account at the main service; the handshake takes a name or picture from it that the shop lacks. */
  const account = useAppSelector(({ omuReducer }) => (isAnchor ? omuReducer.userInfo : undefined));
  const speaker = { name: profile?.name ?? '', avatarUrl: profile?.avatarUrl ?? '' };
  const query = (): Handshake => ({
    token: shopAuth.token,
    liveRoomId: liveId,
    level: profile?.level,
    name: (speaker.name || account?.NickName || '').replace(HALF_EMOJI, ''),
    avatarUrl: speaker.avatarUrl || account?.Portrait || '',
    isAnchor: isAnchor ? 1 : 0,
  });
  // The socket is opened again after the shop login, as only its first request identifies the user.
  const key = `${liveId} ${profile?.id}`;
  const options = { path: '/im', query, autoConnect, key };
  const [isConnected, socket] = useSocketIO<RoomEvents>(buildConfig.IM_PREFIX, options, listeners);
  return { isConnected, socket, speaker };
}
