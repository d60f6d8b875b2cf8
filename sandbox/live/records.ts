import type { Socket } from 'socket.io';
import type { LiveChatRecord } from '#/net/contract/liveChannel';
import type { LiveKind } from '#/net/contract/liveRooms';
import type { User } from '../account/people';
import type { Basis } from '../basis';
import { DAY, HOUR, MINUTE } from '../durations';
import { FIRST_PRODUCT } from '../mall/products';
import { LINES } from '../mall/range';
import type { Thing } from '../pictures/product';
import { random } from '../random';
import { activityRooms } from './activityRecords';
import { CATEGORIES, FIRST_LIVE, GIFTS, LIVES, SHOP_TAGS, STATUS } from './samples';
import { linesOf } from './texts';

export interface Live {
  id: number;
  kind: LiveKind;
  status: number;
  theme: string;
  imageUrl: string;
  userId: number;
  categoryId: number;
  /** Who can chat: 1 everybody, 2 people whom the anchor follows, 3 the anchor's fans. */
  commentType: number;
  /** The planned start in ms. */
  predictTime?: number;
  beginTime?: number;
  popularValue: number;
  like: number;
  sitemIds: number[];
  pins: { current?: number; next?: number };
  /** The chat messages, newest first. */
  history: LiveChatRecord[];
  /** True for sample lives, whose anchor is simulated. */
  isSample?: boolean;
}

/** A viewer's connection to a live room. */
export interface Guest {
  socket: Socket;
  live: Live;
  user: User | undefined;
}

export interface GiftOrder {
  orderId: number;
  buyerId: number;
  liveId: number;
  anchorId: number;
  giftId: number;
  num: number;
  payAt?: number;
}

const HALF_HOUR = 30 * MINUTE;

const SHELF_LENGTH = 6;

/** The products of a shopping live: the one on its cover, followed by its neighbours in the mall. */
function productsOf(sold: Thing) {
  const first = FIRST_PRODUCT + LINES.findIndex(({ thing }) => thing === sold);
  return Array.from({ length: SHELF_LENGTH }, (_, index) => first + index);
}

const sampleLives = ({ url, users, now }: Basis) =>
  LIVES.map(([theme, status, anchor, categoryId, , thing], index): Live => {
    const id = FIRST_LIVE + index;
    const { int, pick } = random(id);
    const kind = categoryId in SHOP_TAGS ? 1 : 2;
    const sitemIds = kind === 1 ? productsOf(thing) : [];
    const isNotice = status === STATUS.notice;
    const isLiving = status === STATUS.living;
    // The first user is the sample login.
    const viewers = users.filter((_, place) => place !== 0 && place !== anchor);
    // Picked for every live, as leaving some out would change all later picks.
    const said = linesOf({ theme, kind })
      .slice(0, 3)
      .map((message) => {
        const { ID: userId, NickName: name } = pick(viewers).info;
        return { userId, name, message };
      });
    return {
      id,
      kind,
      status,
      theme,
      categoryId,
      sitemIds,
      commentType: 1,
      isSample: true,
      imageUrl: `${url}/pictures/live/${id}.webp`,
      userId: users[anchor]!.info.ID,
      ...(isNotice
        ? { predictTime: (Math.floor(now / HALF_HOUR) + int(6, 140)) * HALF_HOUR }
        : { beginTime: now - (isLiving ? int(5, 90) * MINUTE : int(1, 20) * DAY) }),
      popularValue: isNotice ? 0 : int(300, 26_000),
      like: isNotice ? 0 : int(80, 6000),
      pins: isLiving ? { current: sitemIds[0], next: sitemIds[1] } : {},
      history: isLiving ? said : [],
    };
  });

/** The sample anchors' shops, with the products of their last shopping live. The last product in each is off sale. */
const sampleShops = (lives: Live[]) =>
  new Map(
    lives
      .filter(({ kind }) => kind === 1)
      .map(({ userId, sitemIds }) => [
        userId,
        sitemIds.map((sitemId, index) => ({ sitemId, isSale: index < sitemIds.length - 1 })),
      ]),
  );

const SAMPLE_GIFTS = 48;

/** The gifts that the sample login has received and sent, oldest first: one in each 15 hours. */
const sampleGiftOrders = ({ users, now }: Basis) =>
  Array.from({ length: SAMPLE_GIFTS }, (_, index): GiftOrder => {
    const orderId = 770001 + index;
    const { int } = random(orderId);
    const ownID = users[0]!.info.ID;
    const otherID = users[1 + (index % (users.length - 1))]!.info.ID;
    const people = index % 4 ? { buyerId: otherID, anchorId: ownID } : { buyerId: ownID, anchorId: otherID };
    const payAt = now - (SAMPLE_GIFTS - index) * 15 * HOUR + int(0, 800) * MINUTE;
    return { orderId, ...people, liveId: 0, giftId: int(1, 6), num: int(1, 3), payAt };
  });

const categories = (url: string, table: typeof CATEGORIES) =>
  Object.entries(table).map(([id, [name, icon]]) => ({
    id: Number(id),
    name,
    extra: JSON.stringify({ images: `${url}/pictures/category/${icon}.webp` }),
  }));

export function liveRecords(basis: Basis) {
  const { url, users } = basis;
  const lives = sampleLives(basis);
  return {
    /** The live rooms of the main service. */
    liveRooms: activityRooms(url, users),
    lives,
    liveCategories: { 1: categories(url, SHOP_TAGS), 2: categories(url, CATEGORIES) },
    liveGifts: GIFTS.map(([name, price], index) => ({
      id: index + 1,
      name,
      price,
      images: `${url}/pictures/gift/${index + 1}.webp`,
    })),
    giftOrders: sampleGiftOrders(basis),
    /** The anchors' shops by user ID. */
    anchorShops: sampleShops(lives),
    /** The times of certification applications by user ID. */
    certificationTimes: new Map<number, number>(),
    guests: new Set<Guest>(),
  };
}
