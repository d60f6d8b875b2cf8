import type { Call, QueryCall, ShopPage } from './call';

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
}

export interface LiveGift {
  id: number;
  name: string;
  images: string;
  /** Hundredths of a gold coin. */
  price: number;
}

export interface MallCalls {
  'GET /c/gathers': QueryCall<undefined, Gather[]>;
  'GET /c/banners': QueryCall<undefined, MallBanner[]>;
  'GET /c/liveGifts': QueryCall<ShopPage, { data: LiveGift[] }>;
  'GET /c/giftKinds': QueryCall<undefined, object[]>;
  'GET /c/gameAreas': QueryCall<{ id: number }, object[]>;

  'GET /c/shopCar/query': QueryCall<undefined, Cart>;
  /** `num` is the change; -9999 takes the SKU out. */
  'PUT /c/shopCar/update': Call<{ skuId: number; num: number }, Cart>;
  /** The products of SKUs, and which of the SKUs are still on offer. */
  'POST /c/skus/self': Call<
    { skuIds: number[] },
    { sitem: { id: number; name: string; Skus: Sku[] }[]; skuObj: Record<string, unknown> }
  >;
  /** `skus` is the JSON text of a list of id and num; cents. */
  'GET /c/freight/query': QueryCall<{ skus: string }, { totoalMoneyDelivery: number }>;

  /** A link into the outside shop and the pass-phrase that opens it. */
  'GET /c/items/top/tpwd': QueryCall<{ itemId: string }, { clickUrl: string; model: string }>;
  /** Where the user allows the outside shop to know them. */
  'GET /c/auth/top/url': QueryCall<undefined, { url?: string }>;
}
