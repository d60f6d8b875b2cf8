import type { Examples } from '../route';
import type { MallParams } from './routes';

export const examples: Examples<MallParams> = {
  bijiaSearch: undefined,
  bijiaSearchResult: { search: '咖啡杯' },
  productDetailSelf: { itemId: '501', gatherId: '1' },
  productDetailShare: { itemId: '501' },
  productList: { gatherId: '2' },
};
