import { type ComponentRef, useRef } from 'react';
import { useSendVerifyCode } from '#/features/account';
import type { VerifyModal } from '#/components';
import { useTopToast } from '#/utils/hooks/useTopToast';
import type { ContactForm } from './useContactForm';

interface Options {
  /** 1 signs in or up, 2 resets the password. */
  operation: 1 | 2;
  /** Tells why no code was sent after all. */
  showFailure: (message: string) => void;
}

/** Sends a code to the form's phone number or e-mail address once the slider has been moved. */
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
      if (!form.account) return openToastShow(form.contactRequest);
      slider.current?.handleVisible(true);
    },
    onVerify() {
      // A quick tap on the other tab empties the field while the slider comes up.
      if (!form.account) return showFailure(form.contactRequest);
      sendCode({ Operation: operation, ...form.contact, ...(!form.isEmail && { Region: form.areaCode }) });
    },
  };
}

export type VerifyCode = ReturnType<typeof useVerifyCode>;
