import { createSlice } from '@reduxjs/toolkit';
import type { SupportedBank } from '#/net/contract/orders';
import { getBanksList } from '#/net/endpoints/bankCards';
import { getGameAreas } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

export const getAreas = asyncAction('/c/gameAreas?id=1', () => getGameAreas({ query: { id: 1 } }));
/** Loads all supported banks; uses the same action type as `getBankCardList`, so both fill the same lists. */
export const reduxSupportBanks = asyncAction(getBanksList.path, getBanksList);

/** Lists that are kept across restarts. */
const slice = createSlice({
  name: 'persistReducer',
  initialState: { historySearch: [] as string[], areas: [] as object[], supportBanks: [] as SupportedBank[] },
  reducers: { setHistorySearch: set('historySearch') },
  extraReducers: (builder) =>
    builder
      .addCase(reduxLogout, (state) => ({ ...state, historySearch: [] }))
      .addCase(getAreas.fulfilled, set('areas', []))
      .addCase(reduxSupportBanks.fulfilled, set('supportBanks', [])),
});

export const { setHistorySearch } = slice.actions;
export const persistReducer = slice.reducer;
