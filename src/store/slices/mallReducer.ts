import { createSlice } from '@reduxjs/toolkit';
import type { MallBanner } from '#/net/contract/mall';
import { set } from '../changes';

const slice = createSlice({
  name: 'mallReducer',
  initialState: { mallBanner: [] as MallBanner[] },
  reducers: { onSaveMallBanner: set('mallBanner') },
});

export const { onSaveMallBanner } = slice.actions;
export const mallReducer = slice.reducer;
