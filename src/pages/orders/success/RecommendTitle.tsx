/*
 * Draws the heading above recommended products, centred between a left and a right ornament.
 */
import { Text, View } from 'react-native';
import { Image } from '#/components';
import { scaleStyle } from '#/theme';
import payLeft from './payLeft.svg';
import payRight from './payRight.svg';

export const RecommendTitle = () => (
  <View style={styles.row}>
    <Image src={payLeft} style={styles.ornament} />
    <Text accessibilityRole="header" style={styles.text}>
      為妳推薦
    </Text>
    <Image src={payRight} style={styles.ornament} />
  </View>
);

/**
 * Both ornaments share one size, so the text stays in the middle of the row.
 */
const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingTop: 32,
    paddingBottom: 12,
  },
  ornament: { width: 60, height: 20 },
  text: { fontSize: 32, fontWeight: '$Medium', color: '$BlackS' },
});
