import { useState } from 'react';
import { PageView, statusOf } from '#/components';
import { CardButton, keyOfProduct, offerOf, ProductList, ProductListHdk } from '#/features/products';
import { useInfinityList, useRequest } from '#/loading';
import { useParams } from '#/navigation';
import type { ListedProduct, ProductCategory } from '#/net/contract/mall';
import { getCategories, getItemsGather } from '#/net/endpoints/mall';
import { useShopSettings } from '#/store/selectors';
import { quietly } from '#/utils/notices';
import { AnchorProductCard } from './components/AnchorProductCard';
import { CategoryBar, firstChoiceIn } from './components/CategoryBar';
import { changeShelf } from './shelf';

const DIMMED = { opacity: 0.3 };

function CatalogueProductCard({ item, onAdded }: { item: ListedProduct; onAdded: () => void }) {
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

export default function LiveGatherScreen() {
  const categories = useRequest(() => getCategories({ query: { type: 'live' } }));
  return (
    <PageView statusObj={statusOf(categories)}>
      {categories.value && <Catalogue categories={categories.value} />}
    </PageView>
  );
}

function Catalogue({ categories }: { categories: ProductCategory[] }) {
  const { isAdd, callBackRefresh } = useParams('liveGather') ?? {};
  const gatherId = useShopSettings()?.homePage?.live;
  const [choice, setChoice] = useState(() => firstChoiceIn(categories[0]));
  const products = useInfinityList(
    ({ query }) => getItemsGather({ query: { ...query, gatherId, needFile: 'allStock,avatars,shopSitem', ...choice } }),
    { key: [gatherId, choice], keyOf: keyOfProduct },
  );

  function showAdded(added: ListedProduct) {
    // Any `shopSitem` marks a product as added.
    products.updateRows(
      (product) => keyOfProduct(product) === keyOfProduct(added),
      (product) => ({ ...product, shopSitem: {} }),
    );
    quietly(() => callBackRefresh?.());
    products.reload();
  }

  return (
    <>
      <CategoryBar categories={categories} choice={choice} onChoose={setChoice} />
      <ProductList
        {...products.listProps}
        renderItem={({ item }) =>
          isAdd ? <CatalogueProductCard item={item} onAdded={() => showAdded(item)} /> : <ProductListHdk item={item} />
        }
      />
    </>
  );
}
