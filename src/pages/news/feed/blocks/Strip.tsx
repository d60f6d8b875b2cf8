import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, Text, View } from 'react-native';
import { scaleStyle } from '#/utils/theme';

interface StripProps extends ScrollViewProps {
  title?: string;
  /** Stands at the end of the title's line. */
  link?: ReactNode;
}

/** A block of the feed whose tiles scroll sideways. */
export const Strip = ({ title, link, contentContainerStyle, ...rest }: StripProps) => (
  // In a browser the pager around would take the same drag for a turn of the page.
  <View style={styles.block} onTouchMove={(event) => event.stopPropagation()}>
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
