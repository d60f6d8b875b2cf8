import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PageView } from '#/components';
import { keyOfProduct, ProductList } from '#/features/products';
import { useInfinityList } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';
import { PickerBar } from './components/PickerBar';
import { PickerProductCard } from './components/PickerProductCard';
import { getShelfPage } from './shelf';

export default function LiveAddProductScreen() {
  const navigation = useStackNavigation();
  const { sitemIds = [], callBackRefresh } = useParams('liveAddProduct') ?? {};
  const [chosenIds, setChosenIds] = useState(sitemIds);
  const products = useInfinityList(({ query }) => getShelfPage({ ...query, isSale: 1 }), { keyOf: keyOfProduct });
  const idsOnShelf = products.rows.map(keyOfProduct);
  // Once the whole shelf is listed, drops what has left it, as the anchor could not deselect that.
  const chosenOnShelf = products.isEnd ? chosenIds.filter((id) => idsOnShelf.includes(id)) : chosenIds;

  const toggle = (id: number) =>
    setChosenIds((ids) => (ids.includes(id) ? ids.filter((each) => each !== id) : [...ids, id]));
  const openCatalogue = () => navigation.push('liveGather', { isAdd: true, callBackRefresh: products.reload });

  function handBack() {
    // On phones the screen takes presses while it closes, and would hand the choice back again.
    if (!navigation.isFocused()) return;
    callBackRefresh?.(chosenOnShelf);
    navigation.goBack();
  }

  return (
    <PageView
      reachesEdge
      headerObj={{ rightComponent: { text: '新增商品', style: styles.add, onPress: openCatalogue } }}
    >
      <ProductList
        {...products.listProps}
        renderItem={({ item }) => (
          <PickerProductCard item={item} isPicked={chosenOnShelf.includes(keyOfProduct(item))} onToggle={toggle} />
        )}
      />
      <PickerBar count={chosenOnShelf.length} onConfirm={handBack} />
    </PageView>
  );
}

const styles = StyleSheet.create({ add: { fontSize: moderateScale(12), color: themeMap.$Primary } });
