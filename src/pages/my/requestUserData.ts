import { loadUserInfo } from '#/features/account';
import { getUserBankList, getUserWalletAddressList, getUserWalletBalance } from '#/features/payment';
import { ignoreErrors } from '#/platform/ignoreError';
import { getBeeLevelConfig } from '#/store/slices/omuReducer';
import type { AppDispatch } from '#/store/store';

/** Reloads all data of the user. Resolves when every request has ended, successful or not. */
export const requestUserData = (dispatch: AppDispatch) =>
  ignoreErrors([
    dispatch(loadUserInfo()),
    getBeeLevelConfig(dispatch),
    getUserBankList({ dispatch }),
    getUserWalletAddressList({ dispatch }),
    getUserWalletBalance({ isAction: true, dispatch }),
  ]);
