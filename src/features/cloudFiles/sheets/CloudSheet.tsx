import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { Sheet } from '#/components';
import { scaleStyle } from '#/theme';

export interface SheetProps {
  isVisible?: boolean;
  onClose: () => void;
}

export const CloudSheet = ({ title, children, ...sheet }: SheetProps & { title?: string; children: ReactNode }) => (
  <Sheet {...sheet} coverScreen animationOut="none" accessibilityLabel={title}>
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
