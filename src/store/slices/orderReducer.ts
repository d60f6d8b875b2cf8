import { createReducer } from '@reduxjs/toolkit';
import type { Receiver, Region } from '#/net/contract/orders';
import { getAddress, getRegions } from '#/net/endpoints/orders';
import { asyncAction } from '../asyncAction';
import { cleanUserLists } from './omuReducer';

interface OrderState {
  /** The empty text until it is loaded. */
  addressList: Receiver[] | '';
  regions?: { Children: Region[] };
}

export const getAddressList = asyncAction('/c/receivers', () => getAddress());

/** The app lists the regions in the reverse of the server's order. */
export const listAllRegions = asyncAction('/c/regions/all', async () => {
  const answer = await getRegions();
  return { ...answer, Children: [...answer.Children].reverse() };
});

const initialState: OrderState = { addressList: '' };

export const orderReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getAddressList.fulfilled, (state, { payload }) => ({ ...state, addressList: payload }))
    .addCase(listAllRegions.fulfilled, (state, { payload }) => ({ ...state, regions: payload }))
    .addCase(cleanUserLists, (state) => ({ ...state, addressList: '' })),
);
