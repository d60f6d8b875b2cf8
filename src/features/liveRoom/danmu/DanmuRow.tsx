import { StyleSheet, Text, View } from 'react-native';
import { Image } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import anchorBadge from '../assets/anchorBadge.svg';
import { type DanmuLine, NO_USER } from './lines';

const NBSP = '\u00a0';

interface DanmuRowProps {
  line: DanmuLine;
  isAnchor: boolean;
  onHeight: (height: number) => void;
}

export function DanmuRow({ line, isAnchor, onHeight }: DanmuRowProps) {
  const isGift = line.type === 1;
  return (
    <View
      style={[styles.pill, wholePixels.pill, line.userId === NO_USER && styles.notice]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      {isAnchor && <Image src={anchorBadge} accessibilityLabel="主播" style={styles.badge} />}
      <Text style={[styles.text, wholePixels.text]}>
        <Text style={isAnchor ? styles.anchor : styles.name}>{`@${line.name}${NBSP}`}</Text>
        {isGift ? <Text style={styles.gift}>{`送出${line.giftName}${NBSP}`}</Text> : line.message}
      </Text>
      {isGift && (
        <>
          <Image
            src={line.giftIcon}
            backgroundColor="transparent"
            resizeMode="contain"
            style={[styles.icon, wholePixels.icon]}
          />
          <Text style={[styles.text, wholePixels.text, styles.gift, styles.count]}>{`${NBSP}x${line.giftNum}`}</Text>
        </>
      )}
    </View>
  );
}

const LINE_HEIGHT = Math.round(scalePx(38));

// Rows have whole-pixel heights, since browsers report rounded ones and `Danmu` adds them up.
const wholePixels = StyleSheet.create({
  pill: { paddingVertical: Math.round(scalePx(6)) },
  text: { lineHeight: LINE_HEIGHT },
  icon: { height: LINE_HEIGHT },
});

const styles = scaleStyle({
  pill: {
    maxWidth: '100%',
    flexDirection: 'row',
    paddingHorizontal: 18,
    borderRadius: 25,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  notice: { borderRadius: 12 },
  badge: { width: 44, height: 28, marginTop: 5, marginRight: 8 },
  text: { flexShrink: 1, fontSize: 26, color: '$White' },
  name: { color: '#8CE7FF' },
  anchor: { color: '#FFA2A2' },
  gift: { color: '$Yellow' },
  // Aligns the icon with the last line of a wrapped text.
  icon: { width: 38, alignSelf: 'flex-end' },
  count: { flexShrink: 0, alignSelf: 'flex-end' },
});
