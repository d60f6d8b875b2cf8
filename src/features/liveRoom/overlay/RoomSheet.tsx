import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '#/components';
import { scaleStyle } from '#/theme';

interface RoomSheetProps {
  label: string;
  isVisible: boolean;
  onClose: () => void;
  backdropOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A bottom sheet of a room. It hides while another screen is in front, and leaves the back key to that one. */
export function RoomSheet({ label, isVisible, onClose, backdropOpacity, style, children }: RoomSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  return (
    <Modal
      isVisible={isVisible && isFocused}
      accessibilityLabel={label}
      backdropOpacity={backdropOpacity}
      style={styles.atBottom}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
    >
      <View style={[styles.sheet, { paddingBottom: bottom }, style]}>{children}</View>
    </Modal>
  );
}

const styles = scaleStyle({
  atBottom: { justifyContent: 'flex-end' },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: '$White' },
});
