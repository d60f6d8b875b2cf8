import { useState } from 'react';
import { normalizeContact } from '#/utils/text/contacts';

const blank = { account: '', verifyCode: '', password: '', confirmation: '' };

/**
 * The shared form state of login, registration and password reset: phone number or account in the first tab, e-mail
 * address in the second, then verification code and passwords.
 */
export function useContactForm() {
  const [selectedTab, setSelectedTab] = useState(0);
  const [areaCode, setAreaCode] = useState('');
  const [typed, setTyped] = useState(blank);

  const isEmail = selectedTab === 1;
  const account = normalizeContact(typed.account);

  return {
    selectedTab,
    isEmail,
    areaCode,
    setAreaCode,
    account,
    verifyCode: typed.verifyCode.trim(),
    password: typed.password.trim(),
    confirmation: typed.confirmation.trim(),
    /** The placeholder of the phone number or e-mail address, and the warning while it is empty. */
    contactPrompt: isEmail ? '請輸入郵箱' : '請輸入手機號',
    contact: isEmail ? ({ Kind: 2, Email: account } as const) : ({ Kind: 1, Mobile: account } as const),

    /** Both tabs use the same fields, so switching the tab clears them. */
    handleClickTab(tab: number) {
      setSelectedTab(tab);
      setTyped(blank);
    },
    clear: (field: keyof typeof blank) => setTyped((now) => ({ ...now, [field]: '' })),
    bind: (field: keyof typeof blank) => ({
      value: typed[field],
      onChangeText: (text: string) => setTyped((now) => ({ ...now, [field]: text })),
    }),
  };
}

export type ContactForm = ReturnType<typeof useContactForm>;
