import { Animated, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useIsLogin } from '#/store/logins';
import { useAppSelector } from '#/store/store';
import { scalePx, scaleStyle, setShadow, themeMap } from '#/theme';
import { countCart } from '../../countCart';

/** A floating button that opens the cart and shows the number of products in it; `scale` animates the number. */
export function CartBar({ scale = 1 }: { scale?: number | Animated.AnimatedInterpolation<number> }) {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  const count = useAppSelector(countCart) ?? (isLogin ? undefined : 0);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.place, { marginBottom: bottom }]}>
      <PressView
        accessibilityLabel={count === undefined ? '購物車' : `購物車，${count}件`}
        style={styles.button}
        onPress={() => navigation.navigate('cart')}
      >
        <Icon name="cart" size={scalePx(52)} color={themeMap.$BlackS} />
        {count !== undefined && (
          <Animated.View style={[styles.badge, { transform: [{ scale }] }]}>
            <Text style={styles.count}>{count}</Text>
          </Animated.View>
        )}
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  place: { position: 'absolute', right: 30, bottom: 200, zIndex: 999 },
  button: {
    ...setShadow({ opacity: 0.3 }),
    width: 108,
    height: 108,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 54,
    backgroundColor: '$White',
  },
  badge: {
    position: 'absolute',
    top: 18,
    left: 62,
    minWidth: 28,
    minHeight: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: '$Primary',
    borderRadius: 14,
    backgroundColor: '$White',
  },
  count: { fontSize: 18, lineHeight: 24, color: '#f85d5d' },
});
