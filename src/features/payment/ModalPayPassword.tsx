import { Text, View } from 'react-native';
import { Icon, Modal, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { PASSWORD_LENGTH, PwdInput } from './PwdInput';

interface ModalPayPasswordProps {
  title: string;
  isVisible: boolean;
  /** Called when the user asks to close the sheet, and again when it has closed. */
  onClose: () => void;
  /** Called whenever all digits are entered; the caller has to close the sheet. */
  onConfirm: (password: string) => void;
}

export function ModalPayPassword({ title, isVisible, onClose, onConfirm }: ModalPayPasswordProps) {
  return (
    <Modal coverScreen isVisible={isVisible} accessibilityLabel={title} onClose={onClose} onModalHide={onClose}>
      <View style={styles.card}>
        <PressView accessibilityLabel="關閉" style={styles.close} onPress={onClose}>
          <Icon name="close" size={scalePx(30)} color={themeMap.$BlackL} />
        </PressView>
        <Text style={styles.title}>{title}</Text>
        <PwdInput
          accessibilityLabel={title}
          onChangeText={(text) => text.length === PASSWORD_LENGTH && onConfirm(text)}
        />
      </View>
    </Modal>
  );
}

const styles = scaleStyle({
  card: {
    marginHorizontal: 45,
    paddingBottom: 100,
    borderRadius: 20,
    backgroundColor: '$White',
    alignItems: 'center',
  },
  close: { alignSelf: 'flex-end', padding: 30 },
  title: { marginBottom: 60, fontSize: 28, color: '#000000' },
});
