import { createSlice } from '@reduxjs/toolkit';
import type { Cart, Gather } from '#/net/contract/mall';
import { getCarts, getGatherList, updateCartNumber } from '#/net/endpoints/mall';
import { currentLogin } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

export const getGathers = asyncAction(getGatherList.path, () => getGatherList());

/** Number of changes to the cart since the start. */
let cartChanges = 0;

export const updateCartNumberRedux = asyncAction(
  updateCartNumber.path,
  async (...request: Parameters<typeof updateCartNumber>) => {
    const login = currentLogin();
    const answer = await updateCartNumber(...request);
    // Some answers lack the cart although the change succeeded, so the cart is loaded then.
    const cart = answer?.skus ? answer : await getCarts({ showError: false }).catch(reportError);
    // If another user has signed in meanwhile, the change must not reach their cart.
    login.expectCurrent();
    cartChanges += 1;
    return { cart, change: request[0].body };
  },
);

/** Loads the cart, and loads it again if it was changed meanwhile: the answer may be older than the change. */
async function getNewestCart(options?: { showError: boolean }): Promise<Cart> {
  const changesBefore = cartChanges;
  const cart = await getCarts(options);
  return cartChanges === changesBefore ? cart : getNewestCart(options);
}
export const getCartsRedux = asyncAction(getCarts.path, getNewestCart);

const initialState = {
  gathers: [] as Gather[],
  cartList: {} as Cart,
  /** IDs of the SKUs in the cart that are no longer on sale; the cart does not show them. */
  goneSkus: [] as number[],
};

/** The service may leave out `skus` when the cart is empty. */
const withSkus = (cart: Cart): Cart => ({ skus: {}, ...cart });

const slice = createSlice({
  name: 'productReducer',
  initialState,
  reducers: { noteGoneSkus: set('goneSkus') },
  extraReducers: (builder) =>
    builder
      .addCase(reduxLogout, ({ gathers }) => ({ ...initialState, gathers }))
      .addCase(getGathers.fulfilled, set('gathers', []))
      .addCase(getCartsRedux.fulfilled, (state, { payload }) => {
        state.cartList = withSkus(payload);
      })
      .addCase(updateCartNumberRedux.fulfilled, (state, { payload: { cart, change } }) => {
        const { skus } = state.cartList;
        if (cart) state.cartList = withSkus(cart);
        // If the new cart could not be loaded, the change is applied to the old one, or users would repeat it.
        else if (skus) skus[change.skuId] = Math.max((skus[change.skuId] ?? 0) + change.num, 0);
      }),
});

export const { noteGoneSkus } = slice.actions;
export const productReducer = slice.reducer;
