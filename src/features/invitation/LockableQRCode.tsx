import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, QRCode } from '#/components';
import { themeMap } from '#/theme';

interface LockableQRCodeProps {
  value: string;
  /** Edge length in points. */
  size: number;
  /** Shows a lock over the code, which the user cannot use yet. */
  isLocked: boolean;
  /** Style of the box around the code; the lock covers the whole box. */
  style?: StyleProp<ViewStyle>;
  /** Refers to the code without the lock, to capture it as a picture. */
  ref?: Ref<View>;
}

export const LockableQRCode = ({ value, size, isLocked, style, ref }: LockableQRCodeProps) => (
  <View style={style}>
    <View ref={ref} collapsable={false}>
      <QRCode value={value} size={size} />
    </View>
    {isLocked && (
      <View style={styles.cover}>
        {/* A dark badge separates the lock from the code's pattern. */}
        <View style={[styles.seal, { padding: size / 12, borderRadius: size / 4 }]}>
          <Icon name="lock" size={size / 4} color={themeMap.$White} />
        </View>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  seal: { backgroundColor: 'rgba(0, 0, 0, 0.7)' },
});
