import { Fragment, type ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Icon, PressView, Sheet } from '#/components';
import type { Sitem } from '#/net/contract/mall';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import type { Shelf } from './useShelf';

/** The sheet with a live's products; `children` renders the card of each one. */
export function ModalProduct({ shelf, children }: { shelf: Shelf; children: (product: Sitem) => ReactNode }) {
  const { isSheetOpen, closeSheet, count, products } = shelf;
  return (
    <Sheet accessibilityLabel="商品列表" isVisible={isSheetOpen} style={styles.sheet} onClose={closeSheet}>
      <View style={styles.header}>
        <Text style={styles.count}>全部{count}个商品</Text>
        <PressView accessibilityLabel="關閉" hitSlop={12} onPress={closeSheet}>
          <Icon name="close-circle" size={scalePx(44)} color={themeMap.$BlackL} />
        </PressView>
      </View>
      <ScrollView showsVerticalScrollIndicator={false}>
        {products.map((product, index) => (
          // Without the ID, a press could act on another product that has just moved here; alone it may not be unique.
          <Fragment key={`${index} ${product.id}`}>{children(product)}</Fragment>
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = scaleStyle({
  sheet: { height: 1000, maxHeight: '85%' },
  header: {
    height: 93,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 20,
    paddingRight: 30,
  },
  count: { fontSize: 24, color: '$BlackS' },
});
