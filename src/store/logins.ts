import { useAppSelector } from './store';

/** Somebody is signed in. */
export const useIsLogin = () => useAppSelector(({ authReducer }) => authReducer.isLogin);

/** The login holds at the shop service, too, which takes a moment longer. */
export const useIsShopLogin = () => useAppSelector(({ userReducer }) => userReducer.isLogin);
