import { useState } from 'react';
import { Alert, HeaderBarButton, Icon, PageView, StateEmpty, TabBarSpace } from '#/components';
import { CardButton, keyOfProduct, ProductList } from '#/features/products';
import { useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import type { ListedProduct } from '#/net/contract/mall';
import { moderateScale, scalePx, scaleStyle, themeMap, windowWidth } from '#/theme';
import { quietly } from '#/utils/notices';
import { AnchorProductCard } from './components/AnchorProductCard';
import { changeShelf, getShelfPage, useShelfSummary } from './shelf';

interface ShelfProductCardProps {
  item: ListedProduct;
  isOnSale: boolean;
  onChanged: () => void;
}

function ShelfProductCard({ item, isOnSale, onChanged }: ShelfProductCardProps) {
  const sitemId = keyOfProduct(item);
  const move = isOnSale ? '下架' : '上架';
  const switchSale = () =>
    changeShelf({ updateSitems: [{ sitemId, isSale: isOnSale ? 0 : 1 }] }, `${move}成功`, onChanged);
  const askToDelete = () =>
    Alert.alert('提示', '是否刪除這個寶貝？', [
      { text: '取消', style: 'cancel' },
      { text: '確認', onPress: () => changeShelf({ removeSitemIds: [sitemId] }, '刪除成功', onChanged) },
    ]);

  return (
    <AnchorProductCard item={item}>
      <CardButton
        type="Outline"
        title="刪除"
        style={styles.delete}
        textStyle={styles.deleteText}
        onPress={askToDelete}
      />
      <CardButton title={move} onPress={switchSale} />
    </AnchorProductCard>
  );
}

const ON_SALE_TAB = 0;
/** Makes each tab half as wide as the screen; the bar adds 10 points on both sides of a label. */
const TAB_LABEL = { width: windowWidth / 2 - moderateScale(20), textAlign: 'center' } as const;
const RAISED = { justifyContent: 'center', paddingBottom: moderateScale(200) } as const;

const withCount = (label: string, count: number | undefined) => (count ? `${label}(${count})` : label);

export default function LiveMyShopScreen() {
  const navigation = useStackNavigation();
  const summary = useShelfSummary();
  const [tab, setTab] = useState(ON_SALE_TAB);
  const isOnSale = tab === ON_SALE_TAB;
  const products = useInfinityList(({ query }) => getShelfPage({ ...query, isSale: isOnSale ? 1 : 0 }), {
    key: tab,
    keyOf: keyOfProduct,
  });

  function reload() {
    summary.reload();
    products.reload();
  }
  /** Removes a product that was deleted, or that now belongs to the other tab. */
  function removeChanged(changed: ListedProduct) {
    products.removeRows((product) => keyOfProduct(product) === keyOfProduct(changed));
    quietly(reload);
  }
  function retry() {
    // When the first page has failed, the summary may have failed with it.
    if (!products.rows.length) summary.reload();
    products.retry();
  }
  const openCatalogue = () => navigation.push('liveGather', { isAdd: true, callBackRefresh: reload });

  const addButton = (
    <HeaderBarButton text="添加寶貝" style={styles.add} textStyle={styles.addText} onPress={openCatalogue}>
      <Icon name="plus" size={moderateScale(13)} color={themeMap.$White} />
    </HeaderBarButton>
  );
  return (
    <PageView
      headerObj={{ rightComponent: summary.isEmpty ? null : addButton }}
      statusObj={
        summary.isEmpty && {
          status: StateEmpty,
          tips: '暫無任何寶貝',
          button: '前往添加',
          style: RAISED,
          onPress: openCatalogue,
        }
      }
    >
      <TabBarSpace
        tabs={[withCount('已上架', summary.onSaleCount), withCount('已下架', summary.offSaleCount)]}
        activeTab={tab}
        inactiveColor={themeMap.$BlackL}
        tabBarHeight={moderateScale(44)}
        lineWidth={scalePx(120)}
        textStyle={TAB_LABEL}
        goToPage={(index) => (index === tab ? products.refresh() : setTab(index))}
      />
      <ProductList
        {...products.listProps}
        onRetry={retry}
        renderItem={({ item }) => (
          <ShelfProductCard item={item} isOnSale={isOnSale} onChanged={() => removeChanged(item)} />
        )}
      />
    </PageView>
  );
}

const styles = scaleStyle({
  add: { gap: 4, paddingHorizontal: 14, borderWidth: 0, backgroundColor: '$Primary' },
  addText: { color: '$White' },
  delete: { borderColor: '$BlackXL' },
  deleteText: { color: '$BlackS' },
});
