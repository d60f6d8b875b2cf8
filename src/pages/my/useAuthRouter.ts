import { StackActions } from '@react-navigation/native';
import { useIsLogin } from '#/store/logins';
import { type RootParams, useStackNavigation } from '#/navigation';

/** Opens a screen, or the login screen if the user is not signed in, even for public screens. */
export function useAuthRouter() {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  return function handleNeedAuthRouter<Name extends keyof RootParams>(name: Name, params?: RootParams[Name]) {
    navigation.dispatch(isLogin ? StackActions.push(name, params) : StackActions.push('Login'));
  };
}
