import {
  createNavigatorFactory,
  type NavigationAction,
  type ParamListBase,
  type RouterConfigOptions,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useLocale,
  useNavigationBuilder,
} from '@react-navigation/native';
import {
  type StackNavigationEventMap,
  type StackNavigationOptions,
  type StackNavigatorProps,
  StackView,
} from '@react-navigation/stack';
import { isSignedIn } from '#/store/logins';
import { homeTabs, publicRoutes } from './routes';

type Target = { name?: string; params?: object };

/** Redirects guests from private screens to the login. */
export function guard<Action extends NavigationAction>(action: Action, isLogin: boolean): Action {
  const target = action.payload as Target | undefined;
  if (isLogin || !target?.name || publicRoutes.has(target.name)) return action;
  return { ...action, payload: { ...target, name: 'Login' } };
}

/** Lets `navigate` return to an open screen, which the library would open again, and find a home tab by its name. */
export function findScreen<Action extends NavigationAction>(action: Action): Action {
  const { name, params } = (action.payload ?? {}) as Target;
  if (action.type !== 'NAVIGATE' || !name) return action;
  const tab = homeTabs.has(name) ? { name: 'home', params: { screen: name, params } } : {};
  return { ...action, payload: { ...action.payload, ...tab, pop: true } };
}

interface Card {
  key?: string;
  state?: { routes: readonly Card[] };
}

const holds = (card: Card, key: string): boolean =>
  card.key === key || !!card.state?.routes.some((inner) => holds(inner, key));

/** Whether a "push" only repeats the one that has opened the screen in front, as after a double tap. */
function isRepeated({ routes }: StackNavigationState<ParamListBase>, { type, source, payload }: NavigationAction) {
  const front = routes.at(-1)!;
  const below = routes.at(-2);
  const { name, params } = (payload ?? {}) as Target;
  if (type !== 'PUSH' || !below || front.name !== name) return false;
  // The first tap has covered the screen from which the second one comes.
  if (source) return holds(below, source);
  // Code outside of screens has no `source`. JSON leaves out callbacks, which are new for each call.
  return JSON.stringify(front.params) === JSON.stringify(params);
}

export function InterceptStackRouter(options: StackRouterOptions) {
  const router = StackRouter(options);
  return {
    ...router,
    getStateForAction(
      state: StackNavigationState<ParamListBase>,
      action: Parameters<typeof router.getStateForAction>[1],
      config: RouterConfigOptions,
    ) {
      const allowed = findScreen(guard(action, isSignedIn()));
      if (isRepeated(state, allowed)) return state;
      const { type, source } = allowed;
      const closesSource = type === 'GO_BACK' || type === 'POP' || type === 'REPLACE';
      if (!source || !closesSource) return router.getStateForAction(state, allowed, config);
      // After a double tap or a late answer, the screen in front, which the library would take, is the wrong one.
      const card = state.routes.find((route) => holds(route, source));
      if (!card) return state;
      // The library heeds `source` only together with `target`.
      return router.getStateForAction(state, { ...allowed, source: card.key, target: state.key }, config);
    },
  };
}

function InterceptStackNavigator({ children, initialRouteName, screenOptions, ...rest }: StackNavigatorProps) {
  const { direction } = useLocale();
  const { render, ...stack } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    StackNavigationOptions,
    StackNavigationEventMap
  >(InterceptStackRouter, { children, initialRouteName, screenOptions });
  return render(<StackView {...rest} {...stack} direction={direction} />);
}

/** The root stack. Private screens need a login, and a screen can close or replace only itself. */
export const InterceptStack = createNavigatorFactory(InterceptStackNavigator)();
