import { getCarts, getGatherList, updateCartNumber } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { productReducer } from '../slices/productReducer';

export const getGathers = asyncAction(getGatherList.path, () => getGatherList());
export const getCartsRedux = asyncAction(getCarts.path, () => getCarts());
export const updateCartNumberRedux = asyncAction(updateCartNumber.path, updateCartNumber);

productReducer.addCases((builder) =>
  builder
    .addCase(getGathers.fulfilled, set('gathers'))
    .addCase(getCartsRedux.fulfilled, set('cartList'))
    .addCase(updateCartNumberRedux.fulfilled, set('cartList')),
);
