import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { moderateScale } from '#/theme';

interface BlockProps {
  isSelf?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The speech bubble of a text or voice message, with a corner that points to the sender's portrait. */
export const Block = ({ isSelf, style, children }: BlockProps) => (
  <View style={[styles.block, isSelf ? styles.own : styles.other, style]}>
    <View style={[styles.corner, isSelf ? styles.ownCorner : styles.otherCorner]} />
    {children}
  </View>
);

// The corner consists of borders. Browsers round their widths down, which would leave a gap beside the bubble.
const DEPTH = Math.round(moderateScale(8));
const HALF_HEIGHT = Math.round(moderateScale(6));
const colors = { own: '#d3e8ff', other: '#f2f2f2' };

const styles = StyleSheet.create({
  block: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: moderateScale(35),
    minHeight: moderateScale(40),
    marginHorizontal: DEPTH + moderateScale(4),
    paddingHorizontal: moderateScale(10),
    paddingVertical: moderateScale(9),
    borderRadius: moderateScale(6),
  },
  own: { backgroundColor: colors.own },
  other: { backgroundColor: colors.other },
  corner: {
    position: 'absolute',
    top: moderateScale(14),
    borderTopWidth: HALF_HEIGHT,
    borderBottomWidth: HALF_HEIGHT,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
  otherCorner: { left: -DEPTH, borderRightWidth: DEPTH, borderRightColor: colors.other },
  ownCorner: { right: -DEPTH, borderLeftWidth: DEPTH, borderLeftColor: colors.own },
});
