import { createAction, createReducer } from '@reduxjs/toolkit';
import type { Bank } from '#/net/contract/orders';
import { getGameAreas } from '#/net/endpoints/mall';
import { getBanksList } from '#/net/endpoints/bankCards';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

export const setHistorySearch = createAction<string[]>('SET_HISTORY_SEARCH');
export const getAreas = asyncAction('/c/gameAreas?id=1', () => getGameAreas({ query: { id: 1 } }));
export const reduxSupportBanks = asyncAction(getBanksList.path, getBanksList);

const initialState = { historySearch: [] as string[], areas: [] as object[], supportBanks: [] as Bank[] };

/** Lists that survive a restart. */
export const persistReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(setHistorySearch, set('historySearch'))
    .addCase(getAreas.fulfilled, set('areas'))
    .addCase(reduxSupportBanks.fulfilled, set('supportBanks'))
    .addCase(reduxLogout, (state) => ({ ...state, historySearch: [] })),
);
