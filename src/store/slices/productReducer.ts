import { createReducer } from '@reduxjs/toolkit';
import type { Cart, Gather } from '#/net/contract/mall';
import { getCarts, getGatherList, updateCartNumber } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

interface ProductState {
  gathers: Gather[];
  cartList: Cart;
}

export const getGathers = asyncAction(getGatherList.path, () => getGatherList());
export const getCartsRedux = asyncAction(getCarts.path, () => getCarts());
export const updateCartNumberRedux = asyncAction(updateCartNumber.path, updateCartNumber);

const initialState: ProductState = {
  gathers: [],
  cartList: {},
};

export const productReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getGathers.fulfilled, set('gathers'))
    .addCase(getCartsRedux.fulfilled, set('cartList'))
    .addCase(updateCartNumberRedux.fulfilled, set('cartList'))
    .addCase(reduxLogout, (state) => ({ ...state, cartList: {} })),
);
