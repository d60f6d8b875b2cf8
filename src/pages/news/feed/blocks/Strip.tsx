import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

interface StripProps extends ScrollViewProps {
  title?: string;
  /** A link at the end of the title's row. */
  link?: ReactNode;
}

/** A block of the feed with a horizontally scrolling row of tiles. */
export const Strip = ({ title, link, contentContainerStyle, ...rest }: StripProps) => (
  <View style={styles.block}>
    {title && (
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {link}
      </View>
    )}
    <ScrollView
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.tiles, contentContainerStyle]}
      {...rest}
    />
    <View style={styles.line} />
  </View>
);

const styles = scaleStyle({
  block: { gap: 20, paddingTop: 20 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginHorizontal: 30 },
  title: { fontSize: 30, fontWeight: '600', color: '#222222' },
  tiles: { paddingHorizontal: 30 },
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: 30, backgroundColor: '#ECECEC' },
});
