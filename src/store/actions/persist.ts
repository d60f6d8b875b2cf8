import { createAction } from '@reduxjs/toolkit';
import { getGameAreas } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { persistReducer } from '../slices/persistReducer';

export const setHistorySearch = createAction<string[]>('SET_HISTORY_SEARCH');
export const getAreas = asyncAction('/c/gameAreas?id=1', () => getGameAreas({ query: { id: 1 } }));

persistReducer.addCases((builder) =>
  builder.addCase(setHistorySearch, set('historySearch')).addCase(getAreas.fulfilled, set('areas')),
);
