import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { DialogFrame } from '#/components';
import { moderateScale } from '#/theme';
import { usePresence } from '../controls/usePresence';

export interface PanelProps {
  isShown: boolean;
  onClose: () => void;
}

const width = moderateScale(205, 1);

/** A panel that slides in from the right; a tap beside it closes it. */
export function AnimatedPanel({
  isShown,
  onClose,
  label,
  children,
}: PanelProps & { label: string; children: ReactNode }) {
  const { isDrawn, from } = usePresence(isShown);
  if (!isDrawn) return null;
  return (
    <DialogFrame isOpen={isShown} accessibilityLabel={label} onEscape={onClose} style={styles.layer}>
      <Pressable role="button" aria-label="收起" onPress={onClose} style={styles.beside} />
      <Animated.View style={[styles.panel, { transform: [{ translateX: from(width) }] }]}>{children}</Animated.View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  layer: { flexDirection: 'row' },
  beside: { flex: 1 },
  panel: {
    width,
    justifyContent: 'flex-end',
    paddingVertical: moderateScale(10),
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
});
