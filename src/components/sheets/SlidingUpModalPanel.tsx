import { StyleSheet } from 'react-native';
import { Modal, type ModalProps } from '../overlays/Modal';

interface SlidingUpModalPanelProps extends ModalProps {
  visible: boolean;
  /** The user asks to close it. */
  onCancel: () => void;
  /** Draws it above all screens instead of inside the view that holds it. */
  isRootSibling?: boolean;
}

/** A sheet as high as its content, at the bottom edge over a dimmed backdrop. */
export const SlidingUpModalPanel = ({ visible, onCancel, isRootSibling, style, ...rest }: SlidingUpModalPanelProps) => (
  <Modal
    isVisible={visible}
    coverScreen={isRootSibling}
    backdropOpacity={0.35}
    onBackdropPress={onCancel}
    onBackButtonPress={onCancel}
    {...rest}
    style={[styles.bottom, style]}
  />
);

const styles = StyleSheet.create({ bottom: { justifyContent: 'flex-end' } });
