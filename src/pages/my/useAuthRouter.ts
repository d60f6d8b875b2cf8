import { StackActions } from '@react-navigation/native';
import { useIsLogin } from '#/store/logins';
import { type RootParams, useStackNavigation } from '#/navigation';

/** Opens screens for people who are signed in, public ones included; everyone else meets the sign-in first. */
export function useAuthRouter() {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  return function handleNeedAuthRouter<Name extends keyof RootParams>(name: Name, params?: RootParams[Name]) {
    navigation.dispatch(isLogin ? StackActions.push(name, params) : StackActions.push('Login'));
  };
}
