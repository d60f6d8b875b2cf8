import { createAction, createReducer } from '@reduxjs/toolkit';
import { getGiftKinds } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';

export const postProducts = asyncAction(getGiftKinds.path, () => getGiftKinds());
export const postChangeHomeTopBgColor = createAction<string>('CHANGE_BG_COLOR');

const initialState = { demo: [] as object[], color: '' };

export const demoReducer = createReducer(initialState, (builder) =>
  builder.addCase(postProducts.fulfilled, set('demo')).addCase(postChangeHomeTopBgColor, set('color')),
);
