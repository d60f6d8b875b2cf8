import { buildConfig } from '#/config/buildConfig';
import type { Handshake, RoomEvents } from '#/net/contract/liveChannel';
import { shopAuth } from '#/net/session';
import { useShopUser } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
import { useSocketIO } from './useSocketIO';

export interface RoomSocketOptions {
  liveId: number | string;
  isAnchor?: boolean;
  /** The socket is open while this is true. */
  autoConnect?: boolean;
}

/** The user's socket to one live room, and the name and picture that go with what they say. */
export function useRoomSocket(
  { liveId, isAnchor = false, autoConnect }: RoomSocketOptions,
  listeners: Parameters<typeof useSocketIO<RoomEvents>>[2],
) {
  const profile = useShopUser();
  const account = useAppSelector(({ omuReducer }) => (isAnchor ? omuReducer.userInfo : undefined));
  const speaker = { name: profile?.name ?? '', avatarUrl: profile?.avatarUrl ?? '' };
  const query = (): Handshake => ({
    token: shopAuth.token,
    liveRoomId: liveId,
    level: profile?.level,
    name: speaker.name || account?.NickName || '',
    avatarUrl: speaker.avatarUrl || account?.Portrait || '',
    isAnchor: isAnchor ? 1 : 0,
  });
  // A room can open before the shop's login is there, and only the handshake identifies the user.
  const key = `${liveId} ${profile?.id}`;
  const [isConnected, socket] = useSocketIO<RoomEvents>(
    buildConfig.IM_PREFIX,
    { path: '/im', query, autoConnect, key },
    listeners,
  );
  return { isConnected, socket, speaker };
}
