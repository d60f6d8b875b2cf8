import type { Bank } from '#/net/contract/orders';
import { openReducer } from '../openReducer';
import { reduxLogout } from './authReducer';

const initialState = { historySearch: [] as string[], areas: [] as object[], supportBanks: [] as Bank[] };

/** Lists that survive a restart. */
export const persistReducer = openReducer(initialState, (builder) =>
  builder.addCase(reduxLogout, (state) => ({ ...state, historySearch: [] })),
);
