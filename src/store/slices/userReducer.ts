import type { AccountStats, ShopConfig, ShopStats, ShopProfile } from '#/net/contract/shop';
import { openReducer } from '../openReducer';
import { reduxLogout } from './authReducer';

/** The user's profile in the shop service, with the statistics merged over it. */
export type ShopUserData = Partial<ShopProfile & ShopStats>;

/** The login and the profile of the shop service. */
export interface UserState {
  isLogin: boolean;
  userData: ShopUserData | '';
  isVip: boolean | '';
  fetching: boolean;
  accountStats: AccountStats | '';
  sysconfigs: ShopConfig | '';
}

const initialState: UserState = {
  isLogin: false,
  userData: '',
  isVip: '',
  fetching: false,
  accountStats: '',
  sysconfigs: '',
};

export const userReducer = openReducer(initialState, (builder) =>
  builder.addCase(reduxLogout, ({ sysconfigs }) => ({ ...initialState, sysconfigs })),
);
