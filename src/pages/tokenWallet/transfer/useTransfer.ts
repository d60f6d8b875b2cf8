import { Toast } from '#/components';
import { getCoinTotal, getUserWalletBalance, spendAtMain } from '#/features/payment';
import type { TokenTransfer } from '#/net/contract/wallet';
import { toWalletBSCTransfer } from '#/net/endpoints/wallet';
import { ignoreErrors } from '#/platform/ignoreError';
import { useAppDispatch } from '#/store/store';

/** Milliseconds in which the password's sheet and the keyboard leave. */
const SENDING_PAUSE = 1000;

/** Gives what sends tokens, once for one press, also when the form closes meanwhile. */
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
