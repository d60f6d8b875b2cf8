import type { Call } from './call';

export interface ShopProfile {
  id: number;
  name: string;
  avatarUrl: string;
  /** 11 ordinary user; from 21 shop owner; 31 chain-shop owner; 32 partner. */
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

export interface Region {
  id: number;
  name: string;
  Children: Region[];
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

/** Every call of the shop service, keyed by method and path. */
export interface ShopCalls {
  'POST /c/tt/token2token': Call<{ token: string }, { token: string }>;
  'GET /c/my/info': Call<undefined, ShopProfile>;
  'GET /c/stats/my': Call<undefined, ShopStats>;
  'GET /c/sysconfigs/all': Call<undefined, ShopConfig>;
  'GET /c/regions/all': Call<undefined, { Children: Region[] }>;
  'GET /c/gathers': Call<undefined, { id: number; name: string }[]>;
  'GET /c/banners': Call<undefined, { id: number; image: string; href: string }[]>;
  'GET /c/liveGifts': Call<undefined, { data: { id: number; name: string; images: string; price: number }[] }>;
}
