import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { CardWords } from '#/components';
import { useShopLevel } from '#/features/account';
import type { ProductAward } from '#/net/contract/mall';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';
import { earningsText } from './rewards';

interface EarningsTagProps {
  award: ProductAward | undefined;
  /** Blocks taps, so that they do not reach the card below. */
  takesTaps?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Shows shop owners what they earn by promoting a product; renders nothing for other users. */
export function EarningsTag({ award, takesTaps, style }: EarningsTagProps) {
  const text = earningsText(award, useShopLevel());
  if (!text) return null;
  const Frame = takesTaps ? Pressable : View;
  return (
    <Frame accessible={false} tabIndex={-1} style={[styles.tag, style]}>
      <CardWords>
        <FittingText style={styles.text}>{text}</FittingText>
      </CardWords>
    </Frame>
  );
}

const styles = scaleStyle({
  tag: { flexShrink: 1, paddingHorizontal: 14, borderRadius: 20, backgroundColor: '#ff860d' },
  text: { fontSize: '$FontSizeS', lineHeight: 40, color: '$White' },
});
