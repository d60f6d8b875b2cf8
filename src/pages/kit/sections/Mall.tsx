import { useState } from 'react';
import { View } from 'react-native';
import { ModalAddr } from '#/features/addresses';
import { ModalSku, SaleProgress } from '#/features/products';
import { useRequest } from '#/loading';
import { getSelfDetail } from '#/net/endpoints/mall';
import { Asking } from '../components/Asking';
import { Example, Tries } from '../components/Example';

const SHOES_ID = 503;

const askForRegion = async (defaultId?: number) => {
  const id = await ModalAddr.picker({ defaultId });
  return `${id} ${ModalAddr.getRegionNameById(id, '-')}`;
};

export default function Mall() {
  return (
    <>
      <SkuSheet />
      <Asking
        title="ModalAddr.picker"
        questions={{ 'from the default': () => askForRegion(), 'from 南山區': () => askForRegion(440203) }}
      />
      <Example title="SaleProgress">
        <View style={{ gap: 8 }}>
          <SaleProgress />
          <SaleProgress width={400} height={28} rate={0.8} content="已售80%" />
          <SaleProgress width={400} rate={1.4} />
        </View>
      </Example>
    </>
  );
}

function SkuSheet() {
  const product = useRequest(() => getSelfDetail({ params: { id: SHOES_ID } }));
  const [form, setForm] = useState<'choices' | 'one SKU'>('choices');
  const [isVisible, setIsVisible] = useState(false);
  const [answer, setAnswer] = useState<number[]>();

  function show(asked: typeof form) {
    setForm(asked);
    setIsVisible(true);
  }

  return (
    <Example title="ModalSku" answer={answer}>
      <Tries tries={{ choices: () => show('choices'), 'one SKU': () => show('one SKU'), reload: product.reload }} />
      <ModalSku
        productDetail={product.value}
        isDefaultSku={form === 'one SKU'}
        isVisible={isVisible}
        onClose={() => setIsVisible(false)}
        onConfirm={(productId, skuId, quantity) => {
          setAnswer([productId, skuId, quantity]);
          setIsVisible(false);
        }}
      />
    </Example>
  );
}
