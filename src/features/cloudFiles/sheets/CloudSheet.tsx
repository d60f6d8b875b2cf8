import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { Sheet } from '#/components';
import { scaleStyle } from '#/theme';

export interface SheetProps {
  isVisible?: boolean;
  onClose: () => void;
}

interface CloudSheetProps extends SheetProps {
  title?: string;
  /** The name for screen readers of a sheet without a `title`. */
  accessibilityLabel?: string;
  children: ReactNode;
}

export const CloudSheet = ({ title, children, ...sheet }: CloudSheetProps) => (
  <Sheet accessibilityLabel={title} {...sheet} coverScreen animationOut="none">
    {title !== undefined && (
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    )}
    {children}
  </Sheet>
);

const styles = scaleStyle({
  title: { paddingTop: 36, paddingBottom: 20, fontSize: 32, fontWeight: '600', textAlign: 'center', color: '#333' },
});
