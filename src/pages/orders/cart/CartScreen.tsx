import { useState } from 'react';
import { Alert, FlatList, PageView, Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useShopSettings } from '#/store/selectors';
import { scaleStyle, themeMap } from '#/theme';
import { CartFooter } from './CartFooter';
import { CartItem } from './CartItem';
import { totalsOf } from './cartLine';
import { useCart } from './useCart';

export default function CartScreen() {
  const navigation = useStackNavigation();
  const homeGather = useShopSettings()?.gather?.xcxHome;
  const { lines, listProps, toggle, checkAll, step, remove } = useCart();
  const [isOption, setOption] = useState(false);
  const { chosen, amount, areAllChecked } = totalsOf(lines);

  const goGoodsDetail = (sitemId: number) =>
    navigation.push('productDetailSelf', {
      itemId: String(sitemId),
      ...(homeGather && { gatherId: String(homeGather) }),
    });

  /** Also clears the selection, which the header's button keeps for the checkout. */
  function leaveOptions() {
    setOption(false);
    checkAll(false);
  }

  function handleCheckout() {
    if (!chosen.length) return Toast.showWarn('您還沒有選擇任何商品！');
    // The order's page counts every piece, the footer here only the products.
    const pieces = chosen.reduce((sum, { number }) => sum + number, 0);
    navigation.push('selfProductOrderCart', { carts: chosen, amount, pieces });
  }
  const handleDelete = () =>
    Alert.alert('', `是否清空所选${chosen.length}件商品`, [
      { text: '再想想', style: 'cancel', onPress: leaveOptions },
      { text: '立即清空', onPress: () => void remove(chosen) },
    ]);

  return (
    <PageView
      reachesEdge
      headerObj={{
        rightComponent: {
          text: isOption ? '取消' : '管理',
          style: [styles.option, isOption && styles.cancel],
          onPress: () => lines.length && setOption(!isOption),
        },
      }}
    >
      <FlatList
        {...listProps}
        keyExtractor={({ id }) => String(id)}
        endsWhenEmpty
        renderItem={({ item }) => (
          <CartItem item={item} onToggle={toggle} onStep={step} goGoodsDetail={goGoodsDetail} />
        )}
      />
      {lines.length > 0 && (
        <CartFooter
          isOption={isOption}
          pieces={chosen.length}
          total={amount}
          isChecked={areAllChecked}
          handleChecked={checkAll}
          handleCheckout={handleCheckout}
          handleDelete={handleDelete}
        />
      )}
    </PageView>
  );
}

const styles = scaleStyle({ option: { fontSize: 28, color: themeMap.$Primary }, cancel: { color: '#c1c1c1' } });
