import type { Call, QueryCall, ShopPage } from './call';

export interface ShopProfile {
  id: number;
  name: string;
  avatarUrl: string;
  /** 11 ordinary, 21 and above a shop owner, 31 a chain-shop owner, 32 a partner. */
  level: number;
  inviteCode: string;
  fansCount: number;
  liveAuthentication: object | null;
  topExpiredAt: string | null;
  isOldUser: boolean;
}

export interface ShopStats {
  money: number;
  pollen: number;
  honey: number;
  fan: number;
}

/** Balances in cents. */
export interface AccountStats {
  money: number;
  anchorMoney: number;
  consumableDeduction: number;
  liveIncome: { canWithdraw: number };
}

export interface ShopConfig {
  deductionScale: number;
  gather: { xcxHome: number };
  homePage: { live: number };
  liveGift: { aCon: number };
  pickGatherId: number;
  pollen: object;
  pollenDict: object;
}

export interface Region {
  id: number;
  name: string;
  Children?: Region[];
}

export interface Receiver {
  id: number;
  name: string;
  phonenum: string;
  address: string;
  regionId: number;
  isDefault: 0 | 1;
}

/** A collection of products. */
export interface Gather {
  id: number;
  name: string;
}

export interface LiveGift {
  id: number;
  name: string;
  images: string;
  /** Hundredths of a gold coin. */
  price: number;
}

/** Counts of the cart by SKU id. */
export interface Cart {
  skus?: Record<string, number>;
}

export interface MallBanner {
  id: number;
  image: string;
  href: string;
}

/** Every call of the shop service, keyed by method and path. */
export interface ShopCalls {
  'POST /c/tt/token2token': Call<{ token: string }, { token?: string }>;
  'GET /c/my/info': QueryCall<undefined, ShopProfile>;
  'GET /c/stats/my': QueryCall<undefined, ShopStats>;
  'GET /c/stats/my/data': QueryCall<undefined, AccountStats>;
  'GET /c/sysconfigs/all': QueryCall<undefined, ShopConfig>;
  'GET /c/receivers': QueryCall<undefined, Receiver[]>;
  'GET /c/regions/all': QueryCall<undefined, { Children: Region[] }>;
  'GET /c/gathers': QueryCall<undefined, Gather[]>;
  'GET /c/banners': QueryCall<undefined, MallBanner[]>;
  'GET /c/shopCar/query': QueryCall<undefined, Cart>;
  /** `num` is the change; -9999 takes the SKU out. */
  'PUT /c/shopCar/update': Call<{ skuId: string; num: number }, Cart>;
  'GET /c/liveGifts': QueryCall<ShopPage, { data: LiveGift[] }>;
}
