import { useIsLogin } from '#/store/logins';
import { type RootParams, useStackNavigation } from '#/navigation';

/** Opens a route, or the login screen if the user is not signed in. */
export function useSignedInRoutes() {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  return <Name extends keyof RootParams>(name: Name, params?: RootParams[Name]) => {
    if (isLogin) (navigation.navigate as (name: string, params?: object) => void)(name, params);
    else navigation.navigate('Login');
  };
}
