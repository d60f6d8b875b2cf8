import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { scaleStyle } from '#/utils/theme';

export interface VideoCompressStatusHandle {
  /** Shows a text; `clear` takes it away again after half a second. */
  updateStatus(text: string, clear?: boolean): void;
}

interface VideoCompressStatusProps {
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoCompressStatusHandle>;
}

/** A strip with the state of an upload; there only while it has a text. */
export function VideoCompressStatus({ style, ref }: VideoCompressStatusProps) {
  const [status, setStatus] = useState('');
  useImperativeHandle(ref, () => ({
    updateStatus(text, clear = false) {
      setStatus(text);
      if (clear) setTimeout(() => setStatus(''), 500);
    },
  }));
  if (!status) return null;
  return (
    <View role="status" style={[styles.strip, style]}>
      <Text style={styles.text}>{status}</Text>
    </View>
  );
}

const styles = scaleStyle({
  strip: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f85959',
  },
  text: { fontSize: 24, fontWeight: '300', color: '$White' },
});
