import { Toast } from '#/components';
import { getCoinTotal, getUserWalletBalance, spendAtMain } from '#/features/payment';
import type { TokenTransfer } from '#/net/contract/wallet';
import { toWalletBSCTransfer } from '#/net/endpoints/wallet';
import { ignoreErrors } from '#/platform/ignoreError';
import { useAppDispatch } from '#/store/store';

/** Milliseconds until the password sheet and the keyboard have closed. */
const SENDING_PAUSE = 1000;

/** Returns a function that transfers tokens. The transfer continues if the form closes meanwhile. */
export function useTransfer(onSent: () => void) {
  const dispatch = useAppDispatch();

  return async (body: TokenTransfer) => {
    const reload = () => getCoinTotal(dispatch);
    const { status } = await Toast.showLoadingWhile(
      () => spendAtMain(toWalletBSCTransfer, body, { deed: '轉賬', reload, delay: SENDING_PAUSE }),
      '轉賬中...',
    );
    if (status !== 'paid') return;
    ignoreErrors([getCoinTotal(dispatch), getUserWalletBalance({ isAction: true, dispatch })]);
    Toast.showSuccess('轉賬成功');
    onSent();
  };
}
