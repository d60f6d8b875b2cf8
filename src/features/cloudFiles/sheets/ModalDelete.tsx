import { Text } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';
import { Sheet, type SheetProps } from './Sheet';

export const ModalDelete = ({ onConfirm, ...sheet }: SheetProps & { onConfirm: () => void }) => (
  <Sheet {...sheet}>
    <PressView style={styles.row} onPress={onConfirm}>
      <Text style={[styles.text, styles.danger]}>刪除</Text>
    </PressView>
    <PressView style={styles.row} onPress={sheet.onClose}>
      <Text style={styles.text}>取消</Text>
    </PressView>
  </Sheet>
);

const styles = scaleStyle({
  row: { height: 100, alignItems: 'center', justifyContent: 'center', borderTopWidth: 1, borderTopColor: '$Divider' },
  text: { fontSize: 32, color: '#999' },
  danger: { color: '$Primary' },
});
