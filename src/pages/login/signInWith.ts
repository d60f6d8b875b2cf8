import { Toast } from '#/components';
import type { ApiEnvelope } from '#/net/contract/call';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin, LoginEndedError } from '#/net/session';
import { reduxLogin } from '#/store/slices/authReducer';
import { store } from '#/store/store';

/** Hides the loading toast after the answer and signs in with its token, unless somebody has signed in meanwhile. */
export async function signInWith(request: Promise<ApiEnvelope & { Token?: string }>) {
  const login = currentLogin();
  const { Token } = expectSuccess(await request.finally(Toast.hideLoading));
  if (!login.isCurrent()) throw new LoginEndedError('Somebody has signed in since');
  await store.dispatch(reduxLogin({ Token }));
}
