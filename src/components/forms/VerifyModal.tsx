import { type Ref, useImperativeHandle, useState } from 'react';
import { Modal } from '../overlays/Modal';
import { SwipeVerify } from './SwipeVerify';

export interface VerifyModalHandle {
  handleVisible(isVisible: boolean): void;
}

interface VerifyModalProps {
  /** Called when the user has passed the check and the modal begins to close. */
  onVerify?: () => void;
  ref?: Ref<VerifyModalHandle>;
}

/** A slider check against robots, shown before a verification code is sent. */
export function VerifyModal({ onVerify, ref }: VerifyModalProps) {
  const [isVisible, setIsVisible] = useState(false);
  useImperativeHandle(ref, () => ({ handleVisible: setIsVisible }));
  const hide = () => setIsVisible(false);
  return (
    <Modal coverScreen isVisible={isVisible} accessibilityLabel="向右滑動驗證" onClose={hide}>
      <SwipeVerify
        onVerifySuccess={() => {
          hide();
          onVerify?.();
        }}
      />
    </Modal>
  );
}
