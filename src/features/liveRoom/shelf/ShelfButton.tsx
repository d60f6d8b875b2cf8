import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import bag from '../assets/bag.svg';
import type { Shelf } from './useShelf';

export function ShelfButton({ shelf: { count, openSheet } }: { shelf: Shelf }) {
  return (
    <PressView accessibilityLabel={`商品 ${count}`} onPress={openSheet}>
      <Image src={bag} style={styles.bag} />
      {count > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      )}
    </PressView>
  );
}

const styles = scaleStyle({
  bag: { width: 80, height: 80 },
  badge: {
    position: 'absolute',
    top: -scalePx(2),
    right: -scalePx(10),
    minWidth: 40,
    minHeight: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '$White',
    borderRadius: 16,
    backgroundColor: '#f3290b',
  },
  count: { fontSize: 20, lineHeight: 26, color: '$White' },
});
