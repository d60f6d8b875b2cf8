import { scaleStyle } from '#/theme';
import { Modal, type ModalProps } from './Modal';

/** A `Modal` with a margin and a lighter backdrop, which disappears at once when the modal closes. */
export function KestroModal({ style, ...rest }: ModalProps) {
  return <Modal backdropOpacity={0.25} fadesBackdrop={false} {...rest} style={[styles.margin, style]} />;
}

const styles = scaleStyle({ margin: { margin: 38 } });
