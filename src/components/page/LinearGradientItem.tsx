import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { GradientProps } from '#/platform/views/Gradient';
import { scaleStyle } from '#/theme';
import { LinearGradient } from '../pressables/LinearGradient';

interface LinearGradientItemProps {
  title?: string;
  /** Red text beside the title. */
  subTitle?: string;
  /** Draws a gradient; without it the card is transparent, or white with `isBgWhite`. */
  isLinear?: boolean;
  isBgWhite?: boolean;
  colors?: GradientProps['colors'];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card with a title above its content, by default on a gradient. */
export function LinearGradientItem({
  title,
  subTitle,
  isLinear = true,
  isBgWhite = false,
  colors = ['#F6F0E9', '#DDCAB8'],
  style,
  children,
}: LinearGradientItemProps) {
  const content = (
    <>
      {!!title && (
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
        </View>
      )}
      {children}
    </>
  );
  if (!isLinear) return <View style={[styles.card, isBgWhite && styles.white, style]}>{content}</View>;
  return (
    <LinearGradient colors={colors} style={[styles.card, style]}>
      {content}
    </LinearGradient>
  );
}

const styles = scaleStyle({
  card: { borderRadius: 20, overflow: 'hidden' },
  white: { backgroundColor: '$White' },
  header: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', padding: 24 },
  title: { fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  subTitle: { marginLeft: 12, fontSize: 26, color: '$Primary' },
});
