import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useShopLevel } from '#/features/account';
import type { ProductAward } from '#/net/contract/mall';
import { scaleStyle } from '#/utils/theme';
import { earningsText } from './rewards';

/** Tells a shop owner what promoting a product earns; draws nothing for others. */
export function EarningsTag({ award, style }: { award: ProductAward | undefined; style?: StyleProp<ViewStyle> }) {
  const text = earningsText(award, useShopLevel());
  if (!text) return null;
  return (
    <View style={[styles.tag, style]}>
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = scaleStyle({
  tag: { flexShrink: 1, paddingHorizontal: 14, borderRadius: 20, backgroundColor: '#ff860d' },
  text: { fontSize: 22, lineHeight: 40, color: '$White' },
});
