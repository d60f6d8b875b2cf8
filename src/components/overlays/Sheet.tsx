import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scaleStyle } from '#/theme';
import { Modal, type ModalProps } from './Modal';

/** A modal at the lower edge. `style` is that of its white panel, whose content ends above the phone's own bar. */
export function Sheet({ style, children, ...rest }: ModalProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal {...rest} style={styles.place}>
      <View style={[styles.panel, { paddingBottom: bottom }, style]}>{children}</View>
    </Modal>
  );
}

const styles = scaleStyle({
  place: { justifyContent: 'flex-end' },
  panel: { borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: '$White' },
});
