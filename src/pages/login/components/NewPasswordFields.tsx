import { useState } from 'react';
import type { ContactForm } from '../useContactForm';
import type { VerifyCode } from '../useVerifyCode';
import { ContactField } from './ContactField';
import { ContactTabs } from './ContactTabs';
import { PasswordField } from './PasswordField';
import { VerifyCodeField } from './VerifyCodeField';

interface NewPasswordFieldsProps {
  form: ContactForm;
  verify: VerifyCode;
  placeholders: [password: string, confirmation: string];
}

/** The form fields for setting a password: contact, verification code, and the password twice. */
export function NewPasswordFields({ form, verify, placeholders }: NewPasswordFieldsProps) {
  const [passwordVisible, setPasswordVisible] = useState(false);
  const shared = {
    passwordVisible,
    handleClickEyes: () => setPasswordVisible(!passwordVisible),
    autoComplete: 'new-password',
  } as const;
  return (
    <>
      <ContactTabs form={form} />
      <ContactField form={form} />
      <VerifyCodeField form={form} verify={verify} />
      <PasswordField placeholder={placeholders[0]} {...shared} {...form.bind('password')} />
      <PasswordField placeholder={placeholders[1]} {...shared} {...form.bind('confirmation')} />
    </>
  );
}

export function faultOf({ account, contactPrompt, verifyCode, password, confirmation }: ContactForm) {
  if (!account) return contactPrompt;
  if (!verifyCode) return '請輸入驗證碼';
  if (!password) return '請輸入登錄密碼';
  if (password !== confirmation) return '密碼不一致';
}
