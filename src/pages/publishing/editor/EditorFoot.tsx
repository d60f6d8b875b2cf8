import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface EditorFootProps {
  /** Whether the publish button looks enabled. Pressed too early, it tells the user what is missing. */
  isReady: boolean;
  onSave: () => void;
  onPublish: () => void;
}

export function EditorFoot({ isReady, onSave, onPublish }: EditorFootProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <PressView style={styles.button} onPress={onSave}>
        <Text style={styles.text}>存草稿</Text>
      </PressView>
      <PressView style={[styles.button, styles.publish, isReady && styles.ready]} onPress={onPublish}>
        <Text style={[styles.text, styles.white]}>發布</Text>
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  bar: { flexDirection: 'row', backgroundColor: '$White', borderTopWidth: 1, borderTopColor: '$Divider' },
  button: { flex: 1, height: 96, alignItems: 'center', justifyContent: 'center' },
  publish: { backgroundColor: '#F79FA0' },
  ready: { backgroundColor: '#F04142' },
  text: { fontSize: 30, color: '$BlackS' },
  white: { color: '$White' },
});
