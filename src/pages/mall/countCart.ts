import type { RootState } from '#/store/store';

/** How many pieces the cart holds. */
export const countCart = ({ productReducer }: RootState) =>
  Object.values(productReducer.cartList.skus ?? {}).reduce((sum, count) => sum + count, 0);
