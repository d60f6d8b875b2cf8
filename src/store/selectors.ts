import { useAppSelector } from './store';

/** The user as the main service knows them; without an `ID` while nobody is signed in. */
export const useUserInfo = () => useAppSelector(({ omuReducer }) => omuReducer.userInfo);

/** The user as the shop service knows them. */
export const useShopUser = () => useAppSelector(({ userReducer }) => userReducer.userData || undefined);

/** Settings of the mall: named product lists, rates, texts. */
export const useShopSettings = () => useAppSelector(({ userReducer }) => userReducer.sysconfigs || undefined);

/** Money, gold coins, reward coins and points. */
export const useWalletBalance = () => useAppSelector(({ microReducer }) => microReducer.walletBalance);

/** Tokens and the balances that they are exchanged from. */
export const useCoinTotals = () => useAppSelector(({ walletReducer }) => walletReducer.coinTotal);

/** The balance treasure (余額寶) with its income. */
export const useTreasure = () => useAppSelector(({ walletReducer }) => walletReducer.yuebao);

/** Network, address and fee with which tokens come in. */
export const useCoinRechargeInfo = () => useAppSelector(({ walletReducer }) => walletReducer.coinRechargeInfo);

/** Size and limits of the cloud drive; undefined until they have loaded. */
export const useCloudInfo = () => useAppSelector(({ omuReducer }) => omuReducer.cloudInfo);

/** Files and folders of the cloud drive. */
export const useCloudFiles = () => useAppSelector(({ omuReducer }) => omuReducer.cloudFiles);

/** Names of groups that have been renamed since the start, by group. */
export const useGroupNames = () => useAppSelector(({ messageReducer }) => messageReducer.groupNames);

/** The short-video tab shows a film in full screen. */
export const useIsFull = () => useAppSelector(({ microReducer }) => microReducer.isFull);

/** The app restarts in a moment, so players rest. */
export const useIsAboutToRestart = () => useAppSelector(({ mainReducer }) => mainReducer.appBackgroundStatus);
