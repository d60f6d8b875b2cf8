import type { Cart, Gather } from '#/net/contract/mall';
import { openReducer } from '../openReducer';
import { reduxLogout } from './authReducer';

interface ProductState {
  gathers: Gather[];
  cartList: Cart;
}

const initialState: ProductState = {
  gathers: [],
  cartList: {},
};

export const productReducer = openReducer(initialState, (builder) =>
  builder.addCase(reduxLogout, (state) => ({ ...state, cartList: {} })),
);
