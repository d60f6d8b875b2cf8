import type { Routes } from '../route';

/** IDs are strings, because web links open these screens, too. */
export type MallParams = {
  bijiaSearch: undefined;
  bijiaSearchResult: { search: string };
  /** `id` is an alias of `itemId`; `anchorId` is the anchor whose live showed the product; `gatherId` is unused. */
  productDetailSelf: ({ itemId: string } | { id: string }) & { gatherId?: string; anchorId?: string };
  productDetailShare: { itemId: string };
  /** `hdkCid` adds a category of the outside shop after the collection's own products. */
  productList: { gatherId: string; hdkCid?: string };
};

export const mallRoutes: Routes<MallParams> = {
  bijiaSearch: { title: '搜索商品', isPublic: true, screen: () => import('./search/BijiaSearchScreen') },
  bijiaSearchResult: {
    title: '搜索結果',
    isPublic: true,
    screen: () => import('./search/BijiaSearchResultScreen'),
  },
  productDetailSelf: {
    title: '商品詳情',
    isPublic: true,
    screen: () => import('./product/ProductDetailSelfScreen'),
  },
  productDetailShare: { title: '商品分享', screen: () => import('./poster/ProductDetailShareScreen') },
  productList: { title: '商品列表', isPublic: true, screen: () => import('./gather/ProductListScreen') },
};
