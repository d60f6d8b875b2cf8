import { Text, View } from 'react-native';
import { Image } from '#/components';
import { scaleStyle } from '#/theme';
import ornament from './ornament.svg';

export const ListSectionBest = () => (
  <View style={styles.row}>
    <Image src={ornament} style={styles.ornament} />
    <Text accessibilityRole="header" style={styles.title}>
      精選好貨
    </Text>
    <Image src={ornament} style={[styles.ornament, styles.mirrored]} />
  </View>
);

const styles = scaleStyle({
  row: { height: 98, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  ornament: { width: 60, height: 19 },
  mirrored: { transform: [{ scaleX: -1 }] },
  title: { fontSize: 32, fontWeight: 'bold', color: '#4c5058' },
});
