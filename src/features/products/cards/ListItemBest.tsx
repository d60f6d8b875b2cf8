import type { Sitem } from '#/net/contract/mall';
import { offerOf } from '../offer';
import { ProfitLabel } from '../ProfitLabel';
import { calcDeduction } from '../rewards';
import { useProductLinks } from '../useProductLinks';
import { PriceAndBuy } from './PriceAndBuy';
import { ProductCard } from './ProductCard';

/** A small card for a product of the company's own mall. */
export function ListItemBest({ item }: { item: Sitem }) {
  const { openDetail } = useProductLinks();
  const { title, picture, price, award } = offerOf(item);
  return (
    <ProductCard title={title} titleColor="#4c5058" picture={picture} onPress={() => openDetail(item)}>
      <PriceAndBuy price={price} currency="HK$ " label="立即購買">
        <ProfitLabel type="deduction" value={calcDeduction(award)} />
      </PriceAndBuy>
    </ProductCard>
  );
}
