import { buildConfig } from '#/config/buildConfig';

/** The host of an address, without the dot that may end it. */
const hostOf = ({ hostname }: URL) => hostname.replace(/\.$/, '');

/** The path of an address in a standard form, without capitals, escapes and repeated slashes. */
function pathOf({ pathname }: URL) {
  // Only escaped ASCII, as decoding a broken escape would throw.
  const path = pathname.replace(/%[0-7][\da-f]/gi, decodeURIComponent);
  return `/${path.toLowerCase().split('/').filter(Boolean).join('/')}`;
}

/**
 * Whether an address is the shop site's PayPal page. Its address names the bill, which would be paid by whoever opens
 * it.
 */
export function isPayPage(address: string) {
  const { H5_PREFIX } = buildConfig;
  if (!URL.canParse(address, H5_PREFIX)) return false;
  const page = new URL(address, H5_PREFIX);
  return hostOf(page) === hostOf(new URL(H5_PREFIX)) && pathOf(page) === '/paypal';
}
