import type { Routes } from '../route';

export type AnchorShopParams = {
  liveGather: object | undefined;
  liveMyShop: object | undefined;
  liveAddProduct: object | undefined;
};

export const anchorShopRoutes: Routes<AnchorShopParams> = {
  liveGather: { title: '直播商品' },
  liveMyShop: { title: '我的小店' },
  liveAddProduct: { title: '添加商品' },
};
