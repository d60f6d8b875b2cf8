import { Toast } from '#/components';
import type { Sitem, Sku } from '#/net/contract/mall';

/** Whether a product is sold out. Products with unknown stock count as available. */
export const isSoldOut = ({ allStock }: Pick<Sitem, 'allStock'>) => typeof allStock === 'number' && allStock <= 0;

export const tellSoldOut = () => Toast.showWarn('該商品已售罄');

export const OUT_OF_STOCK = '商品庫存不足';

/** Whether a SKU can be bought; if not, a message tells the buyer why. */
export function checkStock(sku: Sku | undefined): sku is Sku {
  const isLeft = !!sku && sku.stock > 0;
  if (!isLeft) Toast.showWarn(OUT_OF_STOCK);
  return isLeft;
}
