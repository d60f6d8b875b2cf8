import { openAddress } from '../connections/links';
import type { AppShare } from './standIns';

/** Opens another app to share a link, in the address format that this app accepts. */
export function shareToApp({ app, message, url, whatsAppNumber = '' }: AppShare) {
  const query =
    app === 'whatsapp'
      ? new URLSearchParams({ phone: whatsAppNumber, text: `${message} ${url}` })
      : new URLSearchParams({ u: url, quote: message });
  const address = app === 'whatsapp' ? 'whatsapp://send' : 'https://www.facebook.com/sharer/sharer.php';
  // On iPhones, apps read a plus sign literally instead of as a space.
  return openAddress(`${address}?${String(query).replaceAll('+', '%20')}`);
}
