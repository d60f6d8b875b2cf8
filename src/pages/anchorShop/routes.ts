import type { Routes } from '../route';

export type AnchorShopParams = {
  /** `isAdd` lets the anchor add products to the shelf; `callBackRefresh` is called after each added product. */
  liveGather: { isAdd?: boolean; callBackRefresh?: () => void } | undefined;
  liveMyShop: undefined;
  /** `sitemIds` are selected at first; `callBackRefresh` receives the selected products in the order of selection. */
  liveAddProduct: { sitemIds?: number[]; callBackRefresh?: (sitemIds: number[]) => void } | undefined;
};

export const anchorShopRoutes: Routes<AnchorShopParams> = {
  liveGather: { title: '生活超市', screen: () => import('./LiveGatherScreen') },
  liveMyShop: { title: '我的寶貝', screen: () => import('./LiveMyShopScreen') },
  liveAddProduct: { title: '直播商品', screen: () => import('./LiveAddProductScreen') },
};
