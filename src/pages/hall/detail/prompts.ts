import { Alert } from '#/components';
import { isValidVip } from '#/features/account';
import { isSignedIn } from '#/store/logins';
import { toNavigate } from '#/utils/navigation';

const TITLE = '溫馨提示';

/** Acts at once for who is signed in, and offers the login to others. */
export function onLoginAlert(message: string, act: () => void) {
  if (isSignedIn()) return act();
  Alert.alert(TITLE, message, [
    { text: '取消', style: 'cancel' },
    { text: '立即登錄', onPress: () => toNavigate('Login') },
  ]);
}

/** Acts at once for a VIP, and offers others the login or the membership. */
export function onVipAlert(act?: () => void) {
  onLoginAlert('登錄後觀看更多精彩視頻哦', () => {
    if (isValidVip()) return act?.();
    Alert.alert(TITLE, '充值VIP後觀看更多精彩視頻哦', [
      { text: '下次再說', style: 'cancel' },
      { text: '充值VIP', onPress: () => toNavigate('vip') },
    ]);
  });
}
