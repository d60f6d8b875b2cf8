import { createAction, createReducer } from '@reduxjs/toolkit';

export const setHistorySearch = createAction<string[]>('SET_HISTORY_SEARCH');

/** Lists that survive a restart. */
export const persistReducer = createReducer({ historySearch: [] as string[] }, (builder) =>
  builder.addCase(setHistorySearch, (state, { payload }) => ({ ...state, historySearch: payload })),
);
