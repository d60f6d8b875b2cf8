import type { GiftNotice, LiveChatRecord, RoomCounts } from '#/net/contract/liveChannel';
import type { Pins } from '#/net/contract/liveRooms';
import { isValidJSON, numberOf, parseObj, textOf } from '#/utils/text/json';
import type { GiftLine } from '../danmu/lines';

/** The `state` of the failure which tells that the room is closed. */
export const ROOM_CLOSED = -9;

const HISTORY_LENGTH = 10;

/** The service passes on what other viewers sent, so name and message may be anything. None without a message. */
export function readLine({ name, userId, message }: Record<string, unknown>): LiveChatRecord | undefined {
  const line = { name: textOf(name), userId: Number(userId) || 0, message: textOf(message) };
  return line.message ? line : undefined;
}

/** The counts that a notice tells of; the others are absent. */
export const readCounts = ({ likeNum, popularValue }: Partial<Record<keyof RoomCounts, unknown>>) => ({
  likeNum: numberOf(likeNum),
  popularValue: numberOf(popularValue),
});

export const readGuest = ({ name }: Record<string, unknown>) => ({ name: textOf(name) });

/** The lines between which nothing was heard. Without `after` it is all that was said earlier. */
export interface Silence {
  after?: LiveChatRecord;
  before?: LiveChatRecord;
}

/** The latest lines of the history that fall into the silence, the oldest of them first. */
export function readHistory(msgArr: unknown, { after, before }: Silence = {}) {
  const latest = (Array.isArray(msgArr) ? msgArr : [])
    .slice(0, HISTORY_LENGTH)
    .flatMap((text) => readLine(parseObj(textOf(text))) ?? []);
  const placeOf = (known: LiveChatRecord | undefined) =>
    latest.findIndex(({ userId, message }) => userId === known?.userId && message === known.message);
  const end = placeOf(after);
  return latest.slice(placeOf(before) + 1, end < 0 ? undefined : end).reverse();
}

/** The pinned products, the current one first. */
export const pinnedIdsOf = ({ current, next }: Pins) => [...new Set([current?.id, next?.id].flatMap((id) => id || []))];

/** `undefined` when the notice cannot be read, which leaves the pins as they are. */
export function readPins(content: string | undefined) {
  if (!content) return [];
  return isValidJSON(content) ? pinnedIdsOf(JSON.parse(content) ?? {}) : undefined;
}

export function readGift(content: string | undefined): GiftLine | undefined {
  const { User, giftObj } = parseObj(content) as Partial<GiftNotice>;
  if (!User || !giftObj) return undefined;
  return {
    type: 1,
    userId: numberOf(User.id) ?? 0,
    name: textOf(User.name),
    avatarUrl: textOf(User.avatarUrl),
    giftName: textOf(giftObj.name),
    giftNum: numberOf(giftObj.num) ?? 1,
    giftIcon: textOf(giftObj.images),
  };
}

/** A line as the service's word filter wants it. */
export const toVerifyMessage = (message: string) => message.replace(/\s/g, '').toLowerCase();
