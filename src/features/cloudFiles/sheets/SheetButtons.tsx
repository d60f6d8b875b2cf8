import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface SheetButtonsProps {
  confirmText: string;
  onCancel: () => void;
  onConfirm: () => void;
}

export const SheetButtons = ({ confirmText, onCancel, onConfirm }: SheetButtonsProps) => (
  <View style={styles.buttons}>
    <PressView style={[styles.button, styles.cancel]} onPress={onCancel}>
      <Text style={styles.text}>取消</Text>
    </PressView>
    <PressView style={[styles.button, styles.confirm]} onPress={onConfirm}>
      <Text style={[styles.text, styles.confirmText]}>{confirmText}</Text>
    </PressView>
  </View>
);

const styles = scaleStyle({
  buttons: { flexDirection: 'row', gap: 24, padding: 30 },
  button: { flex: 1, height: 84, alignItems: 'center', justifyContent: 'center', borderRadius: 42 },
  cancel: { backgroundColor: '#F2F3F5' },
  confirm: { backgroundColor: '#2695FF' },
  text: { fontSize: 30, color: '$BlackM' },
  confirmText: { color: '$White' },
});
