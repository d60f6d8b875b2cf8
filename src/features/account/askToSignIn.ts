import { toNavigate } from '#/navigation';
import { notices } from '#/utils/notices';

/** Tells visitors that a function needs an account, and opens the login if they agree. */
export function askToSignIn(message: string, beforeLeaving?: () => void) {
  function signIn() {
    beforeLeaving?.();
    toNavigate('Login');
  }
  notices.alert('溫馨提示', message, [
    { text: '稍後登錄', style: 'cancel' },
    { text: '去登錄', onPress: signIn },
  ]);
}
