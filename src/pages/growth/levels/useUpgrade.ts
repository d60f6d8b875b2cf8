import { Alert, Toast, useLocked } from '#/components';
import { useScanner } from '#/features/invitation';
import { canAfford, getUserWalletBalance, spendAtMain, storedBalance } from '#/features/payment';
import { toNavigate } from '#/navigation';
import { postPayment } from '#/net/endpoints/wallet';
import { reportError } from '#/platform/reportError';
import type { Deed } from '#/store/deeds';
import { useUserInfo } from '#/store/selectors';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';

/** The service's number for this kind of payment. */
const UPGRADE = 21;

/** The pause in milliseconds that the company wants between the press and the payment. */
const DELAY = 2000;

const offerCoins = () =>
  Alert.alert('溫馨提示', '金幣余額不足以升級', [
    { text: '取消', style: 'cancel' },
    { text: '購買金幣', onPress: () => toNavigate('purchaseHoney') },
  ]);

const reloadUser = () => store.dispatch(reduxUserInfoKestro({ showError: false }));

/** The upgrade to a level. It is final, since the request names no level: sent again, it would buy the next one. */
const upgradeTo = (level: number): Deed => ({
  key: `upgrade:${level}`,
  isFinal: true,
  before: null,
  async read() {
    const { UserInfo } = (await reloadUser()).value;
    if (!UserInfo) throw new Error('The service sent no user');
    return (UserInfo.BeeLevel ?? 0) >= level;
  },
});

/** Pays for the next level, then reloads the user and the balance. `onUpgraded` runs if all three succeed. */
async function handleUpgradePayHoney(level: number, onUpgraded: (level: number) => void) {
  const options = {
    name: '升級',
    once: upgradeTo(level),
    progress: '升級中...',
    reload: reloadUser,
    delay: DELAY,
  };
  const { status, earlier } = await spendAtMain(postPayment, { Kind: UPGRADE }, options);
  if (status !== 'paid') return;
  Toast.showSuccess(earlier ?? '升級成功');
  const balanceReload = getUserWalletBalance({ isAction: true, dispatch: store.dispatch, showError: false });
  await Promise.all([reloadUser(), balanceReload]).then(() => onUpgraded(level), reportError);
}

/** Buys a partner level, or tells the user why they cannot. */
export function useUpgrade(onUpgraded: (level: number) => void) {
  const scan = useScanner();
  const { BeeLevel: userLevel = 0, RecommendInviteCode } = useUserInfo();
  const pay = useLocked(handleUpgradePayHoney);

  return async (level: number, fee = 0) => {
    if (level <= userLevel) return;
    if (level > userLevel + 1) {
      return Alert.alert('溫馨提示', '目前系統不支持跨級升級', [{ text: '知道了', style: 'cancel' }]);
    }
    if (!(await canAfford(() => storedBalance('TotalGold') >= fee, offerCoins))) return;
    if (!RecommendInviteCode) {
      // The scanner binds an invite code; the settings have no row for it.
      return Alert.alert('溫馨提示', '請先去設置中心綁定邀請碼', [
        { text: '稍後綁定', style: 'cancel' },
        { text: '立即綁定', onPress: scan },
      ]);
    }
    await pay(level, onUpgraded);
  };
}
