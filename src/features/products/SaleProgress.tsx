import { StyleSheet, Text, View } from 'react-native';
import { LinearGradient } from '#/components';
import { scalePx, scaleStyle } from '#/theme';

interface SaleProgressProps {
  /** Width in design px. */
  width?: number;
  height?: number;
  /** Sold share of the stock, from 0 to 1. */
  rate?: number;
  /** Minimum share of the bar that is filled. */
  minRate?: number;
  content?: string;
}

const FILL = ['#FFE7A8', '#FF6C44'] as const;

export function SaleProgress({ width = 160, height = 20, rate = 0, minRate = 0.5, content }: SaleProgressProps) {
  const share = Math.min(Math.max(rate, minRate), 1);
  const bar = { height: scalePx(height), borderRadius: scalePx(height) / 2 };
  return (
    <View
      role="progressbar"
      aria-label={content || '已售'}
      aria-valuenow={Math.round(Math.min(rate, 1) * 100)}
      style={[styles.track, bar, { width: scalePx(width) }]}
    >
      <LinearGradient colors={FILL} style={[bar, { width: scalePx(width) * share }]} />
      {!!content && (
        <Text allowFontScaling={false} style={[StyleSheet.absoluteFill, styles.caption, { lineHeight: bar.height }]}>
          {content}
        </Text>
      )}
    </View>
  );
}

const styles = scaleStyle({
  track: { overflow: 'hidden', backgroundColor: '#e6ebf5' },
  caption: {
    paddingLeft: 10,
    fontSize: 18,
    color: '$White',
    textShadowColor: '#8c2800',
    textShadowRadius: 3,
  },
});
