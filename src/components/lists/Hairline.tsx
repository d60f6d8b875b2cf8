import { StyleSheet, View } from 'react-native';
import { scaleStyle } from '#/theme';

/** Between the rows of a list. */
export const Hairline = () => <View style={styles.line} />;

const styles = scaleStyle({
  line: { marginHorizontal: 28, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$Divider' },
});
