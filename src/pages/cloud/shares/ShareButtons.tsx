import { View } from 'react-native';
import { Button } from '#/components';
import { scaleStyle } from '#/theme';

interface ShareButtonsProps {
  onCancel: () => void;
  /** Undefined when several shares are selected, because only one link can be copied. */
  onCopy?: () => void;
}

export const ShareButtons = ({ onCancel, onCopy }: ShareButtonsProps) => (
  <View style={styles.buttons}>
    <Button
      title="取消分享"
      type="Outline"
      style={[styles.button, styles.plain]}
      textStyle={styles.blueText}
      onPress={onCancel}
    />
    <Button
      title="復制鏈接"
      disable={!onCopy}
      style={[styles.button, onCopy ? styles.blue : styles.grey]}
      onPress={onCopy}
    />
  </View>
);

const styles = scaleStyle({
  buttons: { flexDirection: 'row', gap: 24, padding: 24 },
  button: { flex: 1, height: 84 },
  plain: { borderColor: '#2695ff' },
  blueText: { color: '#2695ff' },
  blue: { backgroundColor: '#2695ff' },
  grey: { backgroundColor: '#c4c6ca' },
});
