import { useState } from 'react';
import type { AccountCalls } from '#/net/contract/account';
import { postSendVerifyCode } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { useAppState } from '#/platform/lifecycle/appState';
import { CountdownUtil } from '#/utils/time/countdown';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { Toast } from '#/components';

const AT_REST = '發送驗證碼';

/** Sends verify codes and holds what their button shows; refusals go to the toast that the screen hands in. */
export function useSendVerifyCode(showFailure: (message: string) => void) {
  const [sendCodeText, setSendCodeText] = useState(AT_REST);
  const [sendCodeLocked, setSendCodeLocked] = useState(false);
  const appState = useAppState();

  // The phone holds timers back while the app is away, so the countdown may miss its last second.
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
