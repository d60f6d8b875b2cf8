import { createSlice } from '@reduxjs/toolkit';
import { getGiftKinds } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';

export const postProducts = asyncAction(getGiftKinds.path, () => getGiftKinds());

const slice = createSlice({
  name: 'demoReducer',
  initialState: { demo: [] as object[], color: '' },
  reducers: { postChangeHomeTopBgColor: set('color') },
  extraReducers: (builder) => builder.addCase(postProducts.fulfilled, set('demo', [])),
});

export const { postChangeHomeTopBgColor } = slice.actions;
export const demoReducer = slice.reducer;
