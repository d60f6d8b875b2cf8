import { openAddress } from '../connections/links';

export interface AppShare {
  app: 'facebook' | 'whatsapp';
  /** Shown by the sandbox only: neither app takes a title. */
  title: string;
  message: string;
  url: string;
  whatsAppNumber?: string;
}

/** Opens Facebook or WhatsApp with a link to share. */
export function shareToApp({ app, message, url, whatsAppNumber = '' }: AppShare) {
  const address =
    app === 'whatsapp'
      ? `whatsapp://send?${new URLSearchParams({ phone: whatsAppNumber, text: `${message} ${url}` })}`
      : `https://www.facebook.com/sharer/sharer.php?${new URLSearchParams({ u: url, quote: message })}`;
  // On iPhones, apps read a plus sign literally instead of as a space.
  return openAddress(address.replaceAll('+', '%20'));
}
