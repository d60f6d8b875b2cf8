import { createAction, createReducer } from '@reduxjs/toolkit';

export const postChangeHomeTopBgColor = createAction<string>('CHANGE_BG_COLOR');

export const demoReducer = createReducer({ color: '' }, (builder) =>
  builder.addCase(postChangeHomeTopBgColor, (state, { payload }) => ({ ...state, color: payload })),
);
