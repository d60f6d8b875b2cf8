import { createSlice } from '@reduxjs/toolkit';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

const initialState = { historySearch: [] as string[] };

/** The mall's earlier searches, which are kept across restarts. */
const slice = createSlice({
  name: 'persistReducer',
  initialState,
  reducers: { setHistorySearch: set('historySearch') },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

export const { setHistorySearch } = slice.actions;
export const persistReducer = slice.reducer;
