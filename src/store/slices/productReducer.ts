import { createReducer } from '@reduxjs/toolkit';
import type { Cart, Gather } from '#/net/contract/mall';
import { getCarts, getGatherList, updateCartNumber } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { cleanUserLists } from './omuReducer';

interface ProductState {
  gathers: Gather[];
  cartList: Cart;
}

export const getGathers = asyncAction('/c/gathers', () => getGatherList());
export const getCartsRedux = asyncAction('/c/shopCar/query', () => getCarts());
export const updateCartNumberRedux = asyncAction('/c/shopCar/update', updateCartNumber);

const initialState: ProductState = { gathers: [], cartList: {} };

export const productReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getGathers.fulfilled, (state, { payload }) => ({ ...state, gathers: payload }))
    .addCase(getCartsRedux.fulfilled, (state, { payload }) => ({ ...state, cartList: payload }))
    .addCase(updateCartNumberRedux.fulfilled, (state, { payload }) => ({ ...state, cartList: payload }))
    .addCase(cleanUserLists, (state) => ({ ...state, cartList: {} })),
);
