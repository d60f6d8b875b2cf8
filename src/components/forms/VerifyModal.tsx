import { type Ref, useImperativeHandle, useState } from 'react';
import { Modal } from '../overlays/Modal';
import { SwipeVerify } from './SwipeVerify';

export interface VerifyModalHandle {
  handleVisible(isVisible: boolean): void;
}

interface VerifyModalProps {
  /** The user has passed; the modal is on its way out. */
  onVerify?: () => void;
  ref?: Ref<VerifyModalHandle>;
}

/** Lets only people through who drag a slider; stands before everything that sends verify codes. */
export function VerifyModal({ onVerify, ref }: VerifyModalProps) {
  const [isVisible, setIsVisible] = useState(false);
  useImperativeHandle(ref, () => ({ handleVisible: setIsVisible }));
  const hide = () => setIsVisible(false);
  return (
    <Modal isVisible={isVisible} accessibilityLabel="向右滑動驗證" onClose={hide}>
      <SwipeVerify
        onVerifySuccess={() => {
          hide();
          onVerify?.();
        }}
      />
    </Modal>
  );
}
