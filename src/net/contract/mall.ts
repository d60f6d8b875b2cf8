import type { Call, QueryCall, ShopPage, UnusedCall } from './call';

/** A collection of products. */
export interface Gather {
  id: number;
  name: string;
}

export interface MallBanner {
  id: number;
  image: string;
  href: string;
}

/** Counts of the cart by SKU id. */
export interface Cart {
  skus?: Record<string, number>;
}

export interface Sku {
  id: number;
  sitemId: number;
  name: string;
  image: string;
  /** Pairs of attribute and value, such as "顏色:紅,尺寸:M". */
  attrText: string;
  /** Cents. */
  price: number;
  stock: number;
  award?: ProductAward;
  /** Cents: for the whole order when `freightType` is 1, else for each piece. */
  freight?: number;
  freightType?: number;
}

/** Money in cents, `returnPollen` in reward coins. */
export interface Rewards {
  returnDeduction?: number;
  returnPollen?: number;
  returnMoney?: number;
}

/** What a product gives back: to everybody, and to each shop level. */
export type ProductAward = [base?: Rewards, byLevel?: Record<number, Rewards>];

/** A product of the own mall as lists tell it; money in cents. */
export interface Sitem {
  id: number;
  name: string;
  thumbnail: string;
  /** A wide picture. */
  thumbnailExtra?: string;
  price: number;
  /** JSON text of prices elsewhere; `bazaar` is the market price. */
  extraPrice?: string;
  award?: ProductAward;
  /** Hundredths of a gold coin. */
  rewardGold?: number;
  showNumSales?: number;
  /** Pieces left over all SKUs. */
  allStock?: number;
  /** JSON text with `followNum`. */
  extra?: string;
  /** People who have bought it. */
  avatars?: { avatarUrl: string }[];
  /** The gather in which it was listed. */
  GatherSitem?: { gatherId?: number; sitemId: number };
  /** There when it stands on the shelf of the anchor who asks. */
  shopSitem?: object;
}

/** A product with all that it takes to buy it. */
export interface SelfProduct extends Sitem {
  image?: string;
  /** JSON text of a list of `name` and `values`. */
  attrs?: string;
  Skus?: Sku[];
  /** The first two digits of the regions that it is sent to, joined by commas. */
  receiptRegion?: string;
  /** Where it is sent from. */
  sendAddress?: string;
  /** The gather it is sold through; cash red packets cover more or less of a price by its `deductionDivisor`. */
  Gather?: { id: number; deductionDivisor?: number };
  type?: number;
  /** JSON text of a list of pictures, each with its address as `u`. */
  medias?: string;
  /** Addresses of videos, joined by commas. */
  video?: string;
  /** Addresses of the pictures that tell about it in full, joined by commas. */
  persentation?: string;
  /** Why the mall recommends it. */
  describe?: string;
}

/** An item of an outside shop among the own products; money in cents. */
export interface OutsideItem extends Pick<Sitem, 'showNumSales' | 'allStock' | 'shopSitem'> {
  id?: undefined;
  itemId: number;
  itemTitle: string;
  itemPic: string;
  itemPrice: number;
  couponMoney: number;
}

export type ListedProduct = Sitem | OutsideItem;

/** An item of an outside shop in that shop's own form. */
export interface TaobaoItem {
  id?: undefined;
  item_basic_info?: { pict_url?: string; title?: string };
  /** Addresses without their scheme. */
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
  /** `extra` is a JSON text whose `image` lists pictures. */
  category2?: { id: number; name: string; extra?: string }[];
}

/** A picture that leads to `href`, or else to the activity's own page. */
export interface Activity {
  id: number;
  image: string;
  href?: string;
}

/** A time of the flash sale, or a day of the group buy. */
export interface ActivitySlot<Product = ListedProduct> {
  /** 1 for the slot that shows first. */
  autoShow: number;
  startAt: string;
  /** 1 started, 2 selling, 3 upcoming. */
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
  /** What each product is to bring along, joined by commas: "allStock", "avatars", "shopSitem". */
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
  /** The outside shop's items of a category. `minId` of an answer asks for the page after it. */
  'GET /c/items/top': QueryCall<
    ShopPage & { nav: number; back: number; sort: number; minId: number; cId: string },
    { data?: TaobaoItem[]; minId?: number }
  >;
  'GET /c/comparison/brands': UnusedCall;

  'GET /c/giftKinds': QueryCall<undefined, object[]>;
  'GET /c/gameAreas': QueryCall<{ id: number }, object[]>;

  'GET /c/shopCar/query': QueryCall<undefined, Cart>;
  /** `num` is the change; -9999 takes the SKU out. */
  'PUT /c/shopCar/update': Call<{ skuId: number; num: number }, Cart>;
  /** The products of SKUs, and which of the SKUs are still on offer. */
  'POST /c/skus/self': Call<
    { skuIds: number[] },
    { sitem: { id: number; name: string; Skus?: Sku[] }[]; skuObj: Record<string, unknown> }
  >;
  /** `skus` is the JSON text of a list of id and num; cents. */
  'GET /c/freight/query': QueryCall<{ skus: string }, { totoalMoneyDelivery: number }>;

  /** A link into the outside shop and the pass-phrase that opens it. */
  'GET /c/items/top/tpwd': QueryCall<{ itemId: string }, { clickUrl: string; model: string }>;
  /** Where the user allows the outside shop to know them. */
  'GET /c/auth/top/url': QueryCall<undefined, { url?: string }>;
}
