import { buildConfig } from '#/config/buildConfig';

const hostOf = ({ hostname }: URL) => hostname.replace(/\.$/, '');

/** The path however a link may write it: with capitals, escapes or more slashes. */
function pathOf({ pathname }: URL) {
  const path = pathname.replace(/%[0-7][\da-f]/gi, decodeURIComponent);
  return `/${path.toLowerCase().split('/').filter(Boolean).join('/')}`;
}

/** Whether an address leads to the shop site's PayPal page, where whoever looks at it pays the bill that it names. */
export function isPayPage(address: string) {
  const { H5_PREFIX } = buildConfig;
  if (!URL.canParse(address, H5_PREFIX)) return false;
  const page = new URL(address, H5_PREFIX);
  return hostOf(page) === hostOf(new URL(H5_PREFIX)) && pathOf(page) === '/paypal';
}
