import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from './Modal';

export interface ModalViewProps {
  visible?: boolean;
  /** "none" takes the sheet away at once when it closes. */
  animationType?: 'none' | 'fade' | 'slide';
  onShow?: () => void;
  onDismiss?: () => void;
  /** The user asks to close, by a tap beside the sheet or the back key. */
  onRequestClose: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A sheet at the bottom edge, above all screens. */
export function ModalView({
  visible,
  animationType = 'none',
  onShow,
  onDismiss,
  onRequestClose,
  style,
  children,
}: ModalViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal
      coverScreen
      isVisible={visible}
      style={styles.bottom}
      animationOut={animationType === 'fade' ? 'fadeOut' : 'slideOutDown'}
      animationInTiming={200}
      animationOutTiming={animationType === 'none' ? 0 : 200}
      onModalShow={onShow}
      onModalHide={onDismiss}
      onBackdropPress={onRequestClose}
      onBackButtonPress={onRequestClose}
    >
      <View style={[styles.sheet, style, { paddingBottom: bottom }]}>{children}</View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  sheet: { backgroundColor: '#fff' },
});
