import { CardButton, offerOf } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';
import { changeShelf } from '../changeShelf';
import { AnchorProductCard } from './AnchorProductCard';

export function CatalogueProductCard({ item, onAdded }: { item: ListedProduct; onAdded: () => void }) {
  const add = () => changeShelf({ addSitems: [{ sitemId: offerOf(item).id, isSale: 1 }] }, '上架成功', onAdded);
  return (
    <AnchorProductCard item={item}>
      <CardButton title={item.shopSitem ? '已經上架' : '立即上架'} disable={!!item.shopSitem} onPress={add} />
    </AnchorProductCard>
  );
}
