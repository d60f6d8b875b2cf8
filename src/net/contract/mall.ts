import type { Call, QueryCall, ShopPage, UnusedCall } from './call';

/** A named collection of products. */
export interface Gather {
  id: number;
  name: string;
}

export interface MallBanner {
  id: number;
  image: string;
  href: string;
}

/** The shopping cart: the number of pieces by SKU id. */
export interface Cart {
  skus?: Record<string, number>;
}

export interface Sku {
  id: number;
  sitemId: number;
  name: string;
  image: string;
  /** The SKU's attributes with their values, such as "顏色:紅,尺寸:M". */
  attrText: string;
  /** Price in cents. */
  price: number;
  stock: number;
  award?: ProductAward;
  /** Delivery fee in cents, for the whole order when `freightType` is 1 and otherwise for each piece. */
  freight?: number;
  freightType?: number;
}

/** Cashback of a purchase: money in cents, and `returnPollen` in reward coins. */
export interface Rewards {
  returnDeduction?: number;
  returnPollen?: number;
  returnMoney?: number;
}

/** Cashback of a product for everybody, and additionally by shop level. */
export type ProductAward = [base?: Rewards, byLevel?: Record<number, Rewards>];

/** A product of the company's own mall in a list; amounts are in cents. */
export interface Sitem {
  id: number;
  name: string;
  thumbnail: string;
  /** Address of a wide picture. */
  thumbnailExtra?: string;
  price: number;
  /** JSON text with prices elsewhere; `bazaar` is the market price. */
  extraPrice?: string;
  award?: ProductAward;
  /** Reward in hundredths of a gold coin. */
  rewardGold?: number;
  showNumSales?: number;
  /** Stock over all SKUs. */
  allStock?: number;
  /** JSON text with `followNum`, the number of users who follow the product. */
  extra?: string;
  /** Recent buyers. */
  avatars?: { avatarUrl: string }[];
  /** The collection in which the product was listed. */
  GatherSitem?: { gatherId?: number; sitemId: number };
  /** Set when the product is in the visitor's own anchor shop. */
  shopSitem?: object;
}

/** A product with everything its detail page needs. */
export interface SelfProduct extends Sitem {
  image?: string;
  /** JSON text with a list of attributes, each with a `name` and `values`. */
  attrs?: string;
  Skus?: Sku[];
  /** The first two digits of the regions to which the product is delivered, separated by commas. */
  receiptRegion?: string;
  sendAddress?: string;
  /**
   * The collection through which the product is sold. Its `deductionDivisor` limits the share of the price that cash
   * red packets can pay.
   */
  Gather?: { id: number; deductionDivisor?: number };
  type?: number;
  /** JSON text with a list of pictures; `u` is the address of each. */
  medias?: string;
  /** Addresses of videos, separated by commas. */
  video?: string;
  /** Addresses of the pictures in the detailed description, separated by commas. */
  persentation?: string;
  /** The mall's reason for recommending the product. */
  describe?: string;
}

/** A product of the outside shop in lists of the own mall; amounts are in cents. */
export interface OutsideItem extends Pick<Sitem, 'showNumSales' | 'allStock' | 'shopSitem'> {
  /** Products without an `id` are of the outside shop. */
  id?: undefined;
  itemId: number;
  itemTitle: string;
  itemPic: string;
  itemPrice: number;
  couponMoney: number;
}

export type ListedProduct = Sitem | OutsideItem;

/** A product of the outside shop in that shop's own format. */
export interface TaobaoItem {
  id?: undefined;
  item_basic_info?: { pict_url?: string; title?: string };
  /** Addresses without `https:`. */
  publish_info?: { coupon_share_url?: string; click_url?: string };
  price_promotion_info?: {
    final_promotion_price?: string;
    final_promotion_path_list?: { final_promotion_path_map_data?: { promotion_title: string }[] };
    promotion_tag_list?: { promotion_tag_map_data?: { tag_name: string }[] };
  };
}

export interface ProductCategory {
  id: number;
  name: string;
  /** `extra` is a JSON text in which `image` lists pictures. */
  category2?: { id: number; name: string; extra?: string }[];
}

/** A banner that opens `href`, or the activity's own page without one. */
export interface Activity {
  id: number;
  image: string;
  href?: string;
}

/** A time slot of the flash sale, or a day of the group purchase. */
export interface ActivitySlot<Product = ListedProduct> {
  /** 1 for the slot selected by default. */
  autoShow: number;
  startAt: string;
  /** State of the slot: 1 started, 2 selling, 3 upcoming. */
  openType: number;
  Sitem?: Product[];
}

export interface HomeActivities {
  homeIcon?: { name: string; image: string; href: string }[];
  activityNewPeople?: Activity;
  activityCapsule?: Activity[];
  activityTile?: Activity[];
  activitySeckill?: ActivitySlot[];
  activityGroupBuy?: ActivitySlot<Sitem>[];
}

interface GatherQuery extends ShopPage {
  gatherId?: number;
  /** Optional fields to include for each product, separated by commas: "allStock", "avatars", "shopSitem". */
  needFile?: string;
}

export interface MallCalls {
  'GET /c/gathers': QueryCall<undefined, Gather[]>;
  'GET /c/banners': QueryCall<undefined, MallBanner[]>;
  'GET /c/home/activities': QueryCall<{ platform: number }, HomeActivities>;
  'GET /c/categories': QueryCall<{ type: 'live' }, ProductCategory[]>;
  'GET /c/items/gather': QueryCall<GatherQuery & { categoryId1?: number; categoryId2?: number }, ListedProduct[]>;
  'GET /c/items/gatherMix': QueryCall<GatherQuery, (Sitem | TaobaoItem)[]>;
  'GET /c/items/self/one/:id': QueryCall<undefined, SelfProduct>;
  'GET /c/items/search': QueryCall<ShopPage & { keyword: string; type: number }, Sitem[]>;
  /** Products of the outside shop in a category. The `minId` of an answer requests the next page. */
  'GET /c/items/top': QueryCall<
    ShopPage & { nav: number; back: number; sort: number; minId: number; cId: string },
    { data?: TaobaoItem[]; minId?: number }
  >;
  'GET /c/comparison/brands': UnusedCall;

  'GET /c/shopCar/query': QueryCall<undefined, Cart>;
  /** `num` is the change in pieces; -9999 removes the SKU. */
  'PUT /c/shopCar/update': Call<{ skuId: number; num: number }, Cart>;
  /** Returns the products of the given SKUs, and which of these SKUs are still available. */
  'POST /c/skus/self': Call<
    { skuIds: number[] },
    { sitem: { id: number; name: string; Skus?: Sku[] }[]; skuObj: Record<string, unknown> }
  >;
  /** The delivery fee in cents. `skus` is a JSON text with a list of id and num. */
  'GET /c/freight/query': QueryCall<{ skus: string }, { totoalMoneyDelivery: number }>;

  /** Returns a link to the product in the outside shop, and the code that opens it in that shop's app. */
  'GET /c/items/top/tpwd': QueryCall<{ itemId: string }, { clickUrl: string; model: string }>;
  /** Returns the page on which users connect their account with the outside shop. */
  'GET /c/auth/top/url': QueryCall<undefined, { url?: string }>;
}
