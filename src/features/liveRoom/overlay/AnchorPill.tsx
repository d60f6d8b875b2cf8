import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Avatar, PressView } from '#/components';
import { scalePx, scaleStyle } from '#/theme';

interface AnchorPillProps {
  name: string | undefined;
  avatar: string | undefined;
  /** Number of viewers; undefined until loaded. */
  count: number | string | undefined;
  onPress?: () => void;
  /** The follow button. */
  children?: ReactNode;
}

export function AnchorPill({ name, avatar, count, onPress, children }: AnchorPillProps) {
  return (
    <View style={styles.pill}>
      <PressView bounce={false} disable={!onPress} style={styles.anchor} onPress={onPress}>
        <Avatar hasRing src={avatar} size={scalePx(56)} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.count}>{count !== undefined && `${count}人`}</Text>
        </View>
      </PressView>
      {children}
    </View>
  );
}

const styles = scaleStyle({
  pill: {
    flexShrink: 1,
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    borderRadius: 36,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  anchor: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1, marginHorizontal: 15 },
  name: { fontSize: 28, lineHeight: 34, color: '$White' },
  count: { minHeight: 26, fontSize: 20, lineHeight: 26, opacity: 0.7, color: '$White' },
});
