import { createSlice } from '@reduxjs/toolkit';
import type { SupportedBank } from '#/net/contract/orders';
import { getBanksList } from '#/net/endpoints/bankCards';
import { getGameAreas } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

export const getAreas = asyncAction('/c/gameAreas?id=1', () => getGameAreas({ query: { id: 1 } }));
/** Of the same type as `getBankCardList`, so either fills both lists. */
export const reduxSupportBanks = asyncAction(getBanksList.path, getBanksList);

/** Lists that survive a restart. */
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
