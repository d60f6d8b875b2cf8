import { CommonActions, StackActions } from '@react-navigation/native';
import { guard, InterceptStackRouter } from './InterceptStack';

const { navigate, goBack } = CommonActions;
const { push, replace } = StackActions;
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
  expect(guard(navigate('HomeMy'), false)).toMatchObject({
    payload: { name: 'home', params: { screen: 'HomeMy' }, pop: true },
  });
});

test.each([
  ['the screen in front', 'form', ['home', 'list']],
  ['one below it', 'list', ['home', 'form']],
  ['one that holds others', 'tab', ['home', 'list']],
  ['one that has gone', 'gone', ['home', 'list', 'form']],
])('going back closes the screen that asks for it: %s', (_, source, left) => {
  const routes = ['home', 'list', 'form'].map((key) => ({ key, name: key }));
  const router = InterceptStackRouter({});
  const config = { routeNames: routes.map(({ name }) => name), routeParamList: {}, routeGetIdList: {} };
  const state = router.getRehydratedState({ routes }, config);
  Object.assign(state.routes[2]!, { state: { routes: [{ key: 'tab', name: 'tab' }] } });
  const next = router.getStateForAction(state, { ...goBack(), source }, config);
  expect(next?.routes.map(({ key }) => key)).toEqual(left);
});

test.each([
  ['a second tap opens nothing more', 'home', 2],
  ['a screen may open another of its kind', 'ArticleDetail', 3],
])('%s', (_, source, cards) => {
  const routes = ['home', 'ArticleDetail'].map((key) => ({ key, name: key }));
  const router = InterceptStackRouter({});
  const config = { routeNames: routes.map(({ name }) => name), routeParamList: {}, routeGetIdList: {} };
  const state = router.getRehydratedState({ routes }, config);
  expect(router.getStateForAction(state, { ...push('ArticleDetail'), source }, config)?.routes).toHaveLength(cards);
});

test('going back is never changed', () => {
  expect(guard(goBack(), false)).toEqual(goBack());
});
