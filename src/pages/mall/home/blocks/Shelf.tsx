import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface ShelfProps {
  title: string;
  more: string;
  onMore: () => void;
  /** Makes the title open the same page as the "more" button. */
  isTitlePressable?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A titled row of cards that scrolls horizontally, with a "more" button. */
export const Shelf = ({ title, more, onMore, isTitlePressable, style, children }: ShelfProps) => (
  <View role="region" aria-label={title} style={[styles.shelf, style]}>
    <View style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <PressView bounce={false} style={[styles.link, isTitlePressable && StyleSheet.absoluteFill]} onPress={onMore}>
        <Text style={styles.more}>{more}</Text>
        <Icon name="right" size={scalePx(26)} color={themeMap.$BlackL} />
      </PressView>
    </View>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {children}
    </ScrollView>
  </View>
);

const styles = scaleStyle({
  shelf: { paddingBottom: 20, backgroundColor: '$White' },
  header: { height: 84, flexDirection: 'row' },
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: 20 },
  title: { flex: 1, alignSelf: 'center', marginLeft: 20, fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  more: { fontSize: 24, color: '$BlackL' },
  cards: { gap: 10, paddingHorizontal: 20 },
});
