import type { GiftNotice, LiveChatRecord, RoomCounts } from '#/net/contract/liveChannel';
import type { Pins } from '#/net/contract/liveRooms';
import { isValidJSON, numberOf, parseObj, textOf } from '#/utils/text/json';
import { type GiftLine, NO_USER } from '../danmu/lines';

/** The `state` of a failure message which means that the room is closed. */
export const ROOM_CLOSED = -9;

const HISTORY_LENGTH = 10;

/** Validates a chat message, since other viewers' apps may send anything; undefined without a text. */
export function readLine({ name, userId, message }: Record<string, unknown>): LiveChatRecord | undefined {
  const line = { name: textOf(name), userId: numberOf(userId) ?? NO_USER, message: textOf(message) };
  return line.message ? line : undefined;
}

/** Reads the counts that an event contains; the others are undefined. */
export const readCounts = ({ likeNum, popularValue }: Partial<Record<keyof RoomCounts, unknown>>) => ({
  likeNum: numberOf(likeNum),
  popularValue: numberOf(popularValue),
});

/** The valid ones of the history's newest messages, oldest first. The service sends the newest first. */
export const readHistory = (msgArr: unknown) =>
  (Array.isArray(msgArr) ? msgArr : [])
    .slice(0, HISTORY_LENGTH)
    .map((text) => readLine(parseObj(textOf(text))))
    .filter((line) => line !== undefined)
    .reverse();

/** Ids of the pinned products, the current one first. Both may be the same product. */
export const pinnedIdsOf = ({ current, next }: Pins) => [...new Set([current?.id, next?.id].flatMap((id) => id || []))];

/** Reads the pinned products from an event: none if it is empty or "null", `undefined` (no change) if it is invalid. */
export function readPins(content: string | undefined) {
  if (!content) return [];
  return isValidJSON(content) ? pinnedIdsOf(JSON.parse(content) ?? {}) : undefined;
}

export function readGift(content: string | undefined): GiftLine | undefined {
  const { User, giftObj } = parseObj(content) as Partial<GiftNotice>;
  if (!User || !giftObj) return undefined;
  return {
    type: 1,
    userId: numberOf(User.id) ?? NO_USER,
    name: textOf(User.name),
    avatarUrl: textOf(User.avatarUrl),
    giftName: textOf(giftObj.name),
    giftNum: numberOf(giftObj.num) ?? 1,
    giftIcon: textOf(giftObj.images),
  };
}

/** Converts a chat message to the form that the service's word filter expects. */
export const toVerifyMessage = (message: string) => message.replace(/\s/g, '').toLowerCase();
