import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, LinearGradient, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useAppSelector } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { countCart } from '../countCart';

const BACKGROUND = [themeMap.$Primary, '#ff7a4d'] as const;
const ICON_SIZE = scalePx(40);

export function MallHeader() {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  const cartCount = useAppSelector(countCart);
  return (
    <LinearGradient colors={BACKGROUND} style={{ paddingTop: top }}>
      <View style={styles.row}>
        <PressView bounce={false} style={styles.search} onPress={() => navigation.push('bijiaSearch')}>
          <Icon name="search" size={scalePx(34)} color={themeMap.$White} />
          <Text style={styles.hint}>點擊搜索商品</Text>
        </PressView>
        <PressView
          accessibilityLabel={cartCount ? `購物車，${cartCount}件` : '購物車'}
          style={styles.entry}
          onPress={() => navigation.navigate('cart')}
        >
          <Icon name="cart" size={ICON_SIZE} color={themeMap.$White} />
          {!!cartCount && (
            <View style={styles.badge}>
              <Text style={styles.count}>{cartCount}</Text>
            </View>
          )}
        </PressView>
        <PressView accessibilityLabel="個人中心" style={styles.entry} onPress={() => navigation.push('vendoraCenter')}>
          <Icon name="person" size={ICON_SIZE} color={themeMap.$White} />
        </PressView>
      </View>
    </LinearGradient>
  );
}

const styles = scaleStyle({
  row: { height: 100, flexDirection: 'row', alignItems: 'center', paddingLeft: 20, paddingRight: 8 },
  search: {
    flex: 1,
    height: 66,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginRight: 10,
    paddingHorizontal: 24,
    borderRadius: 33,
    backgroundColor: 'rgba(255, 255, 255, 0.3)',
  },
  hint: { fontSize: 26, color: '$White' },
  entry: { width: 80, height: 88, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 6,
    right: 2,
    minWidth: 28,
    minHeight: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: '$White',
    borderRadius: 14,
    backgroundColor: '$Primary',
  },
  count: { fontSize: 18, lineHeight: 24, color: '$White' },
});
