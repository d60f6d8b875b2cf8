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

type Target = { name?: string; params?: object; pop?: boolean };

/** Redirects guests from private screens to the login, and lets `navigate` find open screens and home tabs. */
export function guard<Action extends NavigationAction>(action: Action, isLogin: boolean): Action {
  const target = action.payload as Target | undefined;
  if (!target?.name) return action;
  const name = isLogin || publicRoutes.has(target.name) ? target.name : 'Login';
  if (action.type !== 'NAVIGATE') return { ...action, payload: { ...target, name } };
  // The library's own `navigate` would open a screen a second time, and cannot address a home tab by name.
  const screen = homeTabs.has(name) ? { name: 'home', params: { screen: name, params: target.params } } : { name };
  return { ...action, payload: { ...target, ...screen, pop: true } };
}

interface Card {
  key?: string;
  state?: { routes: readonly Card[] };
}

const holds = (card: Card, key: string): boolean =>
  card.key === key || !!card.state?.routes.some((inner) => holds(inner, key));

/** Whether a "push" would open the screen that is already in front, as after a double tap. */
function isOpenAlready({ routes }: StackNavigationState<ParamListBase>, { type, source, payload }: NavigationAction) {
  const [below, front] = routes.slice(-2);
  const { name, params } = (payload ?? {}) as Target;
  if (type !== 'PUSH' || !front || front.name !== name) return false;
  // As JSON, since that leaves out callbacks, which are new for each call.
  if (!source) return JSON.stringify(front.params) === JSON.stringify(params);
  // The first tap has covered the screen from which the second one comes.
  return !!below && holds(below, source);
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
      const { type, source } = action;
      if (source && (type === 'GO_BACK' || type === 'POP' || type === 'REPLACE')) {
        // After a double tap or a late answer, the screen in front, which the library would take, is the wrong one.
        const card = state.routes.find((route) => holds(route, source));
        if (!card) return state;
        action = { ...action, source: card.key, target: state.key };
      }
      const guarded = guard(action, isSignedIn());
      return isOpenAlready(state, guarded) ? state : router.getStateForAction(state, guarded, config);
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
