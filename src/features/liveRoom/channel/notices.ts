import type { GiftNotice, LiveChatRecord } from '#/net/contract/liveChannel';
import type { Pins } from '#/net/contract/liveRooms';
import { isValidJSON, parseObj } from '#/utils/json';
import type { GiftLine } from '../danmu/lines';

/** The `state` of the failure which tells that the room is closed. */
export const ROOM_CLOSED = -9;

const HISTORY_LENGTH = 10;

/** The latest lines of the history, the oldest of them first. */
export const readHistory = (msgArr: unknown) =>
  (Array.isArray(msgArr) ? msgArr : [])
    .slice(0, HISTORY_LENGTH)
    .reverse()
    .map((text) => (typeof text === 'string' ? parseObj(text) : {}))
    .filter((line) => Object.keys(line).length > 0) as unknown as LiveChatRecord[];

/** The pinned products, the current one first. */
export const pinnedIdsOf = ({ current, next }: Pins) => [...new Set([current?.id, next?.id].flatMap((id) => id || []))];

/** None when the notice cannot be read, which leaves the pins as they are. */
export function readPins(content: string | undefined) {
  if (!content) return [];
  return isValidJSON(content) ? pinnedIdsOf(JSON.parse(content) ?? {}) : undefined;
}

export function readGift(content: string | undefined): GiftLine | undefined {
  const { User, giftObj } = parseObj(content) as Partial<GiftNotice>;
  if (!User || !giftObj) return undefined;
  const { id: userId, name, avatarUrl } = User;
  return { type: 1, userId, name, avatarUrl, giftName: giftObj.name, giftNum: giftObj.num, giftIcon: giftObj.images };
}

/** A line as the service's word filter wants it. */
export const toVerifyMessage = (message: string) => message.replace(/\s/g, '').toLowerCase();
