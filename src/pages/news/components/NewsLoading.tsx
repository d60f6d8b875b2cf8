import { StyleSheet, Text } from 'react-native';
import { moderateScale } from '#/theme';

/** The loading indicator of the news tab: the app's name. */
export const NewsLoading = () => (
  <Text accessibilityRole="progressbar" accessibilityLabel="加載中" style={styles.name}>
    Kestrovia
  </Text>
);

const styles = StyleSheet.create({
  name: { margin: 'auto', fontSize: moderateScale(20), fontWeight: '600', color: 'rgba(0, 0, 0, 0.1)' },
});
