import { isOwnProduct, offerOf, ProductItem } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';
import { toPush } from '#/navigation';

export function LiveNoticeProductCard({ product, anchorId }: { product: ListedProduct; anchorId: number }) {
  const gatherId = isOwnProduct(product) ? product.GatherSitem?.gatherId?.toString() : undefined;
  const params = { itemId: String(offerOf(product).id), gatherId, anchorId: String(anchorId) };
  return <ProductItem product={product} onPress={() => toPush('productDetailSelf', params)} />;
}
