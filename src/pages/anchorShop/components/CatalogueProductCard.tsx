import { CardButton, offerOf } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';
import { changeShelf } from '../shelf';
import { AnchorProductCard } from './AnchorProductCard';

const DIMMED = { opacity: 0.3 };

export function CatalogueProductCard({ item, onAdded }: { item: ListedProduct; onAdded: () => void }) {
  const add = () => changeShelf({ addSitems: [{ sitemId: offerOf(item).id, isSale: 1 }] }, '上架成功', onAdded);
  return (
    <AnchorProductCard item={item}>
      {item.shopSitem ? (
        <CardButton title="已經上架" disable style={DIMMED} />
      ) : (
        <CardButton title="立即上架" onPress={add} />
      )}
    </AnchorProductCard>
  );
}
