import { StyleSheet, View, type ViewProps } from 'react-native';
import { scaleStyle } from '#/theme';

/** The white background of a card in a list. */
export const CardFrame = ({ hasLine = true, style, ...rest }: ViewProps & { hasLine?: boolean }) => (
  <View style={[styles.card, hasLine && styles.line, style]} {...rest} />
);

const styles = scaleStyle({
  card: { paddingVertical: 20, marginHorizontal: 30, backgroundColor: '$White' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#ECECEC' },
});
