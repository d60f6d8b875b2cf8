import { useState } from 'react';
import { Toast } from '#/components';
import type { AccountCalls } from '#/net/contract/account';
import { postSendVerifyCode } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { CountdownUtil } from '#/utils/time/countdown';

const RESEND_DELAY = 30_000;

/** Sends verification codes and manages the countdown on their button; errors are passed to `showFailure`. */
export function useSendVerifyCode(showFailure: (message: string) => void) {
  const [secondsLeft, setSecondsLeft] = useState(0);
  const [sendCodeLocked, setSendCodeLocked] = useState(false);

  async function sendCode(body: AccountCalls['/UserHandler/SendVerifyCode']['body']) {
    // This toast ends after five seconds, so that people can leave a slow request.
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
    CountdownUtil.settimer(Date.now() + RESEND_DELAY, (seconds) => {
      setSecondsLeft(seconds);
      if (!seconds) setSendCodeLocked(false);
    });
  }

  const sendCodeText = secondsLeft ? `${secondsLeft}秒後重新發送` : '發送驗證碼';
  return { sendCodeText, sendCodeLocked, isCounting: secondsLeft > 0, sendCode };
}
