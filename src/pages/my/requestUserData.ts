import { loadUserInfo } from '#/features/account';
import { getUserBankList, getUserWalletAddressList, getUserWalletBalance } from '#/features/payment';
import { ignoreErrors } from '#/platform/ignoreError';
import { getBeeLevelConfig } from '#/store/slices/omuReducer';
import type { AppDispatch } from '#/store/store';

/** Brings what belongs to the user up to date; completes when every request has ended, one way or the other. */
export const requestUserData = (dispatch: AppDispatch) =>
  ignoreErrors([
    dispatch(loadUserInfo()),
    getBeeLevelConfig(dispatch),
    getUserBankList({ dispatch }),
    getUserWalletAddressList({ dispatch }),
    getUserWalletBalance({ isAction: true, dispatch }),
  ]);
