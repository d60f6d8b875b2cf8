import { decipherAddress } from '#/features/player';
import type { ActivityLiveRoom } from '#/net/contract/live';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';

/** A live room of either service, as a feed or a search list shows it. */
export interface LiveFeedItem {
  /** True for a room of the shop service. */
  isEntertainment: boolean;
  id: number;
  /** 1 shop live, 2 entertainment live. */
  kind?: number;
  coverUrl?: string;
  portrait?: string;
  /** Deciphered. */
  sourceUrl: string;
  /** 1: open to everyone. */
  permission: number;
  userName: string;
  title: string;
  /** 0 notice, 2 live, 3 ended, 4 replay, 5 resting. */
  status: number;
  userId: number;
  /** The shop service's record, which the rooms' routes take as params. */
  record?: LivePlayerRoom;
}

export const isFreeRoom = ({ permission }: LiveFeedItem) => Number(permission) === 1;

export const getLivePlayAppointAttrData = (rooms: ActivityLiveRoom[]) =>
  rooms.map((room): LiveFeedItem => ({
    isEntertainment: false,
    id: room.ID,
    coverUrl: room.CoverURL || room.Image,
    portrait: room.Portrait || room.Image,
    sourceUrl: decipherAddress(room.SourceURL),
    permission: room.Permission,
    userName: room.UserName || room.Classify?.Name || '',
    title: room.Title || '',
    status: room.Status || 2,
    userId: room.UserID,
  }));

export const getEntertainmentLivePlayAppointAttrData = (rooms: LivePlayerRoom[]) =>
  rooms.map((room): LiveFeedItem => ({
    isEntertainment: true,
    id: room.id,
    kind: room.kind,
    coverUrl: room.imageUrl,
    portrait: room.avatarUrl,
    sourceUrl: room.pullUrl,
    permission: 1,
    userName: room.userName,
    title: room.theme,
    status: room.status,
    userId: room.userId,
    record: room,
  }));
