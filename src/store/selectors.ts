import { useAppSelector } from './store';

/** The user's profile in the main service; empty until loaded, and for guests. */
export const useUserInfo = () => useAppSelector(({ omuReducer }) => omuReducer.userInfo);

/** The user's profile in the shop service. */
export const useShopUser = () => useAppSelector(({ userReducer }) => userReducer.userData || undefined);

/** Settings of the mall: product lists, rates and texts. */
export const useShopSettings = () => useAppSelector(({ userReducer }) => userReducer.sysconfigs || undefined);

/** The items that the user has deleted, by their id. Lists that were loaded earlier have to leave them out. */
export const useDeletedItems = () => useAppSelector(({ marksReducer }) => marksReducer.deletedItems);

/** The user's balances: money, gold coins, computing power, points and tokens; empty until loaded. */
export const useWalletBalance = () => useAppSelector(({ microReducer }) => microReducer.walletBalance);

/** The user's tokens and their value in CNY; empty until loaded. */
export const useCoinTotals = () => useAppSelector(({ walletReducer }) => walletReducer.coinTotal);

/** The balance treasure (餘額寶), a savings account with its income; empty until loaded. */
export const useTreasure = () => useAppSelector(({ walletReducer }) => walletReducer.yuebao);

/** Address and network for depositing tokens; empty until loaded. */
export const useCoinRechargeInfo = () => useAppSelector(({ walletReducer }) => walletReducer.coinRechargeInfo);

/** Used space, limits and keys of the cloud drive; undefined until loaded. */
export const useCloudInfo = () => useAppSelector(({ omuReducer }) => omuReducer.cloudInfo);

export const useCloudFiles = () => useAppSelector(({ omuReducer }) => omuReducer.cloudFiles);

/** Last known names of groups, by group id. */
export const useGroupNames = () => useAppSelector(({ messageReducer }) => messageReducer.groupNames);

/** Whether a short video plays in landscape full screen. */
export const useIsFull = () => useAppSelector(({ microReducer }) => microReducer.isFull);
