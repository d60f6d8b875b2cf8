import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, type ButtonProps, Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface ProductActionBarProps {
  isAdding: boolean;
  onRecommend: () => void;
  onAddToCart: () => void;
  onBuy: () => void;
}

export function ProductActionBar({ isAdding, onRecommend, onAddToCart, onBuy }: ProductActionBarProps) {
  const navigation = useStackNavigation();
  const { left, right, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingLeft: left, paddingRight: right, paddingBottom: bottom }]}>
      <View style={styles.row}>
        <PressView style={styles.home} onPress={() => navigation.navigate('home', { screen: 'HomeShop' })}>
          <Icon name="home" size={scalePx(44)} color={themeMap.$BlackM} />
          <Text style={styles.homeText}>首頁</Text>
        </PressView>
        <View style={styles.actions}>
          <Action title="好物推薦" type="Outline" onPress={onRecommend} />
          <Action title="加購物車" loading={isAdding} style={styles.cart} onPress={onAddToCart} />
          <Action title="立即購買" onPress={onBuy} />
        </View>
      </View>
    </View>
  );
}

const Action = ({ style, ...button }: ButtonProps) => (
  <Button {...button} style={[styles.action, style]} textStyle={styles.actionText} />
);

const styles = scaleStyle({
  bar: { borderTopWidth: 1, borderTopColor: '$Divider', backgroundColor: '$White' },
  row: { height: 98, flexDirection: 'row', alignItems: 'center' },
  home: { width: 100, height: 98, alignItems: 'center', justifyContent: 'center', gap: 2 },
  homeText: { fontSize: 20, color: '$BlackM' },
  actions: { flex: 1, flexDirection: 'row', gap: 12, paddingRight: 20 },
  action: { flex: 1, height: 78, paddingHorizontal: 0, borderRadius: 39 },
  actionText: { fontSize: 26 },
  cart: { backgroundColor: '#ff860d' },
});
