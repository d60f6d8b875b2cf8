import { LoginEndedError, session } from '#/net/session';
import { connectSession } from '#/store/session';
import { reduxLogin } from '#/store/slices/authReducer';
import { store } from '#/store/store';
import { signInWith } from './signInWith';

jest.mock('#/components', () => ({ Toast: { hideLoading: jest.fn() } }));

test('a late answer does not sign out who has signed in meanwhile', async () => {
  connectSession({ loginAtShop: async () => {} });
  const late = signInWith(Promise.resolve({ Code: 1000, Token: 'late' }));
  await Promise.all([store.dispatch(reduxLogin({ Token: 'newer' })), expect(late).rejects.toThrow(LoginEndedError)]);
  expect(session.getToken()).toBe('newer');
});
