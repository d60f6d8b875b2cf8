import { useState } from 'react';
import type { AccountCalls } from '#/net/contract/account';
import { postSendVerifyCode } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { useAppState } from '#/platform/lifecycle/appState';
import { CountdownUtil } from '#/utils/time/countdown';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { Toast } from '#/components';

const AT_REST = '發送驗證碼';

/** Sends verification codes and manages the countdown on their button; errors are passed to `showFailure`. */
export function useSendVerifyCode(showFailure: (message: string) => void) {
  const [sendCodeText, setSendCodeText] = useState(AT_REST);
  const [sendCodeLocked, setSendCodeLocked] = useState(false);
  const appState = useAppState();

  // Timers pause while the app is in the background, so the countdown may miss its last second.
  useUpdateEffect(() => {
    if (appState === 'active' && sendCodeText === AT_REST) setSendCodeLocked(false);
  }, [appState, sendCodeText]);

  async function sendCode(body: AccountCalls['/UserHandler/SendVerifyCode']['body']) {
    Toast.showLoading();
    setSendCodeLocked(true);
    try {
      await postSendVerifyCode({ body, showError: false });
    } catch (failure) {
      Toast.hideLoading();
      setSendCodeLocked(false);
      return tellFailure(failure, undefined, showFailure);
    }
    Toast.hideLoading();
    CountdownUtil.settimer(Date.now() + 30_000, (left) => {
      setSendCodeText(left && left.sec > 0 ? `${left.sec}秒後重新發送` : AT_REST);
      if (left && left.sec === 0) setSendCodeLocked(false);
    });
  }

  return { sendCodeText, sendCodeLocked, isCounting: sendCodeText !== AT_REST, sendCode };
}
