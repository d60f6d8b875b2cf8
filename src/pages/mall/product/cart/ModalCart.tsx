import type { ComponentProps } from 'react';
import { ModalSku } from '#/features/products';

/** The sheet for choosing the SKU that is added to the cart. */
export const ModalCart = (props: ComponentProps<typeof ModalSku>) => (
  <ModalSku {...props} confirmText="加購物車" backdropOpacity={0.7} />
);
