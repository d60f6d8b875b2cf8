import type { RootState } from '#/store/store';

/** The total quantity of all products that the cart shows; undefined until loaded. */
export const countCart = ({ productReducer: { cartList, goneSkus } }: RootState) =>
  cartList.skus &&
  Object.entries(cartList.skus)
    .filter(([id]) => !goneSkus.includes(Number(id)))
    .reduce((sum, [, count]) => sum + Math.max(0, count), 0);
