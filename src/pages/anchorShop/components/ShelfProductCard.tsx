import { Alert } from '#/components';
import { CardButton, offerOf } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';
import { scaleStyle } from '#/theme';
import { changeShelf } from '../shelf';
import { AnchorProductCard } from './AnchorProductCard';

interface ShelfProductCardProps {
  item: ListedProduct;
  isOnSale: boolean;
  onChanged: () => void;
}

export function ShelfProductCard({ item, isOnSale, onChanged }: ShelfProductCardProps) {
  const sitemId = offerOf(item).id;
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

const styles = scaleStyle({ delete: { borderColor: '$BlackXL' }, deleteText: { color: '$BlackS' } });
