import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogFrame, PressView } from '#/components';
import { moderateScale } from '#/theme';
import { Presence } from '../controls/Presence';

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
  return (
    <Presence
      isShown={isShown}
      away={{ translateX: width }}
      // For VoiceOver, a modal view hides only its siblings, and the dialog itself has none here.
      accessibilityViewIsModal={isShown}
      style={StyleSheet.absoluteFill}
    >
      <DialogFrame isOpen={isShown} accessibilityLabel={label} onEscape={onClose} style={styles.layer}>
        <PressView feedback="none" accessibilityLabel="收起" onPress={onClose} style={styles.beside} />
        <View style={styles.panel}>{children}</View>
      </DialogFrame>
    </Presence>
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
