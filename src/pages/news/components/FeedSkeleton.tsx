import { View } from 'react-native';
import { CardFrame } from '#/features/contentCards';
import { scaleStyle } from '#/theme';

const ROWS = [0, 1, 2, 3, 4, 5, 6];

/** The placeholder of a feed that is loading. */
export const FeedSkeleton = () => (
  <View accessibilityRole="progressbar" accessibilityLabel="加載中" style={styles.page}>
    {ROWS.map((row) => (
      <CardFrame key={row} style={styles.card}>
        <View style={styles.texts}>
          <View style={styles.line} />
          <View style={[styles.line, styles.second]} />
          <View style={[styles.line, styles.facts]} />
        </View>
        <View style={styles.picture} />
      </CardFrame>
    ))}
  </View>
);

const GREY = '#F3F4F6';

const styles = scaleStyle({
  page: { flex: 1, overflow: 'hidden' },
  card: { flexDirection: 'row', gap: 40, paddingVertical: 30 },
  texts: { flex: 1, gap: 16 },
  line: { height: 28, borderRadius: 6, backgroundColor: GREY },
  second: { width: '70%' },
  facts: { width: '40%', height: 20, marginTop: 'auto' },
  picture: { width: 228, height: 150, borderRadius: 8, backgroundColor: GREY },
});
