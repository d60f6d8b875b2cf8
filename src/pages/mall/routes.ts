import type { Routes } from '../route';

/** Numbers travel as texts, as links and web pages give them. */
export type MallParams = {
  bijiaSearch: undefined;
  bijiaSearchResult: { search: string };
  /** `id` stands in for `itemId`; `anchorId` is the anchor in whose live the product was found. */
  productDetailSelf: ({ itemId: string } | { id: string }) & { gatherId?: string; anchorId?: string };
  productDetailShare: { itemId: string };
  /** With `hdkCid`, that category of the outside shop follows the gather's own products. */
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
