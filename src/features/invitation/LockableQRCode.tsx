import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, QRCode } from '#/components';
import { themeMap } from '#/theme';

interface LockableQRCodeProps {
  value: string;
  /** In points. */
  size: number;
  /** Shows a lock over the code, which is of no use to the user yet. */
  isLocked: boolean;
  /** The code alone, for a picture of it. */
  ref?: Ref<View>;
}

export const LockableQRCode = ({ value, size, isLocked, ref }: LockableQRCodeProps) => (
  <View>
    <View ref={ref} collapsable={false}>
      <QRCode value={value} size={size} />
    </View>
    {isLocked && (
      <View style={styles.cover}>
        {/* Sets the lock off from the pattern of the code. */}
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
