import { Text } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';
import { CloudSheet, type SheetProps } from './CloudSheet';

export const ModalDelete = ({ onConfirm, ...sheet }: SheetProps & { onConfirm: () => void }) => (
  <CloudSheet accessibilityLabel="刪除" {...sheet}>
    <PressView style={styles.row} onPress={onConfirm}>
      <Text style={[styles.text, styles.danger]}>刪除</Text>
    </PressView>
    <PressView style={[styles.row, styles.line]} onPress={sheet.onClose}>
      <Text style={styles.text}>取消</Text>
    </PressView>
  </CloudSheet>
);

const styles = scaleStyle({
  row: { height: 100, alignItems: 'center', justifyContent: 'center' },
  line: { borderTopWidth: 1, borderTopColor: '$Divider' },
  text: { fontSize: 32, color: '#999' },
  danger: { color: '$Primary' },
});
