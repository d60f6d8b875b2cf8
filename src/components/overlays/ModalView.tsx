import { type Ref, useImperativeHandle, useState } from 'react';
import type { ModalProps } from './Modal';
import { Sheet } from './Sheet';

export interface ModalViewHandle {
  /**
   * Closes the sheet although `visible` is still true, and then calls `onClosed` in place of `onDismiss`. To open it
   * again, set `visible` to false and back to true.
   */
  disMiss(onClosed?: () => void): void;
}

interface ModalViewProps extends Pick<ModalProps, 'style' | 'children'> {
  visible?: boolean;
  /** The closing animation: "none" removes the sheet at once, the others after 200 ms, while the backdrop fades. */
  animationType?: 'none' | 'fade' | 'slide';
  onShow?: () => void;
  onDismiss?: () => void;
  onRequestClose: () => void;
  ref?: Ref<ModalViewHandle>;
}

/** A `Sheet` above all screens that disappears without sliding down. */
export function ModalView({
  visible = false,
  animationType = 'none',
  onShow,
  onDismiss,
  onRequestClose,
  ref,
  ...sheet
}: ModalViewProps) {
  /** Set by `disMiss`, with or without a callback. */
  const [dismissal, setDismissal] = useState<{ onClosed?: () => void }>();
  // If the owner resets `visible` before the sheet has closed, `onDismiss` is called instead of `onClosed`.
  if (dismissal && !visible) setDismissal(undefined);
  useImperativeHandle(ref, () => ({ disMiss: (onClosed) => setDismissal({ onClosed }) }));
  return (
    <Sheet
      {...sheet}
      coverScreen
      isVisible={visible && !dismissal}
      animationOut="none"
      animationOutTiming={animationType === 'none' ? 0 : 200}
      onClose={onRequestClose}
      onModalShow={onShow}
      onModalHide={dismissal ? dismissal.onClosed : onDismiss}
    />
  );
}
