import { openAddress } from '../connections/links';
import type { AppShare } from './standIns';

/** Hands a link to one other app, in the form that the app takes from outside. */
export function shareToApp({ app, message, url, whatsAppNumber = '' }: AppShare) {
  const query =
    app === 'whatsapp'
      ? new URLSearchParams({ phone: whatsAppNumber, text: `${message} ${url}` })
      : new URLSearchParams({ u: url, quote: message });
  const address = app === 'whatsapp' ? 'whatsapp://send' : 'https://www.facebook.com/sharer/sharer.php';
  // iPhones' apps take a plus sign for itself, not for a space.
  return openAddress(`${address}?${String(query).replaceAll('+', '%20')}`);
}
