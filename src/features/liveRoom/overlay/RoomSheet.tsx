import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Sheet } from '#/components';
import { scaleStyle } from '#/theme';

interface RoomSheetProps {
  label: string;
  isVisible: boolean;
  onClose: () => void;
  backdropOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A bottom sheet in the style of live rooms. */
export const RoomSheet = ({ label, style, ...sheet }: RoomSheetProps) => (
  <Sheet {...sheet} accessibilityLabel={label} style={[styles.sheet, style]} />
);

const styles = scaleStyle({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
});
