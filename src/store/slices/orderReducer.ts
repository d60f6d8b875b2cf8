import { createSlice } from '@reduxjs/toolkit';
import type { ShopBankCard, SupportedBank, Receiver, RegionNode } from '#/net/contract/orders';
import { getAddress, getRegions } from '#/net/endpoints/addresses';
import { getBankCardsList, getBanksList } from '#/net/endpoints/bankCards';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

/** The user's lists are '' until loaded. */
interface OrderState {
  addressList: Receiver[] | '';
  regions: { Children: RegionNode[] } | undefined;
  bankList: SupportedBank[] | '';
  myBank: ShopBankCard[] | '';
  withdrawList: unknown[] | '';
}

const initialState: OrderState = {
  addressList: '',
  regions: undefined,
  bankList: '',
  myBank: '',
  withdrawList: '',
};

export const getAddressList = asyncAction(getAddress.path, () => getAddress());
export const getBankCardList = asyncAction(getBanksList.path, () => getBanksList());
export const getBankCard = asyncAction(getBankCardsList.path, () => getBankCardsList());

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
      .addCase(reduxLogout, (state) => ({ ...state, addressList: '', myBank: '', withdrawList: '' }))
      .addCase(getAddressList.fulfilled, set('addressList', []))
      .addCase(getBankCardList.fulfilled, set('bankList', []))
      .addCase(getBankCard.fulfilled, set('myBank', []))
      .addCase(listAllRegions.fulfilled, set('regions')),
});
