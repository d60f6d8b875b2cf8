import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface OrderSectionCardProps {
  children: ReactNode;
  onPress?: () => void;
}

export const OrderSectionCard = ({ children, onPress }: OrderSectionCardProps) =>
  onPress ? (
    <PressView accessibilityRole="link" bounce={false} style={styles.card} onPress={onPress}>
      {children}
    </PressView>
  ) : (
    <View style={styles.card}>{children}</View>
  );

const styles = scaleStyle({
  card: { marginTop: 20, marginHorizontal: 20, padding: 24, borderRadius: 16, backgroundColor: '$White' },
});
