import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { FittingText } from '#/platform/views/FittingText';
import type { PictureSource } from '#/platform/views/Picture';
import { moderateScale, scalePx, scaleStyle } from '#/theme';
import { Divider } from '../page/Divider';
import { PressView, type PressViewProps } from '../pressables/PressView';
import { Image } from './Image';

interface GuideItemProps extends Omit<PressViewProps, 'children'> {
  source?: string | PictureSource;
  /** Edge length of the icon, passed to `moderateScale`; defaults to 60 design px. */
  scale?: number;
  /** Number in the badge on the icon's corner; 0 hides the badge. */
  badge?: number;
  /** Number above the label; 0 is shown, too, and only `undefined` hides it. */
  count?: number | string;
  /** Space above the count, in design px. */
  countDivider?: number;
  /** Space above the label, in design px. */
  contentDivider?: number;
  content?: string;
  countColor?: string;
  countFontSize?: number;
  contentColor?: string;
  contentFontSize?: number;
  bottomFontStyle?: StyleProp<TextStyle>;
}

/** A tile that opens something: an icon, a count or both over the label `content`. Four of them fill a row. */
export function GuideItem({
  source,
  scale,
  badge = 0,
  count,
  countDivider = 0,
  contentDivider = 0,
  content,
  countColor = '#333333',
  countFontSize = 30,
  contentColor = '#333333',
  contentFontSize = 24,
  bottomFontStyle,
  style,
  ...press
}: GuideItemProps) {
  const edge = scale === undefined ? scalePx(60) : moderateScale(scale);
  const countStyle = { color: countColor, fontSize: scalePx(countFontSize) };
  const contentStyle = { color: contentColor, fontSize: scalePx(contentFontSize) };
  return (
    <PressView {...press} style={[styles.tile, style]}>
      {source && (
        <View>
          <Image src={source} resizeMode="contain" style={{ width: edge, height: edge }} />
          {badge > 0 && (
            <View style={styles.badge}>
              <Text style={styles.badgeText}>{badge > 99 ? '99+' : badge}</Text>
            </View>
          )}
        </View>
      )}
      <Divider height={countDivider} />
      {count !== undefined && <FittingText style={[styles.count, countStyle]}>{count}</FittingText>}
      <Divider height={contentDivider} />
      <FittingText style={[styles.content, contentStyle, bottomFontStyle]}>{content}</FittingText>
    </PressView>
  );
}

const styles = scaleStyle({
  tile: { width: 182, paddingBottom: 20, alignItems: 'center' },
  badge: {
    position: 'absolute',
    top: -scalePx(12),
    right: -scalePx(12),
    minWidth: 36,
    minHeight: 36,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '$White',
    borderRadius: 18,
    backgroundColor: '#ff5454',
  },
  badgeText: { fontSize: 18, color: '$White' },
  count: { fontWeight: '$Medium' },
  content: { marginTop: 10 },
});
