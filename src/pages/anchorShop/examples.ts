import type { Examples } from '../route';
import type { AnchorShopParams } from './routes';

export const examples: Examples<AnchorShopParams> = {
  liveGather: { isAdd: true },
  liveMyShop: undefined,
  liveAddProduct: {},
};
