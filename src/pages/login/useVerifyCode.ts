import { type ComponentRef, useRef } from 'react';
import type { VerifyModal } from '#/components';
import { useSendVerifyCode } from '#/features/account';
import { useTopToast } from '#/utils/hooks/useTopToast';
import type { ContactForm } from './useContactForm';

/** The service's numbers for what a verification code is used for; registration shares that of the login. */
export const SIGN_IN = 1;
export const NEW_PASSWORD = 2;

interface Options {
  operation: typeof SIGN_IN | typeof NEW_PASSWORD;
  /** Shows why no verification code was sent after the captcha. Faults found before it show at the top. */
  showFailure: (message: string) => void;
}

/** Sends a verification code to the entered phone number or e-mail address after the slider captcha was solved. */
export function useVerifyCode(form: ContactForm, { operation, showFailure }: Options) {
  const openToastShow = useTopToast();
  const slider = useRef<ComponentRef<typeof VerifyModal>>(null);
  const { sendCodeText, sendCodeLocked, isCounting, sendCode } = useSendVerifyCode(showFailure);

  return {
    slider,
    sendCodeText,
    isCounting,
    handleClickVerifyCode() {
      if (sendCodeLocked) return;
      if (!form.isEmail && !form.areaCode) return openToastShow('請選擇地區');
      if (!form.account) return openToastShow(form.contactPrompt);
      slider.current?.handleVisible(true);
    },
    onVerify() {
      // Switching tabs while the slider captcha opens clears the field, so it is checked again.
      if (!form.account) return showFailure(form.contactPrompt);
      sendCode({ Operation: operation, ...form.contact, ...(!form.isEmail && { Region: form.areaCode }) });
    },
  };
}

export type VerifyCode = ReturnType<typeof useVerifyCode>;
