import type { RootState } from '#/store/store';

/** The total quantity of all products in the cart; undefined until loaded. */
export const countCart = ({ productReducer: { cartList } }: RootState) =>
  cartList.skus && Object.values(cartList.skus).reduce((sum, count) => sum + count, 0);
