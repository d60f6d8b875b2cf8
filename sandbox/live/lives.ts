import type { GiftNotice, RoomEvents } from '#/net/contract/liveChannel';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { publicUser, userOf } from '../account/users';
import { liveStream, recording } from '../film';
import { toSitem } from '../mall/products';
import { refuse, shopPage, type Visit } from '../service';
import type { User, World } from '../world';
import type { Live } from './records';
import { FIRST_LIVE, LIVES, STATUS } from './samples';

export const liveOf = (world: World, id: number | string | undefined) =>
  world.lives.find((live) => live.id === Number(id)) ?? refuse(404, '直播不存在');

export function ownLive(world: World, user: User, id: number | string | undefined) {
  const live = liveOf(world, id);
  return live.userId === user.info.ID ? live : refuse(403, '這不是你的直播');
}

export const shelfProducts = (world: World, ids: number[]) =>
  ids.flatMap((id) => world.products.find((product) => product.id === id) ?? []).map(toSitem);

const isoTime = (time: number | undefined) => (time ? new Date(time).toISOString() : undefined);

/** The ID of the sample live whose video is shown: its own in its original status, else the first with its status. */
function filmedID({ id, status }: Live) {
  const suitable = LIVES.flatMap(([, original], index) => (original === status ? FIRST_LIVE + index : []));
  return suitable.includes(id) ? id : suitable[0]!;
}

/** A live as the service returns it to `visitor`. */
export function showLive(world: World, live: Live, visitor: User | undefined): LivePlayerRoom {
  const { id, kind, status, theme, imageUrl, userId, popularValue, like } = live;
  const anchor = userOf(world, userId);
  const { NickName, Portrait, Fans, AttentionStatus } = publicUser(anchor, visitor);
  const { Sex: sex, BornTime } = anchor.info;
  return {
    id,
    kind,
    status,
    theme,
    imageUrl,
    userId,
    popularValue,
    like,
    userName: NickName,
    avatarUrl: Portrait,
    level: anchor.shop.level,
    fanCount: Fans,
    attentionStatus: AttentionStatus,
    isFollow: visitor?.following.includes(userId) ? 1 : 0,
    // All anchors count as certified.
    liveAuthentication: { status: 2, sex, info: JSON.stringify({ born: BornTime * 1000 }) },
    streamId: `live-${id}`,
    pullUrl: status === STATUS.living ? liveStream(world.url, `live-${filmedID(live)}`, id) : '',
    recordUrl: status === STATUS.replay ? [0, 1, 2].map((part) => recording(world.url, filmedID(live), id + part)) : [],
    predictTime: isoTime(live.predictTime),
    beginTime: isoTime(live.beginTime),
    goodsInfos: shelfProducts(world, live.sitemIds),
  };
}

export const pageOfLives = (lives: Live[], { world, visitor, query }: Pick<Visit, 'world' | 'visitor' | 'query'>) => ({
  data: shopPage(lives, query).map((live) => showLive(world, live, visitor)),
  count: lives.length,
});

export function tellRoom<Event extends keyof RoomEvents>(
  world: World,
  liveId: number,
  event: Event,
  payload: RoomEvents[Event],
) {
  for (const { live, socket } of world.guests) if (live.id === liveId) socket.emit(event, payload);
}

export const countsOf = ({ like, popularValue }: Live) => ({ likeNum: like, popularValue });

export const showPins = ({ pins: { current, next } }: Live) => ({
  current: current ? { id: current } : {},
  next: next ? { id: next } : {},
});

export function pin(world: World, live: Live, pins: Live['pins']) {
  live.pins = pins;
  tellRoom(world, live.id, 'productChangeNoticeMessage', { content: JSON.stringify(showPins(live)) });
}

const HISTORY_LENGTH = 30;

export function say(world: World, live: Live, { info }: User, message: string) {
  const line = { userId: info.ID, name: info.NickName, message };
  live.history = [line, ...live.history].slice(0, HISTORY_LENGTH);
  tellRoom(world, live.id, 'massSend', { ...line, ...countsOf(live) });
}

export function enter(world: World, live: Live, name: string) {
  live.popularValue += 1;
  tellRoom(world, live.id, 'enterNoticeMessage', { name, ...countsOf(live) });
}

export function announceGift(world: World, liveId: number, { info }: User, giftObj: GiftNotice['giftObj']) {
  const content = JSON.stringify({ User: { id: info.ID, name: info.NickName, avatarUrl: info.Portrait }, giftObj });
  tellRoom(world, liveId, 'giveGiftNoticeMessage', { content });
}

export const CLOSED = { state: -9, reason: '直播間已關閉', message: '直播間已關閉' };

export const isOver = ({ status }: Live) => status === STATUS.ended || status === STATUS.replay;

/** Ends a running live and keeps it as a replay. */
export function endLive(world: World, live: Live) {
  if (live.status !== STATUS.living) return;
  live.status = STATUS.replay;
  tellRoom(world, live.id, 'failureMessage', CLOSED);
}
