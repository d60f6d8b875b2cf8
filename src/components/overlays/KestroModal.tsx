import { scaleStyle } from '#/theme';
import { Modal, type ModalProps } from './Modal';

/** A `Modal` with a lighter backdrop and a margin. */
export function KestroModal({ style, ...rest }: ModalProps) {
  return <Modal backdropOpacity={0.25} fadesBackdrop={false} {...rest} style={[styles.margin, style]} />;
}

const styles = scaleStyle({ margin: { margin: 38 } });
