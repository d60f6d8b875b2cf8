import type { Routes } from '../route';

export type AnchorShopParams = {
  /** With `isAdd` products can be put on the shelf; `callBackRefresh` hears of each. */
  liveGather: { isAdd?: boolean; callBackRefresh?: () => void } | undefined;
  liveMyShop: undefined;
  /** `callBackRefresh` gets the chosen products in the order in which they were picked. */
  liveAddProduct: { callBackRefresh?: (sitemIds: number[]) => void } | undefined;
};

export const anchorShopRoutes: Routes<AnchorShopParams> = {
  liveGather: { title: '生活超市', screen: () => import('./LiveGatherScreen') },
  liveMyShop: { title: '我的寶貝', screen: () => import('./LiveMyShopScreen') },
  liveAddProduct: { title: '直播商品', screen: () => import('./LiveAddProductScreen') },
};
