import type { ListedUser } from './account';
import type { Call, QueryCall, ShopPage, UnusedCall } from './call';
import type { Sitem } from './mall';

/** Kind of a live: 1 sells products, 2 is entertainment with gifts. */
export type LiveKind = 1 | 2;

/** An anchor's application for certification. */
export interface CertificationForm {
  /** Sex of the anchor: 1 male, 2 female, 3 not stated. */
  sex: number;
  name: string;
  identity: string;
  /** JSON text with `born` (in milliseconds), `actualName`, `positiveImage`, `negativeImage` and `handIDCardImage`. */
  info: string;
}

export interface CertificationRecord extends CertificationForm {
  /** State of the application: 1 under review, 2 certified, 3 rejected. */
  status: number;
  /** JSON text with the `refuseReason`. */
  extra?: string;
}

/** A live of the shop service, from its announcement to its replay. */
export interface LivePlayerRoom {
  id: number;
  kind?: LiveKind;
  theme: string;
  imageUrl: string;
  /** State of the live: 0 announced, 2 live, 3 ended, 4 replay, 5 paused. */
  status: number;
  /** The anchor's user id, which is the same in the main service. */
  userId: number;
  userName: string;
  avatarUrl: string;
  level: number;
  fanCount: number;
  /** 2 and above: the visitor follows the anchor. */
  attentionStatus?: number;
  /** The same as 0 or 1. */
  isFollow?: 0 | 1;
  liveAuthentication?: Pick<CertificationRecord, 'status' | 'sex' | 'info'>;
  streamId: string;
  pullUrl: string;
  /** Addresses of the recordings in playing order. */
  recordUrl?: string[];
  popularValue: number;
  like: number;
  predictTime?: string | number;
  beginTime?: string | number;
  goodsInfos?: Sitem[];
}

interface ShelfEntry {
  Sitem?: Sitem;
}

/** The two products that the anchor has pinned. */
export interface Pins {
  current?: { id?: number };
  next?: { id?: number };
}

export type LiveProductShelf = Pins & Counted<ShelfEntry>;

/** `cancel` 0 pins the product, 1 removes the pin. */
export type PinSlot = { sitemId: number; cancel: 0 } | { cancel: 1 };

export interface LiveGiftRecord {
  id: number;
  name: string;
  images: string;
  /** Price of the gift in hundredths of a gold coin. */
  price: number;
}

export interface LiveCategory {
  id: number;
  name: string;
  /** JSON text in which `images` is the address of the category's icon. */
  extra: string;
}

interface LiveAnchor {
  name: string;
  avatarUrl: string;
  fanCount: number;
  isPlaying: number | boolean;
}

export interface ShopFan {
  id: number;
  name: string;
  avatarUrl: string;
  isfollow?: number | boolean;
}

export interface NewLive {
  theme: string;
  imageUrl: string;
  categoryId: number;
  /** 1 announces the live for later, 0 starts it at once. */
  isPredict: 0 | 1;
  kind: LiveKind;
  synopsis: string;
  /** Who may chat: 1 everybody, 2 users whom the anchor follows, 3 the anchor's followers. */
  commentType?: number;
  /** Kind of gifts: 1 for entertainment, 2 for lives that sell products. */
  giftType: number;
  sitemIds?: number[];
  /** Announced start in epoch milliseconds. */
  predictTime?: number;
}

export interface LiveFilter {
  /** 1 requests recommended lives, 2 hot ones. */
  focus?: 1 | 2;
  kind?: LiveKind;
  categoryId?: number;
  status?: number;
  /** Searches the titles of lives. */
  theme?: string;
  userId?: number;
}

export interface ShopShelfChange {
  addSitems?: { sitemId: number; isSale: 1 }[];
  updateSitems?: { sitemId: number; isSale: 0 | 1 }[];
  removeSitemIds?: number[];
}

interface GiftBill {
  payAt: string;
  skuNames: string;
  num: number;
}

interface Counted<Row> {
  data: Row[];
  count: number;
}

interface ViewerCalls {
  'GET /c/livePlayer': QueryCall<ShopPage & LiveFilter, Counted<LivePlayerRoom>>;
  'GET /c/livePlayer/info/:id': QueryCall<undefined, LivePlayerRoom>;
  'GET /c/livePlayer/follow/live': QueryCall<ShopPage, Counted<LivePlayerRoom>>;
  /** Each fan is in the format of the main service or of the shop service. */
  'GET /c/livePlayer/fans': QueryCall<ShopPage & { followId: number }, Counted<ListedUser | ShopFan>>;
  'PUT /c/liveFollow': Call<{ operation: 1; followId: number }>;
  'GET /c/liveAnchor/:id': QueryCall<undefined, LiveAnchor>;
  /** Tags for lives that sell products, or categories for entertainment. */
  'GET /c/liveCategories': QueryCall<{ kind: LiveKind }, LiveCategory[]>;

  'GET /c/livePlayer/follow': UnusedCall;
}

interface AnchorCalls {
  'POST /c/live': Call<NewLive, { id: number }>;
  /** Lists the anchor's own lives. */
  'GET /c/live': QueryCall<ShopPage & { kind?: LiveKind }, Counted<LivePlayerRoom>>;
  'GET /c/live/:id': QueryCall<undefined, LivePlayerRoom>;
  'DELETE /c/live/:id': Call;
  /** With the id 0 this asks for an unfinished live; `isContinue` is 1 when there is one. */
  'GET /c/live/:id/url': QueryCall<undefined, { id?: number; pushUrl?: string; streamId?: string; isContinue: 0 | 1 }>;
  /** The live has started only if the answer is not empty. */
  'PUT /c/live/:id/start': Call;
  'PUT /c/live/:id/heartbeat': Call;
  'PUT /c/live/:id/end': Call;

  /** The visitor's certification; empty before the first application. */
  'GET /c/live/authentication': QueryCall<undefined, Partial<CertificationRecord>>;
  'POST /c/live/authentication': Call<CertificationForm>;
  /** Applies again after a rejection. */
  'PUT /c/live/authentication': Call<CertificationForm>;
}

interface ShelfCalls {
  'GET /c/user/Live/sitems': QueryCall<ShopPage & { liveId: number | string }, LiveProductShelf>;
  'POST /c/user/Live/sitems': Call<{ liveId: number; current: PinSlot; next: PinSlot }>;
  /** Products in an anchor's shop; without `userId` in the visitor's own. */
  'GET /c/user/shop/sitems': QueryCall<ShopPage & { isSale?: 0 | 1; userId?: number }, Counted<ShelfEntry>>;
  'POST /c/user/shop/sitems': Call<ShopShelfChange>;
}

/** Calls about gifts; sums of money are in cents. */
interface GiftCalls {
  'GET /c/liveGifts': QueryCall<ShopPage, { data: LiveGiftRecord[] }>;
  /** `followId` is the anchor's user id. */
  'POST /c/orders/gift': Call<{ giftId: number; num: number; liveId: number; followId: number }, { orderId?: number }>;
  /** `payState` 1 means paid. */
  'POST /c/orders/gift/pay': Call<{ orderId: number; channel: 'honey' }, { payState?: number }>;
  'GET /c/orders/gift/anchorMoney': QueryCall<ShopPage, (GiftBill & { anchorReturnProfit: number })[]>;
  'GET /c/user/gift/list': QueryCall<ShopPage, (GiftBill & { paymentMoney: number })[]>;
}

export type LiveRoomCalls = ViewerCalls & AnchorCalls & ShelfCalls & GiftCalls;
