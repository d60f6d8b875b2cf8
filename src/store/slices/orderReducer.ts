import { createSlice } from '@reduxjs/toolkit';
import type { Receiver, RegionNode } from '#/net/contract/orders';
import { getAddress, getRegions } from '#/net/endpoints/addresses';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

interface OrderState {
  /** The user's addresses; '' until loaded. */
  addressList: Receiver[] | '';
  regions: { Children: RegionNode[] } | undefined;
}

const initialState: OrderState = { addressList: '', regions: undefined };

/** Loads the user's addresses. With '' it sends nothing and deletes the stored ones. */
export const getAddressList = asyncAction(
  getAddress.path,
  async (empty?: ''): Promise<OrderState['addressList']> => empty ?? getAddress(),
);

/**
 * Drops the stored addresses after a change, so that no order goes to an outdated one before they have loaded again.
 * Answers to earlier requests are ignored, since '' counts as a newer one.
 */
export const forgetAddresses = () => getAddressList('');

/** Loads the regions and reverses the service's order. */
export const listAllRegions = asyncAction(getRegions.path, async () => {
  const answer = await getRegions({ showError: false });
  return { ...answer, Children: [...(answer.Children ?? [])].reverse() };
});

export const { reducer: orderReducer } = createSlice({
  name: 'orderReducer',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(reduxLogout, ({ regions }) => ({ ...initialState, regions }))
      .addCase(getAddressList.fulfilled, set('addressList', []))
      .addCase(listAllRegions.fulfilled, set('regions')),
});
