import { createReducer } from '@reduxjs/toolkit';
import type { Cart, Gather } from '#/net/contract/mall';
import { getCarts, getGatherList, updateCartNumber } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

interface ProductState {
  demo: unknown[];
  // Lists of the mall's home.
  fastBuyProductList: unknown[];
  productList: unknown[];
  delicateShopList: unknown[];
  homeData: unknown[];
  couponsData: unknown[];
  authUrl: string;
  swiperLoadStatus: boolean;
  gathers: Gather[];
  cartList: Cart;
}

export const getGathers = asyncAction(getGatherList.path, () => getGatherList());
export const getCartsRedux = asyncAction(getCarts.path, () => getCarts());
export const updateCartNumberRedux = asyncAction(updateCartNumber.path, updateCartNumber);

const initialState: ProductState = {
  demo: [],
  fastBuyProductList: [],
  productList: [],
  delicateShopList: [],
  homeData: [],
  couponsData: [],
  authUrl: '',
  swiperLoadStatus: false,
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
