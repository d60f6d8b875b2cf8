import { PageView } from '#/components';
import { isOwnProduct, ProductList, ProductListHdk, Taobao } from '#/features/products';
import { useParams } from '#/navigation';
import { useAppSelector } from '#/store/store';
import { useGatherProducts } from './useGatherProducts';

export default function ProductListScreen() {
  const params = useParams('productList');
  const gatherId = Number(params.gatherId);
  const gather = useAppSelector(({ productReducer }) => productReducer.gathers.find(({ id }) => id === gatherId));
  const products = useGatherProducts(gatherId, params.hdkCid);
  return (
    <PageView title={gather?.name}>
      <ProductList
        {...products}
        renderItem={({ item }) => (isOwnProduct(item) ? <ProductListHdk item={item} /> : <Taobao item={item} />)}
      />
    </PageView>
  );
}
