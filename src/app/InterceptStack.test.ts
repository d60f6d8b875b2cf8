import { CommonActions, StackActions } from '@react-navigation/native';
import { findScreen, guard, InterceptStackRouter } from './InterceptStack';

const { navigate, goBack } = CommonActions;
const { pop, push, replace } = StackActions;
const callback = () => {};

test.each([
  ['a private route', navigate('UserSetting', { callback }), { name: 'Login', params: { callback } }],
  ['the sign-in itself', navigate('Login'), { name: 'Login' }],
  ['a private push', push('Cloud'), { name: 'Login' }],
  ['a private replacement', replace('vip'), { name: 'Login' }],
  ['a name that only asks for a sign-in', navigate('authLogin'), { name: 'Login' }],
  ['a public route', navigate('ArticleDetail', { ID: 7 }), { name: 'ArticleDetail', params: { ID: 7 } }],
  ['a public name without a screen', navigate('cloud'), { name: 'cloud' }],
])('signed out, %s', (_, action, target) => {
  expect(guard(action, false)).toMatchObject({ type: action.type, payload: target });
});

test('signed in, every route is open', () => {
  expect(guard(push('Cloud'), true)).toEqual(push('Cloud'));
  expect(guard(navigate('authLogin'), true)).toMatchObject({ payload: { name: 'authLogin' } });
});

test('a home tab is reached by its name from anywhere', () => {
  expect(findScreen(guard(navigate('HomeMy'), false))).toMatchObject({
    payload: { name: 'home', params: { screen: 'HomeMy' }, pop: true },
  });
});

test('going back is never changed', () => {
  expect(findScreen(guard(goBack(), false))).toEqual(goBack());
});

type Action = Parameters<ReturnType<typeof InterceptStackRouter>['getStateForAction']>[1];

/** Opens these screens. Returns a function that tells which ones are open after an action. */
function openScreens(routes: { key: string; name: string }[]) {
  const router = InterceptStackRouter({});
  const config = { routeNames: [...routes.map(({ name }) => name), 'Login'], routeParamList: {}, routeGetIdList: {} };
  const state = router.getRehydratedState({ routes }, config);
  return (action: Action) => router.getStateForAction(state, action, config)?.routes.map(({ name }) => name);
}

test.each([
  ['the screen in front', 'form', ['home', 'list'], ['home', 'list', 'Login']],
  ['one below it', 'list', ['home', 'form'], ['home', 'Login', 'form']],
  ['a tab inside the one in front', 'tab', ['home', 'list'], ['home', 'list', 'Login']],
  ['one that has gone', 'gone', ['home', 'list', 'form'], ['home', 'list', 'form']],
])('a screen closes and replaces only itself: %s', (_, source, closed, replaced) => {
  const form = { key: 'form', name: 'form', state: { routes: [{ key: 'tab', name: 'tab' }] } };
  const openAfter = openScreens([{ key: 'home', name: 'home' }, { key: 'list', name: 'list' }, form]);
  expect(openAfter({ ...goBack(), source })).toEqual(closed);
  expect(openAfter({ ...pop(), source })).toEqual(closed);
  expect(openAfter({ ...replace('Login'), source })).toEqual(replaced);
});

test.each<[title: string, source: string | undefined, ID: number, screens: number]>([
  // The article in front has the ID 7. A second tap counts as one whatever it opens.
  ['a second tap opens nothing more', 'home', 8, 2],
  ['a screen may open another of its kind', 'ArticleDetail', 8, 3],
  ['code outside of screens does not open the screen in front again', undefined, 7, 2],
  ['code outside of screens may open another of its kind', undefined, 8, 3],
])('%s', (_, source, ID, screens) => {
  const openAfter = openScreens(
    ['home', 'ArticleDetail'].map((name) => ({ key: name, name, params: { ID: 7, callback } })),
  );
  expect(openAfter({ ...push('ArticleDetail', { ID, callback: () => {} }), source })).toHaveLength(screens);
});
