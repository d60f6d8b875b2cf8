import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/utils/theme';

interface ShelfProps {
  title: string;
  more: string;
  onMore: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A row of cards that scrolls sideways, under a title that leads to more of them. */
export const Shelf = ({ title, more, onMore, style, children }: ShelfProps) => (
  <View role="region" aria-label={title} style={[styles.shelf, style]}>
    <PressView bounce={false} style={styles.header} onPress={onMore}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.more}>{more}</Text>
      <Icon name="right" size={scalePx(26)} color={themeMap.$BlackL} />
    </PressView>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {children}
    </ScrollView>
  </View>
);

const styles = scaleStyle({
  shelf: { paddingBottom: 20, backgroundColor: '$White' },
  header: { height: 84, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  title: { flex: 1, fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  more: { fontSize: 24, color: '$BlackL' },
  cards: { gap: 14, paddingHorizontal: 20 },
});
