import type { ReactNode } from 'react';
import { type StyleProp, Text, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView, Sheet } from '#/components';
import { scalePx, scaleStyle } from '#/theme';

interface FormSheetProps {
  isVisible: boolean;
  title: string;
  onClose: () => void;
  closeStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sheet with a short form, which stays above the keyboard. */
export function FormSheet({ isVisible, title, onClose, closeStyle, children }: FormSheetProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Sheet
      coverScreen
      isVisible={isVisible}
      accessibilityLabel={title}
      style={[styles.sheet, { paddingBottom: bottom + scalePx(20) }]}
      onClose={onClose}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <PressView accessibilityLabel="關閉" hitSlop={10} style={[styles.close, closeStyle]} onPress={onClose}>
        <Icon name="close" size={scalePx(34)} color="#999" />
      </PressView>
      {children}
    </Sheet>
  );
}

const styles = scaleStyle({
  sheet: { paddingHorizontal: 30 },
  title: { paddingVertical: 32, fontSize: 32, fontWeight: '600', textAlign: 'center', color: '$BlackS' },
  close: { position: 'absolute', top: 32, right: 30 },
});
