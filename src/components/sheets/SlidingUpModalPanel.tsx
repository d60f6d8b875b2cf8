import type { ModalProps } from '../overlays/Modal';
import { Sheet } from '../overlays/Sheet';

interface SlidingUpModalPanelProps extends ModalProps {
  visible: boolean;
  onCancel: () => void;
  isRootSibling?: boolean;
}

/** A `Sheet` over a lighter backdrop. */
export const SlidingUpModalPanel = ({ visible, onCancel, isRootSibling, ...sheet }: SlidingUpModalPanelProps) => (
  <Sheet backdropOpacity={0.35} {...sheet} isVisible={visible} coverScreen={isRootSibling} onClose={onCancel} />
);
