import { use, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { DialogFocus } from '#/platform/views/dialogFocus';
import { addDialog, OverlayContext, useHiding } from '#/platform/views/openDialogs';

interface DialogFrameProps extends ViewProps {
  /** Whether the dialog is open, and its screen in front. */
  isOpen: boolean;
  /** Called when a screen reader's user asks to go back. */
  onEscape?: () => void;
}

/** The outermost view of a dialog. While it is open, neither screen readers nor the keyboard reach what it covers. */
export function DialogFrame({ isOpen, onEscape, accessibilityLabel, style, children, ...rest }: DialogFrameProps) {
  const frame = useRef<View>(null);
  const overlay = use(OverlayContext);
  const hiding = useHiding();
  useLayoutEffect(() => {
    if (isOpen) return addDialog(overlay);
  }, [isOpen, overlay]);
  return (
    <View
      ref={frame}
      role="dialog"
      // Read by browsers only; the next property is for iOS.
      aria-modal
      accessibilityViewIsModal={isOpen}
      accessibilityLabel={accessibilityLabel}
      // Lets browsers move the focus to the dialog.
      tabIndex={-1}
      onAccessibilityEscape={onEscape}
      {...hiding}
      {...rest}
      style={[styles.frame, style]}
    >
      {isOpen && <DialogFocus dialog={frame} name={accessibilityLabel} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, zIndex: 2, overflow: 'hidden', outlineWidth: 0 },
});
