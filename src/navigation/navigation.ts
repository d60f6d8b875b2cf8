import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContext,
  type RouteProp,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useContext, useSyncExternalStore } from 'react';

/** Params of every route; `src/app/routes.ts` collects them from the pages. The navigator's types take no interface. */
export type RootParams = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };

/** The params as an argument list: they may be left out when the route needs none of them. */
type ParamsOf<Name extends keyof RootParams> = undefined extends RootParams[Name]
  ? [params?: RootParams[Name]]
  : object extends RootParams[Name]
    ? [params?: RootParams[Name]]
    : [params: RootParams[Name]];

/** The app's navigation container, with which code outside of screens reads the current route. */
export const navigationRef = createNavigationContainerRef<RootParams>();

/** The current route; undefined before the navigator is mounted. */
export const frontRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** Opens a route from outside of any screen; does nothing before the container is ready. */
export function toNavigate<Name extends keyof RootParams>(name: Name, ...[params = {}]: ParamsOf<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params));
}

/** Like `toNavigate`, but pushes a new screen, also above one of the same name that has other params. */
export function toPush<Name extends keyof RootParams>(name: Name, ...[params]: ParamsOf<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

/**
 * Pushes a screen, or goes back to it if it lies directly below. For screens that lead to each other and would pile up,
 * like a person's page and their works. `idParam` names the param that tells whose screen it is, a number or a text.
 */
export function pushOrReturn<Name extends keyof RootParams>(
  name: Name,
  params: RootParams[Name],
  idParam: keyof NonNullable<RootParams[Name]>,
) {
  const idOf = (shown: unknown) => String((shown as RootParams[Name])?.[idParam]);
  const isWanted = (route?: { name: string; params?: object }) =>
    route?.name === name && idOf(route.params) === idOf(params);
  const [below, front] = navigationRef.getRootState()?.routes.slice(-2) ?? [];
  // After a quick second press, the screen is in front already.
  if (isWanted(front)) return;
  navigationRef.dispatch(isWanted(below) ? CommonActions.goBack() : StackActions.push(name, params));
}

/**
 * Calls the listener when the user leaves the current screen, and at each navigation until they return. Returns the
 * function that unsubscribes.
 */
export function onLeavingScreen(listener: () => void) {
  const screen = navigationRef.getCurrentRoute()?.key;
  return navigationRef.addListener('state', () => {
    if (navigationRef.getCurrentRoute()?.key !== screen) listener();
  });
}

/** Whether the screen that renders the caller has focus; true outside of screens. */
export function useIsScreenInFront() {
  const navigation = useContext(NavigationContext);
  const subscribe = (listener: () => void) => {
    const subscriptions = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe?.());
  };
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

export const useStackNavigation = () => useNavigation<StackNavigationProp<RootParams>>();

/** The route params of the calling screen, typed by its `name`. */
export const useParams = <Name extends keyof RootParams>(name: Name) =>
  useRoute<RouteProp<RootParams, Name>>().params as Readonly<RootParams[Name]>;
