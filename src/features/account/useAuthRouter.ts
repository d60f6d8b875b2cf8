import { StackActions } from '@react-navigation/native';
import { type RootParams, useStackNavigation } from '#/navigation';
import { useIsLogin } from '#/store/logins';

/** Opens public screens for signed-in users only; others see the login. Private routes need no such check. */
export function useAuthRouter() {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  return function handleNeedAuthRouter<Name extends keyof RootParams>(name: Name, params?: RootParams[Name]) {
    navigation.dispatch(isLogin ? StackActions.push(name, params) : StackActions.push('Login'));
  };
}
