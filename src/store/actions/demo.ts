import { createAction } from '@reduxjs/toolkit';
import { getGiftKinds } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { demoReducer } from '../slices/demoReducer';

export const postProducts = asyncAction(getGiftKinds.path, () => getGiftKinds());
export const postChangeHomeTopBgColor = createAction<string>('CHANGE_BG_COLOR');

demoReducer.addCases((builder) =>
  builder.addCase(postProducts.fulfilled, set('demo')).addCase(postChangeHomeTopBgColor, set('color')),
);
