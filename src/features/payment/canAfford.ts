import type { WalletTotals } from '#/net/contract/wallet';
import { currentLogin } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { store } from '#/store/store';
import { notices, quietly } from '#/utils/notices';
import { getUserWalletBalance } from './wallet';

const reloadBalance = (): Promise<unknown> => getUserWalletBalance({ isAction: true, dispatch: store.dispatch });

/** The last loaded value of a balance; 0 until it has loaded. */
export const storedBalance = (name: keyof WalletTotals) =>
  Number(store.getState().microReducer.walletBalance[name] ?? 0);

/**
 * Whether the stored balance is enough. A low one is loaded again before `refuse` tells the user, because it may not have
 * loaded yet or have changed on another device. If that fails, no error is shown, and the service decides.
 */
export async function canAfford(isEnough: () => boolean, refuse: () => void, load = reloadBalance) {
  if (isEnough()) return true;
  const login = currentLogin();
  const isLoaded = await notices.showLoadingWhile(() => quietly(load).then(() => true, reportError));
  if (!login.isCurrent()) return false;
  if (!isLoaded || isEnough()) return true;
  refuse();
  return false;
}
