import type { ListedUser } from './account';
import type { Call, QueryCall, ShopPage, UnusedCall } from './call';
import type { Sitem } from './mall';

/** 1 a shop live, with a shelf of products; 2 an entertainment live, with gifts. */
export type LiveKind = 1 | 2;

/** What an anchor hands in to be certified. */
export interface CertificationForm {
  /** 1 male, 2 female, 3 not told. */
  sex: number;
  name: string;
  identity: string;
  /** JSON text of `born` (milliseconds), `actualName`, `positiveImage`, `negativeImage` and `handIDCardImage`. */
  info: string;
}

export interface CertificationRecord extends CertificationForm {
  /** 1 under review, 2 certified, 3 refused. */
  status: number;
  /** JSON text with `refuseReason`. */
  extra?: string;
}

/** A live of the shop service, from its notice to its replay. */
export interface LivePlayerRoom {
  id: number;
  kind?: LiveKind;
  theme: string;
  imageUrl: string;
  /** 0 notice, 2 living, 3 ended, 4 replay, 5 resting. */
  status: number;
  /** The anchor, by the same number as in the main service. */
  userId: number;
  userName: string;
  avatarUrl: string;
  level: number;
  fanCount: number;
  /** From 2 on the user follows the anchor. */
  attentionStatus?: number;
  isFollow?: 0 | 1;
  liveAuthentication?: Pick<CertificationRecord, 'status' | 'sex' | 'info'>;
  streamId: string;
  pullUrl: string;
  /** The recordings in the order of playing. */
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

export interface LiveProductShelf extends Pins {
  count: number;
  data: ShelfEntry[];
}

export type PinSlot = { sitemId: number; cancel: 0 } | { cancel: 1 };

export interface LiveGiftRecord {
  id: number;
  name: string;
  images: string;
  /** Hundredths of a gold coin. */
  price: number;
}

export interface LiveCategory {
  id: number;
  name: string;
  /** JSON text with `images`, the icon. */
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
  /** 1 a notice, 0 live at once. */
  isPredict: 0 | 1;
  kind: LiveKind;
  synopsis: string;
  /** Who may chat: 1 everybody, 2 those whom the anchor follows, 3 the fans. */
  commentType?: number;
  /** 1 for entertainment, 2 for shop lives. */
  giftType: number;
  sitemIds?: number[];
  /** Milliseconds. */
  predictTime?: number;
}

export interface LiveFilter {
  /** 1 recommended, 2 hot. */
  focus?: 1 | 2;
  kind?: LiveKind;
  categoryId?: number;
  status?: number;
  /** Searches the titles. */
  theme?: string;
  userId?: number | string;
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
  'GET /c/livePlayer/fans': QueryCall<ShopPage & { followId: number | string }, Counted<ListedUser | ShopFan>>;
  'PUT /c/liveFollow': Call<{ operation: 1; followId: number }>;
  'GET /c/liveAnchor/:id': QueryCall<undefined, LiveAnchor>;
  /** The tags of shop lives, or the categories of entertainment lives. */
  'GET /c/liveCategories': QueryCall<{ kind: LiveKind }, LiveCategory[]>;

  'GET /c/livePlayer/follow': UnusedCall;
}

interface AnchorCalls {
  'POST /c/live': Call<NewLive, { id: number }>;
  /** The anchor's own lives. */
  'GET /c/live': QueryCall<ShopPage & { kind?: LiveKind }, Counted<LivePlayerRoom>>;
  'GET /c/live/:id': QueryCall<undefined, LivePlayerRoom>;
  'DELETE /c/live/:id': Call;
  /** The id 0 asks whether there is an unfinished live; `isContinue` is 1 then. */
  'GET /c/live/:id/url': QueryCall<undefined, { id?: number; pushUrl?: string; streamId?: string; isContinue: 0 | 1 }>;
  /** Only an answer that is not empty means that the live has started. */
  'PUT /c/live/:id/start': Call;
  'PUT /c/live/:id/heartbeat': Call;
  'PUT /c/live/:id/end': Call;

  /** Empty for those who never applied. */
  'GET /c/live/authentication': QueryCall<undefined, Partial<CertificationRecord>>;
  'POST /c/live/authentication': Call<CertificationForm>;
  /** Applies again after a refusal. */
  'PUT /c/live/authentication': Call<CertificationForm>;
}

interface ShelfCalls {
  'GET /c/user/Live/sitems': QueryCall<ShopPage & { liveId: number | string }, LiveProductShelf>;
  'POST /c/user/Live/sitems': Call<{ liveId: number; current: PinSlot; next: PinSlot }>;
  /** An anchor's shop; without `userId` the user's own. */
  'GET /c/user/shop/sitems': QueryCall<ShopPage & { isSale?: 0 | 1; userId?: number | string }, Counted<ShelfEntry>>;
  'POST /c/user/shop/sitems': Call<ShopShelfChange>;
}

/** Money in cents. */
interface GiftCalls {
  'GET /c/liveGifts': QueryCall<ShopPage, { data: LiveGiftRecord[] }>;
  /** `followId` is the anchor. */
  'POST /c/orders/gift': Call<{ giftId: number; num: number; liveId: number; followId: number }, { orderId?: number }>;
  /** `payState` 1 is paid. */
  'POST /c/orders/gift/pay': Call<{ orderId: number; channel: 'honey' }, { payState?: number }>;
  'GET /c/orders/gift/anchorMoney': QueryCall<ShopPage, (GiftBill & { anchorReturnProfit: number })[]>;
  'GET /c/user/gift/list': QueryCall<ShopPage, (GiftBill & { paymentMoney: number })[]>;
  'GET /c/recharge/list': QueryCall<ShopPage, { data: { payAt: string; moneyPay: number }[] }>;
}

export type LiveRoomCalls = ViewerCalls & AnchorCalls & ShelfCalls & GiftCalls;
