import type { Routes } from '../route';

export type MallParams = {
  bijiaSearch: object | undefined;
  bijiaSearchResult: object | undefined;
  productDetailSelf: object | undefined;
  productDetailShare: object | undefined;
  productList: object | undefined;
};

export const mallRoutes: Routes<MallParams> = {
  bijiaSearch: { title: '比價搜索', isPublic: true },
  bijiaSearchResult: { title: '比價搜索結果', isPublic: true },
  productDetailSelf: { title: '商品詳情', isPublic: true },
  productDetailShare: { title: '商品分享' },
  productList: { title: '商品列表', isPublic: true },
};
