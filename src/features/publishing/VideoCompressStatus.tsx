import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { scaleStyle } from '#/theme';

/** A bar with the state of an upload; hidden without a text. */
export const VideoCompressStatus = ({ status, style }: { status: string; style?: StyleProp<ViewStyle> }) =>
  status ? (
    <View role="status" style={[styles.strip, style]}>
      <Text style={styles.text}>{status}</Text>
    </View>
  ) : null;

const styles = scaleStyle({
  strip: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$Primary',
  },
  text: { fontSize: 24, fontWeight: '300', color: '$White' },
});
