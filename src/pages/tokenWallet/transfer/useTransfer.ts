import { Toast } from '#/components';
import { getCoinTotal, getUserWalletBalance, spend } from '#/features/payment';
import type { TokenTransfer } from '#/net/contract/wallet';
import { toWalletBSCTransfer } from '#/net/endpoints/wallet';
import { isSuccess } from '#/net/returnCodes';
import { ignoreErrors } from '#/platform/ignoreError';
import { useAppDispatch } from '#/store/store';

/** Milliseconds in which the password's sheet and the keyboard leave. */
const SENDING_PAUSE = 1000;

/** Gives what sends tokens, once for one press, also when the form closes meanwhile. */
export function useTransfer(onSent: () => void) {
  const dispatch = useAppDispatch();

  return async (body: TokenTransfer) => {
    const send = () => toWalletBSCTransfer({ body, showError: false });
    const reload = () => getCoinTotal(dispatch);
    const outcome = await Toast.showLoadingWhile(
      () => spend(send, { deed: '轉賬', reload, delay: SENDING_PAUSE }),
      '轉賬中...',
    );
    if (outcome.status !== 'paid') return;
    ignoreErrors([getCoinTotal(dispatch), getUserWalletBalance({ isAction: true, dispatch })]);
    if (!isSuccess(outcome.answer)) return Toast.showError('轉賬失敗');
    Toast.showSuccess('轉賬成功');
    onSent();
  };
}
