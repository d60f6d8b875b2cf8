import type { RootState } from '#/store/store';

/** The total quantity of all products in the cart. */
export const countCart = ({ productReducer }: RootState) =>
  Object.values(productReducer.cartList.skus ?? {}).reduce((sum, count) => sum + count, 0);
