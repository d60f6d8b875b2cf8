import { decipherAddress } from '#/features/player';
import type { ActivityLiveRoom } from '#/net/contract/live';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { LIVE_STATUS } from './liveStatus';

/** A live room of either service in a feed or a search result. */
export interface LiveFeedItem {
  /** Whether the room belongs to the shop service. */
  isEntertainment: boolean;
  id: number;
  /** One of `LIVE_KIND`. */
  kind?: number;
  coverUrl?: string;
  portrait?: string;
  /** Decrypted stream address. */
  sourceUrl: string;
  /** Who may watch: 1 everybody, otherwise VIPs. */
  permission: number;
  userName: string;
  title: string;
  /** One of `LIVE_STATUS`. */
  status: number;
  userId: number;
  /** The original record of a room of the shop service, which the routes of live rooms expect as params. */
  record?: LivePlayerRoom;
}

const FREE = 1;
export const isFreeRoom = ({ permission }: LiveFeedItem) => permission === FREE;

/** Converts rooms of the main service. */
export const getLivePlayAppointAttrData = (rooms: ActivityLiveRoom[]) =>
  rooms.map((room): LiveFeedItem => ({
    isEntertainment: false,
    id: room.ID,
    coverUrl: room.CoverURL || room.Image,
    portrait: room.Portrait || room.Image,
    sourceUrl: decipherAddress(room.SourceURL),
    permission: Number(room.Permission),
    userName: room.UserName || room.Classify?.Name || '',
    title: room.Title || '',
    // The main service puts only running rooms into its feeds, so 0 does not mean an announced one.
    status: room.Status || LIVE_STATUS.living,
    userId: room.UserID,
  }));

/** Converts rooms of the shop service. */
export const getEntertainmentLivePlayAppointAttrData = (rooms: LivePlayerRoom[]) =>
  rooms.map((room): LiveFeedItem => ({
    isEntertainment: true,
    id: room.id,
    kind: room.kind,
    coverUrl: room.imageUrl,
    portrait: room.avatarUrl,
    sourceUrl: room.pullUrl,
    permission: FREE,
    userName: room.userName,
    title: room.theme,
    status: room.status,
    userId: room.userId,
    record: room,
  }));
