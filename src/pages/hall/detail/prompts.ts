import { Alert } from '#/components';
import { checkVip, isValidVip } from '#/features/account';
import { toNavigate } from '#/navigation';
import { isSignedIn } from '#/store/logins';

const TITLE = '溫馨提示';

/** Runs `act` if the user is signed in; otherwise offers to sign in. */
export function onLoginAlert(message: string, act: () => void) {
  if (isSignedIn()) return act();
  Alert.alert(TITLE, message, [
    { text: '取消', style: 'cancel' },
    { text: '立即登錄', onPress: () => toNavigate('Login') },
  ]);
}

/** Runs `act` for a VIP. Guests are asked to sign in; others are offered a membership, after whose purchase it runs. */
export function onVipAlert(act?: () => void) {
  // Also called when the user closes the payment page without having paid.
  const callback = () => isValidVip() && act?.();
  const offerVip = () =>
    Alert.alert(TITLE, '充值VIP後觀看更多精彩視頻哦', [
      { text: '下次再說', style: 'cancel' },
      { text: '充值VIP', onPress: () => toNavigate('vip', act && { callback }) },
    ]);
  onLoginAlert('登錄後觀看更多精彩視頻哦', async () => {
    if (await checkVip(offerVip)) act?.();
  });
}
