import { PosterPage } from '#/features/sharing';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { getSelfDetail } from '#/net/endpoints/mall';
import { ProductPoster } from './ProductPoster';

export default function ProductDetailShareScreen() {
  const id = useParams('productDetailShare')?.itemId ?? '';
  const product = useRequest(() => getSelfDetail({ params: { id }, showError: false }), { key: id, enabled: !!id });
  return (
    <PosterPage subject={id ? product : undefined}>
      {product.value && <ProductPoster product={product.value} />}
    </PosterPage>
  );
}
